/*
 * Holds the widgets of one offer in the item shop; the window fills them, and a click passes
 * itemId to the callback.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIBattleItemShopSlot : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Label costText = null!;
    public Button buyBtn = null!;
    public SceneObject soldObj = null!;

    [SetByCode]
    public int itemId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(itemId);
}
