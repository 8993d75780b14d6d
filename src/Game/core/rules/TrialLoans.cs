using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>For a trial every hero, pet and artifact is lent, whether the player owns it or not.</summary>
public static class TrialLoans
{
    public static bool HasHero(ClientDataStore data, int characterId) => data.GetCharacterData(characterId) is { Drawable: 1 };

    public static bool HasPet(ClientDataStore data, int did) => data.GetPetData().Exists(row => row.Id == did);

    public static bool HasArtifact(ClientDataStore data, int did) => data.GetArtifactAll().Exists(row => row.Id == did);

    /// <summary>Heroes with one of the synergies stay out.</summary>
    public static bool IsBarred(ClientDataStore data, int characterId, IReadOnlyCollection<SynergyType> barred) =>
        data.GetCharacterSynergies(characterId).Exists(barred.Contains);
}
