using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIBattleStageShopSlot : Widget
{
    private static readonly Color UnaffordableColor = Color.Parse("#A20E20");

    public Image icon = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Label priceText = null!;
    public Button buyBtn = null!;
    public SceneObject soldObj = null!;

    /// <summary>The id of the offer.</summary>
    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    private Color darkRim;

    protected override void OnCreate() => darkRim = priceText.OutlineColor;

    /// <summary>Shows the price in white, or in dark red if the player can't pay it. Dark red needs a white outline to be readable.</summary>
    public void SetPrice(string price, bool isPayable)
    {
        priceText.Text = price;
        (priceText.Color, priceText.OutlineColor) = isPayable ? (Color.White, darkRim) : (UnaffordableColor, Color.White);
    }

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(id);
}
