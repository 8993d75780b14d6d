/*
 * Draws the home screen from the data store. OnCreate builds the submenu and the quest effect and
 * collects the event buttons once. Refresh then rereads the account, entrance points, guide quest,
 * offers, next stage and banners, so a change in the store shows up here after the next Refresh.
 * Between refreshes, Step counts down to the next entrance point and adds it. Clicks mostly go to
 * the event handler, which does the actual work.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The home screen of the lobby, below all other windows. Shows the player's account and currencies, and leads to everything else.</summary>
public sealed partial class UILobbyMainWindow : UILobbyWindowBase, IStep
{
    public Image portraitImage = null!;
    public Label nicknameText = null!;
    public Label titleText = null!;
    public Label levelText = null!;
    public Label expText = null!;
    public Image expGauge = null!;
    public Label goldText = null!;
    public Label gemText = null!;
    public Button seasonPassBtn = null!;
    public SceneObject outbreakBtn = null!;

    /// <summary>The name of the next stage, on the button that opens the list of battle modes.</summary>
    public Label nextStageText = null!;
    public UILobbyBannerScroller scroller = null!;
    public UIOneLineChat oneLineChat = null!;

    private List<GameEventBtn> gameEventBtns = [];

    protected override void OnCreate()
    {
        CreateSubMenu();
        CreateGuideQuestEffect();
        // Includes hidden buttons, because RefreshOffers shows and hides them. Otherwise a button
        // that starts hidden would never appear when its event begins.
        gameEventBtns = Object.GetComponentsInChildren<GameEventBtn>(includeHidden: true);
    }

    public override void Refresh()
    {
        base.Refresh();
        RefreshAccount();
        RefreshEntrancePoint();
        RefreshGuideQuest();
        RefreshOffers();
        RefreshNextStage();
        scroller.SetData(dataStore.GetLobbyBanners().FindAll(IsOnOffer), eventHandler);
    }

    /// <summary>Whether the banner should be shown. Banners for products that the player can't buy again are left out.</summary>
    private bool IsOnOffer(ClientLobbyBanner banner) => banner.ELinkType != LobbyBannerType.Shop
        || dataStore.GetShopData(banner.LinkId) is not { } product || UIHelper.CanBuyProductCount(product, dataStore.GetShopBuyCount(product.Id));

    /// <summary>
    /// The chat line itself decides whether to show the message. It ignores the call if the player
    /// has turned it off, and it shortens long messages.
    /// </summary>
    public void SetOneLineText(string name, string msg, bool isGuildText) => oneLineChat.SetText(name, msg, isGuildText);

    private void RefreshAccount()
    {
        var account = dataStore.GetAccount();
        goldText.Text = CodeHelper.GetShortDigit(account.gold);
        gemText.Text = CodeHelper.GetShortDigit(account.GetTotalGem());
        nicknameText.Text = account.nickName;
        // Find returns null if no row has the account's title id, and the text for having no title
        // is shown.
        var title = dataStore.GetAccountTitleData(AccountTitleCategory.None).Find(row => row.Id == account.accountTitleId);
        titleText.Text = GetText(title?.TitleNameKey ?? "NoAccountTitle");
        // Without data for the portrait, the previous sprite stays.
        if (dataStore.GetProfilePortraitData(account.profilePortraitId) is { } portrait)
            portraitImage.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", portrait.IconName);
        RefreshLevel();
    }

    private void RefreshLevel()
    {
        var (account, level) = (dataStore.GetAccount(), dataStore.GetAccountLevel());
        levelText.Text = $"Lv.{level}";
        expGauge.FillAmount = UIHelper.GetAccountExpRate(account, dataStore);
        // The account's experience is a running total, so the amount accumulated before this level
        // is subtracted. With 1250 in total, 1000 accumulated and 500 needed, the label shows 250
        // of 500. At the maximum level a fixed text replaces the numbers, and if the level has no
        // row, the old text stays.
        if (level == dataStore.GetAccountMaxLevel()) expText.Text = GetText("MaxLevel");
        else if (dataStore.GetAccountExpData().Find(row => row.Level == level) is { } row)
            expText.Text = $"{CodeHelper.GetCommaDigit(account.exp - row.AccumulateExp)}/{CodeHelper.GetCommaDigit(row.Exp)}";
    }

    /// <summary>Updates the buttons for offers and events, which are only available for a limited time.</summary>
    private void RefreshOffers()
    {
        seasonPassBtn.SetEnable(dataStore.IsProgressSeasonPass(SeasonPassType.Season));
        // Hidden completely when no product is in progress, while the season pass button above is
        // only switched through SetEnable.
        outbreakBtn.IsActive = UIHelper.GetProgressOutBreakProducts(dataStore).Count > 0;
        foreach (var button in gameEventBtns)
        {
            // Each button carries its own event type and number, and shows only while that event
            // is in progress.
            button.Object.IsActive = dataStore.GetProgressEventData(button.gameEventType, button.subId) != null;
            // All event buttons share this handler, which is also the one that
            // UIEventBossDungeonWindow calls to reload.
            button.onClick = eventHandler.OnClick_EventBossDungeon;
        }
    }

    private void RefreshNextStage()
    {
        var next = dataStore.GetNextBattleStageSceneId();
        // Shows the stage's name with the world difficulty as a note. The label is emptied if the
        // next scene's id has no data, so that no outdated stage remains.
        nextStageText.Text = dataStore.GetBattleScene(next.sceneId) is { } scene
            ? AddNote(GetText(scene.NameKey), ((WorldDifficulty)next.worldDifficulty).GetText())
            : "";
    }
}
