using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The battle's board: who stands where, who fights, and how the round goes. Each battle scene has a fresh one.</summary>
public sealed partial class BattleMapManager : Singleton<BattleMapManager>
{
    private BattleMapManager() { }

    public BattleState BattleState { get; private set; }

    /// <summary>Blue has won the round.</summary>
    public Action? OnClearStage { get; set; }

    /// <summary>Blue has lost the round; the flag says that it was forced.</summary>
    public Action<bool>? OnFailStage { get; set; }

    public Action? onChangeAttackDamageLog;

    /// <summary>The battle's mode.</summary>
    public SceneType SceneType { get; private set; }

    /// <summary>The battle's projectiles live below this object.</summary>
    public SceneObject? ProjectileParent { get; set; }

    /// <summary>Red units that have left the battle.</summary>
    public int KillMonsterCount { get; set; }

    public List<ChangeStatusInfo> RouletteStatusInfos { get; set; } = [];

    public int TotalWarFormationPage { get; set; } = 1;

    public bool IsRoundFail { get; private set; }

    public bool IsEquipItem { get; private set; }

    public bool IsUsePetSkill { get; private set; }

    public float PvpDamageUpRate { get; private set; } = 1;

    /// <summary>Once, when the battle scene starts.</summary>
    public void Init() => ClientLocalDataStore.Instance.RefreshFrameTarget();

    public void SetSceneType(SceneType sceneType) => SceneType = sceneType;

    /// <summary>Steps the AI of every unit on the ground, once per frame of the battle.</summary>
    public void Update() => throw new NotImplementedException();
}
