/*
 * Exposes squads, saved formations, battle presets and trial line-ups, nearly all of it from
 * State. Battle-mode enums are cast to int because State keys its records that way, so their
 * numeric values must stay in line with the stored ones. Methods with an isOther flag use it to
 * choose whose formation is read. The only write is SetLastUpdateSquadFormationId.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerBattleSquad> GetServerBattleFormations() => State.GetBattleSquad();
    public ServerBattleSquad? GetServerBattleFormation(int presetId, int characterId) =>
        State.GetBattleSquad(presetId, characterId);
    public OtherFormation GetServerOtherBattleFormation() => State.GetServerOtherBattleFormation();
    public List<ServerSavedFormationPreset> GetSavedFormationPreset(SavedFormationBattleMode formationBattleMode, bool isOther) =>
        State.GetSavedFormationPreset((int)formationBattleMode, isOther);
    /// <summary>
    /// Needs the same mode and isOther value as the formation being displayed, or the answer
    /// concerns a different board.
    /// </summary>
    public bool IsOnSavedBoard(SavedFormationBattleMode formationBattleMode, int characterId, bool isOther) =>
        State.IsOnSavedBoard((int)formationBattleMode, characterId, isOther);
    public List<ServerSavedFormationArtifact> GetPvPBattleFormationArtifacts(SavedFormationBattleMode formationBattleMode, bool isOther) =>
        State.GetPvPFormationArtifact((int)formationBattleMode, isOther);
    public List<ServerSavedFormationPet> GetPvPBattleFormationPets(SavedFormationBattleMode formationBattleMode, bool isOther) =>
        State.GetSavedFormationPets((int)formationBattleMode, isOther);
    public List<ServerBattlePresetName> GetBattlePresetNames() => State.GetBattlePresetNames();
    /// <summary>
    /// Takes PresetBattleMode, a different enum from SavedFormationBattleMode; once cast to int the
    /// two can no longer be told apart, so the typed parameter guards against mixing them.
    /// </summary>
    public ServerBattleModePreset? GetServerBattlePreset(PresetBattleMode battleMode) =>
        State.GetServerBattlePresetId((int)battleMode);
    /// <summary>
    /// Shortcut for GetSavedFormationPreset with the InfiniteTower mode and isOther false, so it
    /// reads the player's own side only.
    /// </summary>
    public List<ServerSavedFormationPreset> GetSavedInfiniteTowerFormations() =>
        State.GetSavedFormationPreset((int)SavedFormationBattleMode.InfiniteTower, isOther: false);
    public int GetLastUpdateSquadFormationId() => State.LastUpdateSquadFormationId;
    /// <summary>
    /// Overwrites the id that GetLastUpdateSquadFormationId returns; only the latest value is kept.
    /// </summary>
    public void SetLastUpdateSquadFormationId(int formationId) => State.LastUpdateSquadFormationId = formationId;
    /// <summary>
    /// Comes straight from a State member with no copy made here, so treat it as read-only.
    /// </summary>
    public List<ServerAlchemistDungeonFormation> GetAlchemistDungeonFormations() => State.alchemistDungeonFormations;
    public ServerAlchemistDungeonFormation? GetAlchemistDungeonFormation(int presetId) =>
        State.GetAlchemistDungeonFormation(presetId);
    public List<ServerCharacterData> GetServerTrialCharacters() => State.GetTrialCharacters();
    public ServerCharacterData? GetServerTrialCharacter(int characterId) => State.GetTrialCharacter(characterId);
    public List<SynergyType> GetTrialLimitedSynergies(int id) => State.GetTrialLimitedSynergies(id);
}
