using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIBattleStageShopSlot : Widget
{
    public Image icon = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Label priceText = null!;
    public Button buyBtn = null!;
    public SceneObject soldObj = null!;

    /// <summary>Of the offer.</summary>
    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(id);
}
