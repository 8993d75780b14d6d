/*
 * Fills the stage shop's slots from productInfos, which holds the offers until CloseWindow
 * replaces the list. Refresh creates missing slots, writes the gold and runs Show for each offer.
 * Show sets the price, the buy button and the sold mark, and leaves the picture and texts to
 * ShowGoods. A click reaches the event handler with the offer's id.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The shop with up to three offers that opens after certain rounds.</summary>
public sealed partial class UIBattleStageShopWindow : UIBattleShopBaseWindow
{
    public SceneObject grid = null!;
    public Label goldText = null!;
    public SceneObject inner = null!;

    [SetByCode]
    public List<StageShopProductInfo> productInfos = [];

    private readonly List<UIBattleStageShopSlot> slots = [];

    public override void CloseWindow()
    {
        base.CloseWindow();
        // Assigns a new list and doesn't clear the old one, so whoever passed the list in keeps
        // its contents.
        productInfos = [];
    }

    public override void Refresh()
    {
        base.Refresh();
        CreateSlots();
        goldText.Text = battleDataStore.GetBattleGold().ToString();
        UIHelper.ShowSlots(slots, productInfos, Show);
    }

    /// <summary>Shows the offers, or hides them while the player watches the effect of a purchase on the board.</summary>
    public void ShowInner(bool isShow)
    {
        // Hiding onOffBtn also silences OnClick_Board in the base class, which shows its toast
        // only while this button is active.
        inner.IsActive = onOffBtn.Object.IsActive = isShow;
        StepAside(!isShow);
    }

    private void CreateSlots()
    {
        var before = slots.Count;
        UIHelper.CreateSlot(nameof(UIBattleStageShopSlot), slots, grid, 1, productInfos.Count);
        // If no slot was added, the tutorial focus work below is skipped. This return also
        // guarantees that slots[0] exists below: if before is 0, the count is now above 0.
        if (slots.Count == before) return;
        if (before == 0 && slots[0].Object.GetComponentInChildren<UITutorialFocus>(includeHidden: true) is { } focus)
            focus.focusTargetType = TutorialFocusTargetType.Battle_StageShopSlot1;
        ForceAddTutorialFocus();
    }

    private void Show(UIBattleStageShopSlot slot, StageShopProductInfo offer)
    {
        var price = battleDataStore.GetStageShopPrice(offer.product);
        var isPayable = battleDataStore.GetBattleGold() >= price;
        (slot.id, slot.onClickBuyBtn) = (offer.id, iuiBattleEventHandler.OnClick_BuyStageShopProduct);
        ShowGoods(slot, offer);
        // Hide the price of a sold product, because the price may have risen since the purchase.
        slot.SetPrice(offer.isSold ? "" : price.ToString(), isPayable);
        // Three conditions must hold: enough gold, not sold yet, and a product that has an effect
        // now. For example, a squad expansion stays disabled while the squad can't grow, even if
        // the player has the gold.
        slot.buyBtn.SetEnable(isPayable && !offer.isSold && IsUseful(offer.product.EProductType));
        slot.soldObj.IsActive = offer.isSold;
    }

    private void ShowGoods(UIBattleStageShopSlot slot, StageShopProductInfo offer)
    {
        // An offer with an item shows the item's own icon and texts; the product's are used only
        // without one.
        if (offer.item is { } item)
        {
            UIHelper.ShowBattleItem(item, commonDataStore, slot.icon, slot.nameText, slot.descText);
            return;
        }

        slot.icon.Sprite = CodeHelper.GetSprite("UI_BattleItem", offer.product.IconName);
        slot.nameText.Text = GetText(offer.product.NameKey);
        slot.descText.Text = GetText(offer.product.DescKey);
    }

    private bool IsUseful(StageShopProductType type) => type switch
    {
        StageShopProductType.RandomIncreaseGrade => battleDataStore.IsExistUpgradableCharacter(),
        StageShopProductType.ExpandSquadCapacity => battleDataStore.CanExpandSquadNoCost(),
        _ => true,
    };
}
