using Engine;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The battle's board: who stands where, who fights, and how the round goes. Each battle scene has a fresh one.</summary>
public sealed partial class BattleMapManager : Singleton<BattleMapManager>
{
    private readonly List<BattlePlayer> stepping = [];
    private BattleData? battleData;

    private BattleMapManager() { }

    /// <summary>The battle's mode.</summary>
    public SceneType SceneType { get; private set; }

    /// <summary>The battle's projectiles live below this object.</summary>
    public SceneObject? ProjectileParent { get; set; }

    /// <summary>Called once, when the battle scene starts.</summary>
    public void Init() => ClientLocalDataStore.Instance.RefreshFrameTarget();

    public void SetSceneType(SceneType sceneType) => SceneType = sceneType;

    public void SetBattleData(BattleData data) => battleData = data;

    /// <summary>Steps the AI of every unit on the ground, once per frame of the battle. Units that come in meanwhile wait for the
    /// next frame; those that leave are passed over.</summary>
    public void Update()
    {
        stepping.Clear();
        stepping.AddRange(battlePlayers);
        foreach (var unit in stepping)
            if (IsStartBattle() && unit.Exists() && battlePlayers.Contains(unit)) unit.UpdateCustom();
    }
}
