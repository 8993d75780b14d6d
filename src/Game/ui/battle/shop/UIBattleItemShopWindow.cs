using Engine;
using Karvex.Battle;

namespace Karvex.UI.Window;

/// <summary>Equipment for gold, where formations are arranged.</summary>
public sealed partial class UIBattleItemShopWindow : UIBattleWindowBase
{
    [SetByCode]
    public List<ShopBattleItem> selectedItems = [];
}
