using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>
/// The heroes, pets and artifacts that the trial dungeon lends to the player. All of them have the highest grade.
/// </summary>
public sealed partial class ServerDataStore
{
    public void MakeTrialCharacters()
    {
        FillRoster(trialCharacters, characters, ClientDataStore.Instance.GetCharacterDataAll().Select(row => row.Id),
            static one => one.characterId, static id => new() { characterId = id });
        foreach (var character in trialCharacters)
        {
            character.card = 0;
            character.grade = GameFixedConfig.MAX_CHARACTER_GRADE;
            character.level = GameFixedConfig.MAX_CHARACTER_LEVEL;
        }
    }

    public void MakeTrialPets()
    {
        FillRoster(trialPets, pets, ClientDataStore.Instance.GetPetData().Select(row => row.Id),
            static one => one.did, static id => new() { did = id });
        foreach (var pet in trialPets)
        {
            pet.card = 0;
            pet.grade = GameFixedConfig.MAX_PET_GRADE;
        }
    }

    public void MakeTrialArtifacts()
    {
        FillRoster(trialArtifacts, artifacts, ClientDataStore.Instance.GetArtifactAll().Select(row => row.Id),
            static one => one.did, static id => new() { did = id });
        trialArtifacts.RemoveAll(static one => !TrialLoans.HasArtifact(ClientDataStore.Instance, one.did));
        foreach (var artifact in trialArtifacts)
        {
            artifact.exp = 0;
            artifact.grade = GameFixedConfig.MAX_ARTIFACT_GRADE;
        }
    }

    public List<ServerCharacterData> GetTrialCharacters() => trialCharacters;

    public List<ServerPetData> GetTrialPets() => trialPets;

    public List<ServerArtifactData> GetTrialArtifacts() => trialArtifacts;

    public ServerCharacterData? GetTrialCharacter(int characterId) => trialCharacters.Find(one => one.characterId == characterId);

    public ServerPetData? GetTrialPet(int petId) => trialPets.Find(one => one.did == petId);

    public ServerArtifactData? GetTrialArtifact(int did) => trialArtifacts.Find(one => one.did == did);

    /// <summary>Returns the synergies that aren't allowed on a stage. Heroes with any of them can't be used there.</summary>
    public List<SynergyType> GetTrialLimitedSynergies(int stageId)
    {
        var limited = trialInfos.Find(info => info.stageId == stageId)?.limitedSynergies ?? "";
        try
        {
            return CodeHelper.SplitStringToListEnum<SynergyType>(limited, '@');
        }
        catch (ArgumentException fault)
        {
            Log.Error($"Trial stage {stageId}: {fault.Message}");
            return [];
        }
    }

    /// <summary>Fills the roster with copies of everything that the player owns, and with new records for all other ids.</summary>
    private static void FillRoster<T>(List<T> roster, List<T> owned, IEnumerable<int> ids, Func<T, int> idOf, Func<int, T> create)
    {
        roster.Clear();
        roster.AddRange(owned.Select(CodeHelper.CloneJson));
        var lent = roster.Select(idOf).ToHashSet();
        foreach (var id in ids)
            if (lent.Add(id)) roster.Add(create(id));
    }
}
