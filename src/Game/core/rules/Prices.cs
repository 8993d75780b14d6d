using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Prices of upgrades, resets and other actions, but not of shop products. In gems unless stated otherwise.</summary>
/// <remarks>The windows and the server must both use them, so that players pay what they see.</remarks>
public sealed class Prices(ClientDataStore data)
{
    public int NewNickname => Of("ChangeNicknameCost");

    public int NewGuild => Of("CreateGuildCost");

    /// <summary>The price of resetting a hero to the first level.</summary>
    public int HeroReset => Of("ResetCharacterExpGem");

    /// <summary>The price of choosing another hero or pet for a custom summon.</summary>
    public int NewSummonChoice => Of("InitCustomSummonGem");

    /// <summary>The price of a further duel after the free duels of the day.</summary>
    public int ExtraDuel => Of("PvPAdditionalEntranceCost");

    public int AlchemistReset => Of("AlchemistDungeonResetGem");

    /// <summary>The price of spinning the roulette wheel, in battle gold.</summary>
    public int RouletteTurn => Of("BattleRouletteCost");

    /// <summary>The price of keeping some artifacts when all others are reset. Only free gems are accepted.</summary>
    public int KeptArtifacts(int count) => Of("ResetArtifactCostGem") * count;

    /// <summary>The price of the next artifact, which rises with each artifact that the player owns.</summary>
    public ItemPrice NextArtifact(int owned) =>
        new(Of("DrawArtifactItemId"), Of("DrawArtifactItemCount") + Of("DrawArtifactItemIncreaseCount") * owned);

    /// <summary>The price of rolling a hero's dice lines (random stat bonuses). It doubles with each line that is kept.</summary>
    public ItemPrice DiceRoll(int lockedLines) => new(Of("CharacterDiceMaterialItemId"), Of("CharacterDiceMaterialCount") << lockedLines);

    /// <summary>The price of sweeping a cleared stage <paramref name="count"/> times. A sweep gives the stage's loot without a battle.</summary>
    public SweepPrice Sweep(ClientBattleScene stage, int count) => new(count, stage.EntrancePoint * count);

    /// <summary>Returns the experience needed for the next level, or null at the highest level.</summary>
    public int? Level(ServerCharacterData hero) => data.GetCharacterExp(hero.level + 1)?.Exp;

    /// <summary>Returns the price of the next grade, or null at the highest grade.</summary>
    public GrowthPrice? Promotion(ServerCharacterData hero) =>
        data.GetCharacterPromotion(hero.grade + 1) is { } row ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount), row.Exp) : null;

    public GrowthPrice? Promotion(ServerPetData pet) =>
        data.GetPetGradeData().Find(row => row.Grade == pet.grade + 1) is { } row ? new(row.Gold, default, row.Card) : null;

    public GrowthPrice? Enhancement(ServerArtifactData artifact) =>
        data.GetArtifactExp().Find(row => row.Level == artifact.grade + 1) is { } row
            ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount))
            : null;

    /// <summary>Returns the price of one attempt to enhance a weapon, whether it succeeds or fails.</summary>
    /// <param name="level">The weapon's current level.</param>
    public GrowthPrice? WeaponEnhancement(int characterId, int level) =>
        data.GetExclusiveWeapon(characterId).Exists(row => row.Level == level + 1)
        && data.GetExclusiveWeaponLevelData().Find(row => row.Level == level + 1) is { } row
            ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount))
            : null;

    private int Of(string key) => data.GetGameConfigValueInt(key);
}

/// <summary>A price that is paid with an item.</summary>
public readonly record struct ItemPrice(int ItemId, int Count);

/// <param name="Tickets">Items of the type SweepTicket.</param>
public readonly record struct SweepPrice(int Tickets, int EntrancePoints);

/// <param name="Cards">The number of cards that the upgrade costs. Each hero and pet has its own kind of card.</param>
public sealed record GrowthPrice(int Gold, ItemPrice Material, int Cards = 0)
{
    /// <summary>Returns how many cards the player lacks. For heroes, master cards can replace the missing cards.</summary>
    public int MissingCards(int held) => Math.Max(0, Cards - held);
}
