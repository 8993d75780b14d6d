using Engine;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The board of a battle, with its cells and units. Each battle scene has its own instance.</summary>
public sealed partial class BattleMapManager : Singleton<BattleMapManager>
{
    private readonly List<BattlePlayer> stepping = [];
    private BattleData? battleData;

    private BattleMapManager() { }

    /// <summary>The mode of the battle.</summary>
    public SceneType SceneType { get; private set; }

    /// <summary>The parent object of projectiles that don't move with a unit.</summary>
    public SceneObject? ProjectileParent { get; set; }

    /// <summary>Called once when the battle scene starts.</summary>
    public void Init() => ClientLocalDataStore.Instance.RefreshFrameTarget();

    public void SetSceneType(SceneType sceneType) => SceneType = sceneType;

    public void SetBattleData(BattleData data) => battleData = data;

    /// <summary>Updates the AI of the units on the board. Called once per frame during a battle.</summary>
    public void Update()
    {
        // Iterate over a copy, because units may be added or removed during the update.
        stepping.Clear();
        stepping.AddRange(battlePlayers);
        foreach (var unit in stepping)
            if (IsStartBattle() && unit.Exists() && battlePlayers.Contains(unit)) unit.UpdateCustom();
    }
}
