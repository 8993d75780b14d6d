/*
 * Shows the titles of one category at a time, with their progress and rewards. Refresh builds the
 * tabs and the list, while a change of tab stores selectedCategory and redraws only the alarms and
 * slots. ShowTitle fills each slot, whose buttons send the title's id to the event handler.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the titles that the player can earn. One of them can be shown next to the player's name.</summary>
public sealed class UIAccountTitleWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public SceneObject slotGrid = null!;

    private readonly List<UIAccountTitleWindowTab> tabs = [];
    private readonly List<UIAccountTitleSlot> slots = [];
    /// <summary>
    /// Kept between refreshes, so that the player stays on the same tab.
    /// </summary>
    private AccountTitleCategory selectedCategory = AccountTitleCategory.Battle;

    public override void Refresh()
    {
        base.Refresh();
        var categories = Enum.GetValues<AccountTitleCategory>().Where(static category => category != AccountTitleCategory.None);
        UIHelper.CreateTabs(tabs, tabGrid, categories, OnValueChangeCategoryTab);
        UIHelper.ShowChosenTab(tabs, selectedCategory);
        RefreshTabs();
        RefreshSlots();
    }

    public void OnValueChangeCategoryTab(AccountTitleCategory category, bool enabled)
    {
        // Ignore the tab that is being switched off, or it could overwrite the new selection.
        if (!enabled) return;
        selectedCategory = category;
        RefreshSlots();
        RefreshTabs();
    }

    public void OnRewardBtn(int id) => eventHandler.OnClick_AccountTitleRewardBtn(id);

    public void OnSettingBtn(int id) => eventHandler.OnClick_AccountTitleSettingBtn(id);

    private void RefreshTabs()
    {
        foreach (var tab in tabs) tab.alarmImage.Enabled = dataStore.CheckAccountTitleAlarm(tab.tabType);
    }

    private void RefreshSlots()
    {
        // The sort is stable, so titles with the same event type keep the data store's order.
        var titles = dataStore.GetAccountTitleData(selectedCategory).OrderBy(title => title.EEventType).ToList();
        UIHelper.CreateSlot(nameof(UIAccountTitleSlot), slots, slotGrid, 1, titles.Count);
        UIHelper.ShowSlots(slots, titles, ShowTitle);
    }

    private void ShowTitle(UIAccountTitleSlot slot, ClientAccountTitle title)
    {
        var record = dataStore.GetAccountTitles().Find(one => one.id == title.Id);
        var progress = CodeHelper.GetQuestProgressCount(title, record);
        // A title without a record counts as not yet rewarded.
        var isRewarded = record is { rewarded: true };
        slot.id = title.Id;
        slot.nameText.Text = UIHelper.GetQuestName(title, dataStore);
        slot.titleNameText.Text = GetText(title.TitleNameKey);
        slot.progressText.Text = $"{CodeHelper.GetCommaDigit(progress)} / {CodeHelper.GetCommaDigit(title.GoalCount)}";
        // The cast keeps the fraction, so 3 of 4 fills the gauge to 0.75.
        slot.progressGauge.FillAmount = progress / (float)title.GoalCount;
        // The two buttons never show together. With a goal of 5, a progress of 4 shows neither, 5
        // shows the reward button, and once the reward is claimed only the setting button remains.
        slot.rewardBtn.Object.IsActive = progress >= title.GoalCount && !isRewarded;
        slot.settingBtn.Object.IsActive = isRewarded;
        (slot.onRewardBtn, slot.onSettingBtn) = (OnRewardBtn, OnSettingBtn);
        slot.SetSlot(UIHelper.GetUIRewardInfo(title.ERewardType, title.RewardId, title.RewardCount, dataStore), eventHandler);
    }
}
