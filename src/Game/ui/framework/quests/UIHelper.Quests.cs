using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <param name="quests">All quests of one type, because the goal of some quests is to complete the other quests.</param>
    /// <param name="serverQuest">The player's record of the quest, or null if the quest hasn't started.</param>
    public static QuestProgressInfo GetQuestProgress<T>(
        List<T> quests, List<ServerQuestData> serverQuests, ServerQuestBase? serverQuest, IUICommonDataStore dataStore) where T : ClientQuestData
    {
        if (serverQuest == null || quests.Find(one => one.Id == serverQuest.id) is not { } quest) return new();
        var progress = QuestFacts.AsksForOthers(quest)
            ? QuestFacts.CountDone(quest, quests, serverQuests)
            : CodeHelper.GetQuestProgressCount(quest, serverQuest);
        return new() { progressCount = progress, goalCount = quest.GoalCount, state = StateOf(serverQuest, progress, quest) };
    }

    public static QuestState GetSeasonPassState(ServerQuestBase serverQuest, ClientQuestBase quest) =>
        StateOf(serverQuest, serverQuest.progressCount, quest);

    /// <summary>Sorts the quests and shows as many as there are slots. Quests with claimable rewards come first.</summary>
    /// <param name="isReceiveQuest">Whether the reward of a shown quest can be claimed.</param>
    public static void UpdateQuestSlot<T>(List<T> quests, List<ServerQuestData> serverQuests, IUICommonDataStore dataStore,
        List<UIQuestSlot> slots, IUILobbyEventHandler eventHandler, out bool isReceiveQuest) where T : ClientQuestData
    {
        var progress = quests.ToDictionary(quest => quest,
            quest => GetQuestProgress(quests, serverQuests, serverQuests.Find(one => one.id == quest.Id), dataStore));
        quests.Sort((one, other) => (-progress[one].state.GetSlotOrderPriority(), one.Id).CompareTo(
            (-progress[other].state.GetSlotOrderPriority(), other.Id)));
        ShowSlots(slots, quests, (slot, quest) => slot.SetSlot(
            dataStore, eventHandler, quest, progress[quest].progressCount, progress[quest].state, GetQuestName(quest, dataStore), quest.EQuestType));
        isReceiveQuest = quests.Take(slots.Count).Any(quest => progress[quest].state == QuestState.Completed);
    }

    /// <param name="quests">All quests of one type, because the goal of some quests is to complete the other quests.</param>
    public static bool IsAnyQuestCompleted<T>(List<T> quests, List<ServerQuestData> serverQuests, IUICommonDataStore dataStore)
        where T : ClientQuestData => serverQuests.Exists(
        record => GetQuestProgress(quests, serverQuests, record, dataStore).state == QuestState.Completed);

    private static QuestState StateOf(ServerQuestBase serverQuest, int progress, ClientQuestBase quest) =>
        serverQuest.IsRewarded ? QuestState.Rewarded
        : progress < quest.GoalCount ? QuestState.InProgress
        : QuestState.Completed;
}
