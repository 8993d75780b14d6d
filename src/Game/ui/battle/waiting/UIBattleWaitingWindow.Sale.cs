using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the heroes for sale, and the prices on the preparation screen.</summary>
public sealed partial class UIBattleWaitingWindow
{
    private static readonly TutorialFocusTargetType[] saleFocusTypes =
    [
        TutorialFocusTargetType.Battle_CharacterSaleAreaSlot1,
        TutorialFocusTargetType.Battle_CharacterSaleAreaSlot2,
        TutorialFocusTargetType.Battle_CharacterSaleAreaSlot3,
    ];

    public SceneObject saleCharacterParent = null!;
    public Button expandSquadBtn = null!;
    public Button refreshCharacterBtn = null!;
    public Button autoPromotionBtn = null!;
    public Button buyAllBtn = null!;
    public SceneObject expandSquadPrice = null!;
    public Label expandSquadCostLabel = null!;

    /// <summary>The text that replaces the price when the squad can't grow any more.</summary>
    public SceneObject expandSquadMaxLabel = null!;
    public Label refreshCharacterCostLabel = null!;
    public Label freeRefreshCountText = null!;
    public SceneObject freeRefreshCountObj = null!;
    public ParticleSystem freeRefreshBtnEffect = null!;

    /// <summary>The button that keeps the same heroes for sale after the next round.</summary>
    public Button saleLockBtn = null!;
    public Image saleLockBtnImg = null!;

    /// <summary>The amount of battle gold, and the button that enlarges the squad.</summary>
    public List<SceneObject> tradeObjs = [];

    /// <summary>The heroes for sale, and the buttons that replace, lock or buy these heroes.</summary>
    public List<SceneObject> saleObjs = [];

    /// <summary>The text that is shown in modes that don't sell heroes. It tells the player what to do next.</summary>
    public Label noTradeLabel = null!;

    private readonly List<UISaleCharacterSlot> saleCharacterSlots = [];

    /// <summary>Whether the heroes for sale stay the same after the next round.</summary>
    private bool isSaleLock;

    public void ShowTrade(bool hasGold, bool hasSale)
    {
        foreach (var trade in tradeObjs) trade.IsActive = hasGold;
        foreach (var sale in saleObjs) sale.IsActive = hasSale;
        noTradeLabel.Object.IsActive = !hasSale;
    }

    /// <summary>Ignores accidental taps on everything that costs gold, because the player may still be tapping on a banner.</summary>
    /// <remarks>Doesn't protect the start button, because players who keep pressing it want to start the next round.</remarks>
    public void AwaitPauseToTrade()
    {
        foreach (var one in tradeObjs.Concat(saleObjs)) World.Service<CanvasInput>().AwaitPause(one);
    }

    private void RefreshSale()
    {
        var sales = battleDataStore.GetSalesCharacters();
        if (saleCharacterSlots.Count < sales.Count) CreateSaleSlots(sales.Count);
        UIHelper.ShowSlots(saleCharacterSlots, sales, (slot, sale) =>
        {
            slot.SetUI(sale, slot.index, RemainingPurchases(sale));
            slot.SetGrayScale(!battleDataStore.CanBuy(sale));
        });
        buyAllBtn.SetGrayScale(!sales.Exists(battleDataStore.CanBuy));
    }

    /// <summary>Creates the missing slots, because later offers can contain more heroes than the first offer.</summary>
    private void CreateSaleSlots(int count)
    {
        var before = saleCharacterSlots.Count;
        UIHelper.CreateSlot(nameof(UISaleCharacterSlot), saleCharacterSlots, saleCharacterParent, 1, count);
        for (var i = before; i < saleCharacterSlots.Count; i++)
        {
            var slot = saleCharacterSlots[i];
            slot.index = i;
            slot.onClick = iuiBattleEventHandler.OnClick_SaleSlot;
            slot.SetOnClickSynergy(iuiBattleEventHandler.OnClick_SynergyIcon);
            if (i < saleFocusTypes.Length) AddFocus(slot.Object, saleFocusTypes[i]);
        }

        ForceAddTutorialFocus();
    }

    private int RemainingPurchases(SaleCharacter sale) => Math.Max(0, battleDataStore.GetBattleCharacterMaxBuyCount()
        - battleDataStore.GetCharacterBuyCountInfo().GetValueOrDefault(sale.characterData.characterId));

    private void RefreshPrices()
    {
        expandSquadMaxLabel.IsActive = battleDataStore.IsMaxExpandSquadCount();
        expandSquadPrice.IsActive = !expandSquadMaxLabel.IsActive;
        expandSquadCostLabel.Text = $"{battleDataStore.GetBattleExpandSquadCost()}";
        normalShopBtn.SetGrayScale(!battleDataStore.CanOpenNormalShop());
        RefreshRefreshPrice();
        RefreshGates();
    }

    private void RefreshRefreshPrice()
    {
        var (cost, free) = (battleDataStore.GetBattleRefreshCharacterCost(), battleDataStore.GetFreeRefreshCharacterCount());
        var isFree = free > 0 || cost == 0;
        refreshCharacterCostLabel.Text = isFree ? "0" : $"{cost}";
        freeRefreshCountText.Text = string.Format(GetText("CountTime"), free);
        freeRefreshCountObj.IsActive = free > 0;
        if (freeRefreshBtnEffect.Object.IsActive == isFree) return;
        freeRefreshBtnEffect.Object.IsActive = isFree;
        if (isFree) freeRefreshBtnEffect.Play();
        else freeRefreshBtnEffect.Stop();
    }

    /// <summary>Greys out the buttons that can't be used now. A click on such a button shows the reason.</summary>
    private void RefreshGates()
    {
        autoPromotionBtn.SetGrayScale(!battleDataStore.CanAutoPromotion());
        refreshCharacterBtn.SetGrayScale(!battleDataStore.CanRefreshSaleCharacter());
        expandSquadBtn.SetGrayScale(!battleDataStore.CanExpandSquad());
    }

    private static void AddFocus(SceneObject target, TutorialFocusTargetType type) =>
        target.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = type);
}
