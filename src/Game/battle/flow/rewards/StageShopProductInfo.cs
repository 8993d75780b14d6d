using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>An offer in the shop that opens between rounds.</summary>
public sealed class StageShopProductInfo
{
    /// <summary>The index of the slot.</summary>
    public int id;

    public ClientStageShopProduct product = null!;

    /// <summary>The item that the product gives, or null if there is none.</summary>
    public ClientBattleItem? item;

    public bool isSold;
}
