using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>An item that is offered in the equipment shop.</summary>
public sealed class ShopBattleItem
{
    public ClientBattleItem battleItem = null!;
    public bool sold;
}
