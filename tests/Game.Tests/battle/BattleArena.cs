using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

/// <summary>The board with the game's own tables, figures and shots, and units that really fight.</summary>
internal sealed class BattleArena
{
    private readonly SceneObject units;

    public BattleArena()
    {
        World = new(new WorldOptions { FixedStep = 0.05f, ThrowFaults = true, Seed = 1 });
        BattleMapManager.Destroy();
        BattleObjectPool.Destroy();
        VisualEffectFactory.Destroy();
        GameTemplates.Connect(World);
        ClientDataStore.Instance.Load();
        new SceneObject("grid").AddComponent<PathGrid>(it => (it.Width, it.Depth) = (14, 7));
        units = new("units");
        Board.ProjectileParent = new("projectiles");
        BattleObjectPool.Instance.SetPoolParent(new("pool"));
    }

    public World World { get; }

    public static BattleMapManager Board => BattleMapManager.Instance;

    /// <param name="x">Column, from the left.</param>
    /// <param name="z">Row, from below.</param>
    public BattlePlayer Add(TeamType team, int x, int z, int characterId = 1)
    {
        var unit = CharacterFactory.Instance.CreateCharacter(new()
        {
            characterId = characterId,
            teamType = team,
            parent = units,
            scale = 1,
            spawnPosition = World.Scenes.FindComponent<PathGrid>()!.NodeAt(x, z)!.Position,
        })!;
        Board.AddPlayer(unit);
        return unit;
    }

    /// <summary>One that takes and suffers everything, but does nothing by itself. For boards that have started.</summary>
    public BattlePlayer AddDummy(TeamType team, int x, int z, int characterId = 1)
    {
        var unit = Add(team, x, z, characterId);
        unit.PlayerState = PlayerState.Play;
        return unit;
    }

    public void Run(float seconds)
    {
        for (var i = 0; i < seconds * 20 - 0.5f; i++)
        {
            Board.Update();
            World.Step(0);
        }
    }
}
