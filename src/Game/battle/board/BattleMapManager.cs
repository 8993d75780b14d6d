using Engine;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The board of a battle: its cells, its units and the state of the round. Each battle scene has its own instance.</summary>
public sealed partial class BattleMapManager : Singleton<BattleMapManager>
{
    private readonly List<BattlePlayer> stepping = [];
    private BattleData? battleData;

    private BattleMapManager() { }

    /// <summary>The mode of the battle.</summary>
    public SceneType SceneType { get; private set; }

    /// <summary>The parent object of the battle's projectiles.</summary>
    public SceneObject? ProjectileParent { get; set; }

    /// <summary>Called once when the battle scene starts.</summary>
    public void Init() => ClientLocalDataStore.Instance.RefreshFrameTarget();

    public void SetSceneType(SceneType sceneType) => SceneType = sceneType;

    public void SetBattleData(BattleData data) => battleData = data;

    /// <summary>
    /// Updates the AI of every unit on the board. Units on the bench are skipped. Called once per frame during a battle. Units that are added
    /// during the update wait for the next frame, and units that are removed are no longer updated.
    /// </summary>
    public void Update()
    {
        stepping.Clear();
        stepping.AddRange(battlePlayers);
        foreach (var unit in stepping)
            if (IsStartBattle() && unit.Exists() && battlePlayers.Contains(unit)) unit.UpdateCustom();
    }
}
