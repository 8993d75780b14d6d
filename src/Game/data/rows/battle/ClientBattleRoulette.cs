using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A prize that can appear on the roulette wheel in a battle.</summary>
public sealed class ClientBattleRoulette
{
    public string ItemType { get; set { field = value; EItemType = Cell.Enum<BattleRouletteItemType>(value); } } = "";
    public BattleRouletteItemType EItemType { get; private set; }

    /// <summary>The id of the <see cref="ClientStageShopProduct"/> that the player wins, if the prize is a product.</summary>
    public int ItemId { get; set; }

    public string StatusType { get; set { field = value; EStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType EStatusType { get; private set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public float StatusValue { get; set; }

    /// <summary>The amount of the prize if it is battle gold.</summary>
    public int Count { get; set; }

    public string IconName { get; set; } = "";
    public string AtlasName { get; set; } = "";
}
