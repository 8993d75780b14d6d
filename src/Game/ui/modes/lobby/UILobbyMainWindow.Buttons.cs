/*
 * Forwards the clicks to the event handler, which opens the screens, so these methods keep no
 * state and check no conditions. Gold, gems and entrance points each have two handlers: one leads
 * to getting more, the other shows a tooltip through ShowTooltip.
 */
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The click handlers of the lobby's buttons.</summary>
public sealed partial class UILobbyMainWindow
{
    public void OnClick_Character() => eventHandler.OnClick_CharacterBtn();
    public void OnClick_Summon() => eventHandler.OnClick_SummonWindowBtn();
    public void OnClick_Combat() => eventHandler.OnClick_CombatBtn();
    public void OnClick_Profile() => eventHandler.OnClick_ProfileBtn();
    public void OnClick_Option() => eventHandler.OnClick_OptionBtn();
    public void OnClick_Shop() => eventHandler.OnClick_ShopBtn();
    /// <summary>
    /// Passes a category, unlike OnClick_Shop, so that the shop call knows gems are wanted.
    /// </summary>
    public void OnClick_AddGem() => eventHandler.OnClick_ShopBtn(ShopDisplayCategory.Gem);
    /// <summary>
    /// Gold is requested through the Goods category; it has no call of its own.
    /// </summary>
    public void OnClick_AddGold() => eventHandler.OnClick_ShopBtn(ShopDisplayCategory.Goods);
    /// <summary>
    /// Entrance points don't go through the shop call, but through a separate one.
    /// </summary>
    public void OnClick_AddEntrancePoint() => eventHandler.OnClick_AddEntranceBtn();
    public void OnClick_Quest() => eventHandler.OnClick_QuestBtn();
    public void OnClick_Mail() => eventHandler.OnClick_MailBtn();
    public void OnClick_Chat() => eventHandler.OnClick_OpenChatWindow();
    public void OnClick_PvP() => eventHandler.OnClick_OpenPvPWindowBtn();
    public void OnClick_Dispatch() => eventHandler.OnClick_DispatchWindow();
    public void OnClick_OfflineMode() => eventHandler.OnClick_OfflineModeBtn();
    public void OnClick_OutbreakList() => eventHandler.OnClick_ShopOutbreakListBtn();
    public void OnClick_Guild() => eventHandler.OnClick_GuildBtn();
    public void OnClick_EventShop() => eventHandler.OnClick_EventShopBtn();
    public void OnClick_PeriodicDailyQuest() => eventHandler.OnClick_PeriodicDailyQuest();
    public void OnClick_Ranking() => eventHandler.OnClick_RankingInfoBtn();
    public void OnClick_AccountTitle() => eventHandler.OnClick_AccountTitleInfoBtn();
    public void OnClick_SeasonPass() => eventHandler.OnClick_OpenSeasonPassWindow();
    public void OnClick_GoldInfo() => ShowTooltip(goldText, RewardType.Gold);
    public void OnClick_GemInfo() => ShowTooltip(gemText, RewardType.Gem);
    public void OnClick_EntrancePointInfo() => ShowTooltip(entrancePointText, RewardType.EntrancePoint);

    /// <summary>
    /// Reuses the call for scene drops: it passes the position of the counter that was clicked and
    /// a reward with only its type set. The other fields of the reward keep their initial values,
    /// so the tooltip can't rely on an amount from here.
    /// </summary>
    private void ShowTooltip(Label counter, RewardType type) =>
        eventHandler.OnClick_SceneDropSlot(counter.Object.Position, new() { rewardType = type });
}
