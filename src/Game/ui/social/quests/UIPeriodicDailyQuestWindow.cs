using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows an event that adds new quests every day for a week. The quests of past days stay available.</summary>
public sealed class UIPeriodicDailyQuestWindow : UILobbyWindowBase
{
    public const int DayCount = 7;

    public ToggleGroup tabGrid = null!;
    public Scroll scroll = null!;
    public SceneObject slotGrid = null!;
    public Button receiveAllBtn = null!;
    public Label periodicText = null!;

    /// <summary>The last day of the event that the player has reached.</summary>
    [SetByCode]
    public int passedDay = 1;

    private readonly List<UIQuestDayTab> tabs = [];
    private readonly List<UIQuestSlot> questSlots = [];
    private int day = 1;

    public override void ReloadData() => eventHandler.OnClick_PeriodicDailyQuest();

    public override void Refresh()
    {
        base.Refresh();
        if (tabs.Count == 0) CreateTabs();
        // Go back to the first day if a new event has started and the selected day isn't open yet.
        if (day > passedDay) day = 1;
        if (FindEvent() is not { } eventId)
        {
            BackWindow();
            return;
        }

        foreach (var tab in tabs) ShowTab(tab, eventId);
        ShowQuests(dataStore.GetPeriodicDailyQuestData(eventId, day));
        if (dataStore.GetEventData(eventId) is { } period) periodicText.Text = UIHelper.GetPeriodText(period);
    }

    public void OnClickRewardAll() => eventHandler.OnClick_RewardPeriodicDailyQuest(0, true, day);

    private void OnClickReward(int questId) => eventHandler.OnClick_RewardPeriodicDailyQuest(questId, false, day);

    private void OnValueChangeCategoryTab(int chosen, bool isOn)
    {
        if (!isOn) return;
        day = chosen;
        Refresh();
        scroll.VerticalPosition = 1;
    }

    /// <summary>Returns the id of the event that the player's quests belong to, or null if there is none.</summary>
    private int? FindEvent() => dataStore.GetPeriodicDailyQuest() is [var first, ..]
        ? dataStore.GetPeriodicDailyQuestData().Find(quest => quest.Id == first.id)?.EventId
        : null;

    private void CreateTabs()
    {
        for (var i = 1; i <= DayCount; i++)
        {
            if (UIHelper.CreateSlot(nameof(UIQuestDayTab), tabs, tabGrid.Object) is not { } tab) return;
            (tab.day, tab.onValueChanged, tab.toggle.Group) = (i, OnValueChangeCategoryTab, tabGrid);
            tab.nameText.Text = string.Format(GetText("DayCount"), i);
        }
    }

    private void ShowTab(UIQuestDayTab tab, int eventId)
    {
        var isOpen = tab.day <= passedDay;
        var quests = dataStore.GetPeriodicDailyQuestData(eventId, tab.day);
        tab.Object.IsActive = quests.Count > 0; // Short events have no quests for the later days.
        tab.SetOpen(isOpen);
        if (isOpen) tab.toggle.SetSilently(tab.day == day);
        tab.alarmImage.Enabled = isOpen && UIHelper.IsAnyQuestCompleted(quests, dataStore.GetPeriodicDailyQuest(), dataStore);
    }

    private void ShowQuests(List<ClientPeriodicDailyQuest> quests)
    {
        UIHelper.CreateSlot(nameof(UIQuestSlot), questSlots, slotGrid, 1, quests.Count);
        foreach (var slot in questSlots) slot.onClickReward = OnClickReward;
        UIHelper.UpdateQuestSlot(quests, dataStore.GetPeriodicDailyQuest(), dataStore, questSlots, eventHandler, out var canClaim);
        receiveAllBtn.SetEnable(canClaim);
    }
}
