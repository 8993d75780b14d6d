/*
 * Forwards pet queries to State for owned, trial, drawn and formation pets, and to Data for pet
 * definitions. Owned, trial and PvP-opponent pets come from separate State methods, so choose the
 * one that matches the screen's context.
 */
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerPetData> GetPets() => State.GetPets();
    public ServerPetData? GetServerPet(int petId) => State.GetPet(petId);
    public List<ServerPetData> GetTrialPets() => State.GetTrialPets();
    public ServerPetData? GetTrialServerPet(int petId) => State.GetTrialPet(petId);
    public ServerPetData? GetPvPOtherInfoPet(int petId) => State.GetPvPOtherInfoPet(petId);
    public List<ServerDrawnPet> GetDrawnPets() => State.GetDrawnPets();
    public List<ClientPetData> GetPetData() => Data.GetPetData();
    public ClientPetData? GetPetData(int did) => Data.GetPetData(did);
    /// <summary>
    /// Adds the grade to the key; like the did-only overload it can return null.
    /// </summary>
    public ClientPetData? GetPetData(int did, int grade) => Data.GetPetData(did, grade);
    public List<ClientPetGrade> GetPetGradeData() => Data.GetPetGradeData();
    public List<ServerBattleFormationPet> GetBattleFormationPets() => State.GetBattleFormationPets();
    public List<ServerBattleFormationPet> GetBattleFormationPets(int presetId) => State.GetBattleFormationPets(presetId);
    /// <summary>
    /// Null when State finds no match for this pet in the preset, so it can serve as a membership
    /// test.
    /// </summary>
    public ServerBattleFormationPet? GetBattleFormationPet(int presetId, int petId) =>
        State.GetBattleFormationPet(presetId, petId);
}
