/*
 * Answers lookups about pets from tables that Load fills, giving null if no row matches the id,
 * grade or class.
 */
using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for pets.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientPetData> petData = new();
    private Table<ClientPetGrade> petGradeData = new();
    private Table<ClientCharacterBaseStatus> petBaseStatus = new();

    public List<ClientPetData> GetPetData() => petData.Rows;

    public ClientPetData? GetPetData(int did) => petData.First(static row => row.Id, did);

    public ClientPetData? GetPetData(int did, int grade) =>
        petData.First(static row => (row.Id, row.Grade), (did, grade));

    public List<ClientPetGrade> GetPetGradeData() => petGradeData.Rows;

    /// <summary>
    /// The class alone is the key here, whereas the base values of heroes also need a growth target
    /// type.
    /// </summary>
    public CharacterStatusData? GetPetBaseStatus(CharacterClassType classType) =>
        petBaseStatus.First(static row => row.EClassType, classType);
}
