/*
 * Sets up a small battle world whose templates come from a dictionary instead of the content
 * folder. The constructor creates the world before the pool's parent, because scene objects and
 * the pool have to belong to it. Tests then add effects or units and let time pass with Run.
 */
using Engine;
using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>A world with new battle services, and with templates that a test defines.</summary>
internal sealed class BattleStage
{
    private readonly Dictionary<string, string> templates = [];

    public BattleStage()
    {
        World = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
        World.Service<Templates>().Kinds.Add(typeof(BattleObjectPool).Assembly);
        World.Service<Templates>().FindFile = key => templates.TryGetValue(key, out var text) ? (key, () => text) : null;
        PoolParent = new SceneObject("pool");
        BattleObjectPool.Instance.SetPoolParent(PoolParent);
    }

    public World World { get; }

    public SceneObject PoolParent { get; }

    public void AddEffect(string name, string xml) => templates[$"Assets/Prefabs/Battle/VisualEffect/{name}.prefab"] = xml;

    public BattlePlayer AddUnit(float x = 0)
    {
        var unit = new SceneObject("unit") { LocalPosition = new(x, 0, 0) };
        var chest = new SceneObject("chest", unit) { LocalPosition = new(0, 0.5f, 0) }.AddComponent<PointFollower>();
        return unit.AddComponent<BattlePlayer>(it => (it.effectPointFollower, it.browPos) = (chest, new SceneObject("brow", unit)));
    }

    public void Run(float seconds)
    {
        // Ten steps of 0.1 s make a second. Subtracting 0.5 rounds to whole steps despite float
        // errors: 0.3 s gives the limit 2.5 and thus three steps.
        for (var i = 0; i < seconds * 10 - 0.5f; i++) World.Step(0);
    }
}
