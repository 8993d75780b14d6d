/*
 * Draws the page for the selected difficulty. ShowClearChapter creates the tabs once, finds the
 * pass, shows its price or hides the button, and fills one cell for each stage reward. Choosing
 * another tab stores the difficulty and draws the page again. Purchases and claims go to the event
 * handler.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the chapter passes, one for each difficulty. With a pass, the player gets a reward for every cleared stage.</summary>
public sealed partial class UIShopWindow
{
    public ToggleGroup chapterClearTabGrid = null!;
    public SceneObject chapterClearRewardGrid = null!;
    public Image chapterClearBg = null!;
    public Image shopClearChapterPriceImage = null!;
    public Label shopClearChapterPriceText = null!;
    public Button shopClearChapterRewardBtn = null!;

    private readonly List<UIShopChapterClearRewardTab> chapterClearRewardTabs = [];
    private readonly List<UIShopChapterClearRewardSlot> chapterClearRewardSlots = [];
    private WorldDifficulty selectedWorldDifficulty = WorldDifficulty.Normal;
    /// <summary>
    /// The pass for the selected difficulty, or null if the shop doesn't have one. ShowClearChapter
    /// sets it before ShowPass and the buy button use it.
    /// </summary>
    private ClientShopData? selectedShopClearChapterProduct;

    public void OnClick_BuyChapterClearProduct()
    {
        if (selectedShopClearChapterProduct is { } pass) eventHandler.OnClick_BuyProductId(pass.Id);
    }

    private void OnValueChangeWorldDifficulty(WorldDifficulty difficulty, bool isOn)
    {
        // The tab that is switched off is ignored, so only the newly chosen one redraws the page.
        if (!isOn) return;
        selectedWorldDifficulty = difficulty;
        ShowPage();
    }

    /// <summary>
    /// The slot only knows its stage. The difficulty can be added here because the cells are
    /// redrawn whenever it changes.
    /// </summary>
    private void OnClickChapterClearReward(int sceneId) => eventHandler.OnClick_ShopChapterClearReward(selectedWorldDifficulty, sceneId);

    private void ShowClearChapter()
    {
        if (chapterClearRewardTabs.Count == 0) CreateDifficultyTabs();
        // The RewardId of a pass is the number of its difficulty.
        selectedShopClearChapterProduct = GetProducts().Find(row =>
            row.ERewardType == RewardType.ShopClearChapter && row.RewardId == (int)selectedWorldDifficulty);
        var isBought = selectedShopClearChapterProduct is { } pass && dataStore.GetShopBuyCount(pass.Id) > 0;
        ShowPass(isBought);
        var rewards = dataStore.GetShopChapterClearReward((int)selectedWorldDifficulty);
        CreateCells(chapterClearRewardSlots, chapterClearRewardGrid, rewards.Count, cell => cell.onClickReward = OnClickChapterClearReward);
        UIHelper.ShowSlots(chapterClearRewardSlots, rewards, (cell, reward) => ShowStage(cell, reward, isBought));
    }

    private void CreateDifficultyTabs()
    {
        // None isn't a difficulty that the player can choose, so it gets no tab.
        var difficulties = Enum.GetValues<WorldDifficulty>().Where(static difficulty => difficulty != WorldDifficulty.None);
        UIHelper.CreateTabs(chapterClearRewardTabs, chapterClearTabGrid, difficulties,
            OnValueChangeWorldDifficulty, static difficulty => difficulty.GetText());
        UIHelper.ShowChosenTab(chapterClearRewardTabs, selectedWorldDifficulty);
    }

    private void ShowPass(bool isBought)
    {
        // The button disappears if there is no pass to sell or if the player already has it.
        shopClearChapterRewardBtn.Object.IsActive = selectedShopClearChapterProduct != null && !isBought;
        // Without a pass, the background and price keep their previous content.
        if (selectedShopClearChapterProduct is not { } pass) return;
        chapterClearBg.Sprite = CodeHelper.GetSprite(pass.PackageBgAtlas, pass.PackageBg);
        UIHelper.SetProductPriceInfo(dataStore, pass, shopClearChapterPriceImage, shopClearChapterPriceText, buyCount: 1);
        SetRefusal(shopClearChapterRewardBtn, UIHelper.GetLack(pass, dataStore));
    }

    private void ShowStage(UIShopChapterClearRewardSlot cell, ClientShopClearChapterReward reward, bool isBought)
    {
        var scene = dataStore.GetBattleScene(reward.SceneId);
        var isRewarded = dataStore.GetServerShopChapterClearReward((int)selectedWorldDifficulty, reward.SceneId) != null;
        // A stage counts as cleared only if there is a record and it reaches the last round. With
        // 10 rounds, a record of 9 is still in progress and 10 is cleared.
        var isCleared = dataStore.GetServerBattleScene(StageBattleMode.NormalMode, reward.SceneId, (int)selectedWorldDifficulty) is { } record
            && record.clearedRound >= CodeHelper.GetMaxRoundCount(scene, (int)selectedWorldDifficulty);
        cell.sceneId = reward.SceneId;
        cell.nameText.Text = AddNote(GetText(scene?.NameKey ?? ""), selectedWorldDifficulty.GetText());
        cell.SetSlot(UIHelper.GetUIRewardInfo(reward.ERewardType, reward.RewardId, reward.RewardCount, dataStore), eventHandler);
        // The order of the checks matters. Without the pass, even a cleared stage says that a
        // purchase is needed, and a reward that has been claimed is never offered again.
        cell.btnText.Text = GetText(!isBought ? "NeedPurchase" : isRewarded ? "Rewarded" : isCleared ? "ReceiveReward" : "InProgress");
        cell.rewardBtn.SetEnable(isBought && isCleared && !isRewarded);
    }
}
