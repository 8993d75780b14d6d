/*
 * Holds two formations of the same type, the player's own and another player's, and the isOther
 * flag of the getters chooses between them through Saved. The getters then filter by battle mode.
 * Formation records name heroes, artifacts and pets by id, so showing another player's squad also
 * needs SetOtherOpponentInfo, whose lists the GetOtherInfo and GetPvPOtherInfo lookups search.
 */
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>The player's saved formations, and the squads of other players that the player last looked at.</summary>
public sealed partial class ServerDataStore
{
    public SavedFormation GetSavedFormation() => savedFormation;

    public void SetSavedFormation(SavedFormation? formation) => savedFormation = formation ?? new();

    /// <summary>
    /// Fills the formation that the getters read when isOther is true. The battle lookups by
    /// BattleSpawnType use pvpOpponent instead, which this doesn't change.
    /// </summary>
    public void SetPvPOtherOpponent(SavedFormation? formation) => pvpOtherFormation = formation ?? new();

    /// <summary>
    /// Records with characterId 0 are included, so count the heroes by checking the id, as
    /// IsFullSavedSquadMember does.
    /// </summary>
    public List<ServerSavedFormationPreset> GetSavedFormationPreset(int savedFormationBattleMode, bool isOther) =>
        Saved(isOther).savedFormationPreset.FindAll(one => one.battleMode == savedFormationBattleMode);

    public bool IsOnSavedBoard(int savedFormationBattleMode, int characterId, bool isOther) =>
        Saved(isOther).savedFormation.Exists(one => one.battleMode == savedFormationBattleMode && one.characterId == characterId);

    public List<ServerSavedFormationArtifact> GetPvPFormationArtifact(int savedFormationBattleMode, bool isOther) =>
        Saved(isOther).savedFormationArtifact.FindAll(one => one.battleMode == savedFormationBattleMode);

    public List<ServerSavedFormationPet> GetSavedFormationPets(int savedFormationBattleMode, bool isOther) =>
        Saved(isOther).savedFormationPet.FindAll(one => one.battleMode == savedFormationBattleMode);

    public OtherFormation GetServerOtherBattleFormation() => otherFormation;

    public void SetOtherFormation(OtherFormation? formation) => otherFormation = formation ?? new();

    /// <summary>Sets the other player's heroes, artifacts and pets, because the formation itself only contains their ids.</summary>
    public void SetOtherOpponentInfo(
        List<ServerCharacterData> characters, List<ServerArtifactData> artifacts, List<ServerPetData> pets)
    {
        // Here artifacts and pets mean the parameters, which hide the fields with the player's own
        // items.
        otherCharacters = characters;
        otherArtifacts = artifacts;
        otherPets = pets;
    }

    /// <summary>
    /// Returns null if the hero isn't in the list from the last SetOtherOpponentInfo call.
    /// </summary>
    public ServerCharacterData? GetOtherInfoCharacter(int characterId) => otherCharacters.Find(one => one.characterId == characterId);

    public ServerArtifactData? GetPvPOtherInfoArtifact(int artifactId) => otherArtifacts.Find(one => one.did == artifactId);

    public ServerPetData? GetPvPOtherInfoPet(int petId) => otherPets.Find(one => one.did == petId);

    private SavedFormation Saved(bool isOther) => isOther ? pvpOtherFormation : savedFormation;
}
