using Karvex.Data;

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

    private int Of(string key) => data.GetGameConfigValueInt(key);
}

/// <summary>Paid with an item.</summary>
public readonly record struct ItemPrice(int ItemId, int Count);
