using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Gives access to squad presets, and to the formations that the server saves for some modes.</summary>
/// <remarks>If isOther is true, the data belongs to the other player whose squad is shown.</remarks>
public partial interface IUICommonDataStore
{
    List<ServerBattleSquad> GetServerBattleFormations();
    ServerBattleSquad? GetServerBattleFormation(int presetId, int characterId);
    OtherFormation GetServerOtherBattleFormation();
    List<ServerSavedFormationPreset> GetSavedFormationPreset(SavedFormationBattleMode formationBattleMode, bool isOther);

    /// <summary>Whether the hero has a position in the saved formation. Not all heroes of a squad fit on the board.</summary>
    bool IsOnSavedBoard(SavedFormationBattleMode formationBattleMode, int characterId, bool isOther);
    List<ServerSavedFormationArtifact> GetPvPBattleFormationArtifacts(SavedFormationBattleMode formationBattleMode, bool isOther);
    List<ServerSavedFormationPet> GetPvPBattleFormationPets(SavedFormationBattleMode formationBattleMode, bool isOther);
    List<ServerBattlePresetName> GetBattlePresetNames();
    ServerBattleModePreset? GetServerBattlePreset(PresetBattleMode battleMode);
    List<ServerSavedFormationPreset> GetSavedInfiniteTowerFormations();
    int GetLastUpdateSquadFormationId();
    void SetLastUpdateSquadFormationId(int formationId);
    List<ServerAlchemistDungeonFormation> GetAlchemistDungeonFormations();
    ServerAlchemistDungeonFormation? GetAlchemistDungeonFormation(int presetId);
    List<ServerCharacterData> GetServerTrialCharacters();
    ServerCharacterData? GetServerTrialCharacter(int characterId);
    List<SynergyType> GetTrialLimitedSynergies(int id);
}
