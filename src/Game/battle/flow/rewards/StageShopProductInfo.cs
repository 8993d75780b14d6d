using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>An offer of the shop that opens between two rounds.</summary>
public sealed class StageShopProductInfo
{
    /// <summary>Slot, from 0.</summary>
    public int id;

    public ClientStageShopProduct product = null!;

    /// <summary>What the product grants, when it grants an item.</summary>
    public ClientBattleItem? item;

    public bool isSold;
}
