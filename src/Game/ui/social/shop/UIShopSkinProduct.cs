/*
 * Holds the controls of one skin cell, which the shop window fills, and passes productId to
 * onClickBuyBtn when the player clicks the button.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero skin in the shop.</summary>
public sealed class UIShopSkinProduct : Widget
{
    public Label nameText = null!;
    public Image iconImage = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Button buyBtn = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(productId);
}
