using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>
/// What things cost that have no row of their own with a price. Windows show these, and whoever takes the payment asks here too.
/// Without a unit a price is in gems.
/// </summary>
public sealed class Prices(ClientDataStore data)
{
    public int NewNickname => Of("ChangeNicknameCost");

    public int NewGuild => Of("CreateGuildCost");

    /// <summary>For a hero that goes back to the first level.</summary>
    public int HeroReset => Of("ResetCharacterExpGem");

    /// <summary>To choose somebody else for a summon.</summary>
    public int NewSummonChoice => Of("InitCustomSummonGem");

    /// <summary>Of one more when the free ones of the day are used up.</summary>
    public int ExtraDuel => Of("PvPAdditionalEntranceCost");

    public int AlchemistReset => Of("AlchemistDungeonResetGem");

    /// <summary>In the gold of a battle.</summary>
    public int RouletteTurn => Of("BattleRouletteCost");

    /// <summary>For those that stay when all others are given back. Only free gems pay for it.</summary>
    public int KeptArtifacts(int count) => Of("ResetArtifactCostGem") * count;

    /// <summary>Each artifact that is owned makes the next one dearer.</summary>
    public ItemPrice NextArtifact(int owned) =>
        new(Of("DrawArtifactItemId"), Of("DrawArtifactItemCount") + Of("DrawArtifactItemIncreaseCount") * owned);

    /// <summary>Each line that is locked doubles the price of a roll.</summary>
    public ItemPrice DiceRoll(int lockedLines) => new(Of("CharacterDiceMaterialItemId"), Of("CharacterDiceMaterialCount") << lockedLines);

    /// <summary>To take the loot of a cleared stage so often without a battle.</summary>
    public SweepPrice Sweep(ClientBattleScene stage, int count) => new(count, stage.EntrancePoint * count);

    /// <summary>Experience for the next level; nothing at the top.</summary>
    public int? Level(ServerCharacterData hero) => data.GetCharacterExp(hero.level + 1)?.Exp;

    /// <summary>Of the next grade or level; nothing at the top.</summary>
    public GrowthPrice? Promotion(ServerCharacterData hero) =>
        data.GetCharacterPromotion(hero.grade + 1) is { } row ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount), row.Exp) : null;

    public GrowthPrice? Promotion(ServerPetData pet) =>
        data.GetPetGradeData().Find(row => row.Grade == pet.grade + 1) is { } row ? new(row.Gold, default, row.Card) : null;

    public GrowthPrice? Enhancement(ServerArtifactData artifact) =>
        data.GetArtifactExp().Find(row => row.Level == artifact.grade + 1) is { } row
            ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount))
            : null;

    /// <summary>Of one try, whether it succeeds or not.</summary>
    /// <param name="level">That the weapon has.</param>
    public GrowthPrice? WeaponEnhancement(int characterId, int level) =>
        data.GetExclusiveWeapon(characterId).Exists(row => row.Level == level + 1)
        && data.GetExclusiveWeaponLevelData().Find(row => row.Level == level + 1) is { } row
            ? new(row.Gold, new(row.MaterialItemId, row.MaterialItemCount))
            : null;

    private int Of(string key) => data.GetGameConfigValueInt(key);
}

/// <summary>Paid with an item.</summary>
public readonly record struct ItemPrice(int ItemId, int Count);

/// <param name="Tickets">Of the type SweepTicket.</param>
public readonly record struct SweepPrice(int Tickets, int EntrancePoints);

/// <param name="Cards">Of the hero or pet that grows.</param>
public sealed record GrowthPrice(int Gold, ItemPrice Material, int Cards = 0)
{
    /// <summary>Cards that are still to be found; a hero's can be replaced by master cards.</summary>
    public int MissingCards(int held) => Math.Max(0, Cards - held);
}
