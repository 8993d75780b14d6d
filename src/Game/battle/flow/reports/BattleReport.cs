using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>
/// What the server is to hear about a run, with what was chosen for it in the lobby. It lies in the settings of this machine from the last
/// blow until the answer, so that neither a lost connection nor the end of the program costs a victory.
/// </summary>
public sealed class BattleReport
{
    public ulong accountId;
    public int sceneId;
    public bool isWon;
    public int clearedRound;
    public int currentRound;
    public int killMonsterCount;
    public List<int> achievedMissions = [];
    public int score;
    public int guildRaidDamage;

    public ServerStageBattle stageBattle = new();
    public int presetId;
    public int worldDifficulty;
    public StageBattleMode stageBattleMode;
    public int stageDifficulty;
    public int eventDifficulty;
    public AlchemistDifficultyType alchemistDifficulty;
    public int alchemistNodeId;
    public int trialStageId;
    public int towerFloor;
    public int raidBossId;
    public PvPType pvpType;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    private static ServerDataStore State => ServerDataStore.Instance;

    public static BattleReport WithChoices() => new()
    {
        accountId = State.account.id,
        stageBattle = State.StageBattle,
        presetId = Device.LastSelectedPresetId,
        worldDifficulty = Device.SelectedWorldDifficulty,
        stageBattleMode = Device.StageBattleMode,
        stageDifficulty = ClientDataStore.Instance.SelectedStageDifficulty,
        eventDifficulty = Device.SelectedEventBossDungeonDifficulty,
        alchemistDifficulty = Device.SelectedAlchemistDifficultyType,
        alchemistNodeId = Device.SelectedAlchemistNodeId,
        trialStageId = Device.SelectedTrialStageId,
        towerFloor = State.InfiniteTowerBattleFloor,
        raidBossId = Device.GetLastGuildBossId(),
        pvpType = Device.SelectedPvPType,
    };

    /// <summary>For the screens of the result, after a new start of the program.</summary>
    public void ChooseAgain()
    {
        State.SetStageBattle(stageBattle);
        Device.LastSelectedPresetId = presetId;
        Device.SelectedWorldDifficulty = worldDifficulty;
        Device.StageBattleMode = stageBattleMode;
        ClientDataStore.Instance.SelectedStageDifficulty = stageDifficulty;
        Device.SelectedEventBossDungeonDifficulty = eventDifficulty;
        Device.SelectedAlchemistDifficultyType = alchemistDifficulty;
        Device.SelectedAlchemistNodeId = alchemistNodeId;
        Device.SelectedTrialStageId = trialStageId;
        State.SetInfiniteTowerBattleFloor(towerFloor);
        Device.SetLastGuildRaidBossId(raidBossId);
        Device.SelectedPvPType = pvpType;
    }
}
