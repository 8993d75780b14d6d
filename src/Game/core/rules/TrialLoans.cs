using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>The heroes, pets and artifacts that trials lend to the player: all heroes and pets, but only suitable artifacts.</summary>
public static class TrialLoans
{
    public static bool HasHero(ClientDataStore data, int characterId) => data.GetCharacterData(characterId) is { Drawable: 1 };

    public static bool HasPet(ClientDataStore data, int did) => data.GetPetData().Exists(row => row.Id == did);

    public static bool HasArtifact(ClientDataStore data, int did) => data.GetArtifactAll().Exists(row => row.Id == did && IsLendable(row));

    /// <summary>Whether trials lend the artifact. Excludes overly powerful ones and those for buying heroes, which trials don't allow.</summary>
    private static bool IsLendable(ClientArtifactData row) => row.EArtifactEffectType is not
        (ArtifactEffectType.FreeRefreshChance or ArtifactEffectType.BattleGradeDamageIncrease
        or ArtifactEffectType.SynergyCountPowerUp or ArtifactEffectType.IncreaseAttackSpeedStage);

    /// <summary>Whether the hero can't take part because one of its synergies is barred.</summary>
    public static bool IsBarred(ClientDataStore data, int characterId, IReadOnlyCollection<SynergyType> barred) =>
        data.GetCharacterSynergies(characterId).Exists(barred.Contains);
}
