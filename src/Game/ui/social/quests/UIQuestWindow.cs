/*
 * Shows one quest type at a time in a single list of slots that all types share. Refresh builds
 * the tabs, marks the selected one, fills the slots and then updates the dot on each tab, while a
 * tab change refills only the slots. RefreshSlots sends achievements to ShowAchievements and the
 * other types to ShowQuests, and CanClaim decides both the dots and the state of the receive-all
 * button.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the daily quests, the weekly quests and the achievements.</summary>
public sealed partial class UIQuestWindow : UILobbyWindowBase
{
    private static readonly QuestType[] kinds = [QuestType.Daily, QuestType.Weekly, QuestType.Achievement];

    public ToggleGroup tabGrid = null!;
    public Scroll scroll = null!;
    public SceneObject slotGrid = null!;
    public Button receiveAllBtn = null!;

    private readonly List<UIQuestWindowTab> tabs = [];
    private readonly List<UIQuestSlot> questSlots = [];
    private QuestType selectedQuestType = QuestType.Daily;

    public override void ReloadData() => eventHandler.OnClick_QuestBtn();

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, kinds, OnValueChangeCategoryTab);
        UIHelper.ShowChosenTab(tabs, selectedQuestType);
        RefreshSlots();
        foreach (var tab in tabs) tab.alarmImage.Enabled = CanClaim(tab.tabType);
    }

    public void OnClick_ReceiveAllBtn() => eventHandler.OnClick_ReceiveAllQuestBtn(selectedQuestType);

    private void OnValueChangeCategoryTab(QuestType questType, bool isOn)
    {
        // Ignores the call for a tab that is switched off, which would otherwise make its type the
        // selected one.
        if (!isOn) return;
        selectedQuestType = questType;
        RefreshSlots();
        scroll.VerticalPosition = 1;
    }

    private void OnClickReward(int questId)
    {
        // The slots report only an id, so the selected type decides which handler the id belongs
        // to.
        if (selectedQuestType == QuestType.Achievement) eventHandler.OnClick_AchievementReward(questId);
        else eventHandler.OnClick_QuestReward(questId);
    }

    private void RefreshSlots()
    {
        if (selectedQuestType == QuestType.Achievement) ShowAchievements();
        else ShowQuests();
        receiveAllBtn.SetEnable(CanClaim(selectedQuestType));
    }

    private void ShowQuests()
    {
        var quests = dataStore.GetQuestData().FindAll(quest => quest.EQuestType == selectedQuestType);
        CreateSlots(quests.Count);
        // The claim result is discarded because RefreshSlots gets it from CanClaim for all types.
        UIHelper.UpdateQuestSlot(quests, dataStore.GetServerQuests(), dataStore, questSlots, eventHandler, out _);
    }

    /// <summary>
    /// Takes the type as a parameter because Refresh also asks about tabs that aren't selected. For
    /// achievements, it looks at the current step of each saved record.
    /// </summary>
    private bool CanClaim(QuestType type) => type == QuestType.Achievement
        ? dataStore.GetAchievements().Exists(record => GetAchievementProgress(record).state == QuestState.Completed)
        : UIHelper.IsAnyQuestCompleted(dataStore.GetQuestData().FindAll(quest => quest.EQuestType == type), dataStore.GetServerQuests(), dataStore);

    private void CreateSlots(int count)
    {
        UIHelper.CreateSlot(nameof(UIQuestSlot), questSlots, slotGrid, 1, count);
        // Runs after CreateSlot so that newly added slots get the callback too.
        foreach (var slot in questSlots) slot.onClickReward = OnClickReward;
    }
}
