/*
 * Looks pets up in separate sets for the player, a trial and another player in PvP, so a petId has
 * to go to the method for the squad on display.
 */
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to pets, and to the pet of each squad preset.</summary>
public partial interface IUICommonDataStore
{
    List<ServerPetData> GetPets();
    ServerPetData? GetServerPet(int petId);
    List<ServerPetData> GetTrialPets();
    ServerPetData? GetTrialServerPet(int petId);
    ServerPetData? GetPvPOtherInfoPet(int petId);
    List<ServerDrawnPet> GetDrawnPets();
    List<ClientPetData> GetPetData();
    ClientPetData? GetPetData(int did);
    /// <summary>
    /// Picks the design row of one grade instead of leaving the grade open.
    /// </summary>
    ClientPetData? GetPetData(int did, int grade);
    List<ClientPetGrade> GetPetGradeData();
    List<ServerBattleFormationPet> GetBattleFormationPets();
    List<ServerBattleFormationPet> GetBattleFormationPets(int presetId);
    ServerBattleFormationPet? GetBattleFormationPet(int presetId, int petId);
}
