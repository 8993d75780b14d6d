using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>For a trial every hero and pet is lent, and what artifacts are of use there, whether the player owns them or not.</summary>
public static class TrialLoans
{
    public static bool HasHero(ClientDataStore data, int characterId) => data.GetCharacterData(characterId) is { Drawable: 1 };

    public static bool HasPet(ClientDataStore data, int did) => data.GetPetData().Exists(row => row.Id == did);

    public static bool HasArtifact(ClientDataStore data, int did) => data.GetArtifactAll().Exists(row => row.Id == did && IsOfUse(row));

    /// <summary>A trial has no shop to refresh. What grows with strong heroes, synergies or rounds would count for more than any plan.</summary>
    private static bool IsOfUse(ClientArtifactData row) => row.EArtifactEffectType is not
        (ArtifactEffectType.FreeRefreshChance or ArtifactEffectType.BattleGradeDamageIncrease
        or ArtifactEffectType.SynergyCountPowerUp or ArtifactEffectType.IncreaseAttackSpeedStage);

    /// <summary>Heroes with one of the synergies stay out.</summary>
    public static bool IsBarred(ClientDataStore data, int characterId, IReadOnlyCollection<SynergyType> barred) =>
        data.GetCharacterSynergies(characterId).Exists(barred.Contains);
}
