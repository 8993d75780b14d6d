/*
 * Presents a single offer with its rewards, price and countdown. Refresh closes the window if the
 * offer no longer applies, and otherwise stores the end time and fills the controls. Between
 * refreshes, Step only renews the remaining time. OnClickBuy asks the event handler to buy one
 * item.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows a timed offer, which is available for a limited time after an achievement such as promoting a hero.</summary>
public sealed class UIShopOutbreakProductWindow : UILobbyWindowBase, IStep
{
    private const float RewardScale = 0.7f;

    public SceneObject productGrid = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Label priceText = null!;
    public Image priceImage = null!;
    public Button buyBtn = null!;
    public Label remainTimeText = null!;

    /// <summary>The hero whose promotion has triggered the offer.</summary>
    public Image illustrateImage = null!;
    public SceneObject illustrateObj = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public ShopOutbreakType outBreakType;

    private readonly List<UIRewardInfoSlot> rewardSlots = [];
    /// <summary>
    /// In UTC, as it is compared with CodeHelper.UtcNow.
    /// </summary>
    private DateTime outbreakEndTime;

    public override void Refresh()
    {
        base.Refresh();
        // The window goes back if the offer or its product doesn't exist, or if the product has
        // been bought. A refresh after the purchase therefore closes it.
        if (dataStore.GetServerShopOutbreakProduct(productId) is not { } offer || dataStore.GetShopData(productId) is not { } product
            || dataStore.GetShopBuyCount(productId) > 0)
        {
            BackWindow();
            return;
        }

        // Must come before ShowRemainTime, which reads this field.
        outbreakEndTime = ShopOffers.EndOf(offer, product);
        nameText.Text = GetText(product.NameKey);
        descText.Text = GetText(product.DescKey);
        ShowRemainTime();
        ShowIllustration(product);
        UIHelper.SetProductPriceInfo(dataStore, product, priceImage, priceText, buyCount: 1);
        SetRefusal(buyBtn, UIHelper.GetLack(product, dataStore));
        var rewards = UIHelper.GetShopProductRewardInfo(product, dataStore);
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), rewardSlots, productGrid, RewardScale, rewards.Count);
        UIHelper.ShowSlots(rewardSlots, rewards, (slot, reward) => slot.SetSlot(reward, eventHandler));
    }

    public void Step() => ShowRemainTime();

    public void OnClickBuy() => eventHandler.OnClick_ConfirmBuyProductId(productId, 1);

    private void ShowRemainTime()
    {
        // Once the time is up, the label keeps its last text, so it never shows a negative time.
        if (outbreakEndTime - CodeHelper.UtcNow is var time && time > TimeSpan.Zero) remainTimeText.Text = UIHelper.GetShopRemainTime(time);
    }

    private void ShowIllustration(ClientShopData product)
    {
        // OutbreakId is looked up as a hero only for promotion offers, so the picture is hidden
        // for the other types. If the hero isn't found, the previous sprite stays.
        illustrateObj.IsActive = outBreakType.IsPromotion();
        if (illustrateObj.IsActive && dataStore.GetCharacterData(product.OutbreakId) is { } hero)
            illustrateImage.Sprite = CodeHelper.GetSprite(hero.IllustrateAtlas, hero.IllustrateName);
    }
}
