/*
 * Copies the lobby's selections out of two client data stores into one object and writes them back
 * later. GetCurrent takes the snapshot, and Restore returns the values to the same places, leaving
 * the preset pair to RestoreSquad. A new choice needs a line in both GetCurrent and Restore, or it
 * is lost on the way.
 */
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The choices made in the lobby for one battle. Stored with the battle, because the lobby's choices can change later.</summary>
public sealed class BattleChoices
{
    public int presetId;

    /// <summary>The mode for which the server saves the choice of preset.</summary>
    public PresetBattleMode presetBattleMode;

    public int worldDifficulty;
    public StageBattleMode stageBattleMode;
    /// <summary>
    /// Kept in ClientDataStore, whereas the other choices come from ClientLocalDataStore.
    /// </summary>
    public int stageDifficulty;
    public int eventDifficulty;
    public AlchemistDifficultyType alchemistDifficulty;
    public int alchemistNodeId;
    public int trialStageId;
    public int raidBossId;
    public PvPType pvpType;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>Returns the choices that are currently selected in the lobby.</summary>
    public static BattleChoices GetCurrent() => new()
    {
        presetId = Device.LastSelectedPresetId,
        presetBattleMode = Device.LastPresetBattleMode,
        worldDifficulty = Device.SelectedWorldDifficulty,
        stageBattleMode = Device.StageBattleMode,
        stageDifficulty = ClientDataStore.Instance.SelectedStageDifficulty,
        eventDifficulty = Device.SelectedEventBossDungeonDifficulty,
        alchemistDifficulty = Device.SelectedAlchemistDifficultyType,
        alchemistNodeId = Device.SelectedAlchemistNodeId,
        trialStageId = Device.SelectedTrialStageId,
        raidBossId = Device.GetLastGuildBossId(),
        pvpType = Device.SelectedPvPType,
    };

    /// <summary>
    /// Overwrites the current selections without checking the values, so fields that were never
    /// filled are written as their defaults. To keep the current selections, call GetCurrent first.
    /// </summary>
    public void Restore()
    {
        RestoreSquad();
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

    /// <summary>
    /// Sets the preset and its mode together, since the id was selected along with that mode, and
    /// leaves the other selections untouched.
    /// </summary>
    public void RestoreSquad() => (Device.LastSelectedPresetId, Device.LastPresetBattleMode) = (presetId, presetBattleMode);
}
