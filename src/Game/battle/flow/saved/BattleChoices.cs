using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What was chosen in the lobby for one battle. By the time that the battle goes on, or is reported, other things may be chosen there.</summary>
public class BattleChoices
{
    public int presetId = Device.LastSelectedPresetId;
    public int worldDifficulty = Device.SelectedWorldDifficulty;
    public StageBattleMode stageBattleMode = Device.StageBattleMode;
    public int stageDifficulty = ClientDataStore.Instance.SelectedStageDifficulty;
    public int eventDifficulty = Device.SelectedEventBossDungeonDifficulty;
    public AlchemistDifficultyType alchemistDifficulty = Device.SelectedAlchemistDifficultyType;
    public int alchemistNodeId = Device.SelectedAlchemistNodeId;
    public int trialStageId = Device.SelectedTrialStageId;
    public int raidBossId = Device.GetLastGuildBossId();
    public PvPType pvpType = Device.SelectedPvPType;

    protected static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public virtual void ChooseAgain()
    {
        Device.LastSelectedPresetId = presetId;
        Device.SelectedWorldDifficulty = worldDifficulty;
        Device.StageBattleMode = stageBattleMode;
        ClientDataStore.Instance.SelectedStageDifficulty = stageDifficulty;
        Device.SelectedEventBossDungeonDifficulty = eventDifficulty;
        Device.SelectedAlchemistDifficultyType = alchemistDifficulty;
        Device.SelectedAlchemistNodeId = alchemistNodeId;
        Device.SelectedTrialStageId = trialStageId;
        Device.SetLastGuildRaidBossId(raidBossId);
        Device.SelectedPvPType = pvpType;
    }
}
