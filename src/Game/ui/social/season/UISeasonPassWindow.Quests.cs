/*
 * Fills the quest page of the season pass. GetQuests pairs each quest row with the player's
 * record, and StateOf derives the state of a pair, which decides the order of the slots and
 * whether anything can be claimed. ShowQuests runs from Refresh while the quest tab is selected,
 * but CanClaimQuest is also read for the dot on the tab when the other page is open.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

public sealed partial class UISeasonPassWindow
{
    public SceneObject questGrid = null!;
    public Button receiveAllQuestBtn = null!;

    private readonly List<UIQuestSlot> questSlots = [];

    /// <summary>
    /// Evaluated again on each read, so it follows the data store without a cached value to update.
    /// </summary>
    private bool CanClaimQuest => GetQuests().Exists(quest => StateOf(quest) == QuestState.Completed);

    /// <summary>
    /// The quest id is 0 because the last argument asks for all rewards, whereas a single claim
    /// passes its id and false.
    /// </summary>
    public void OnClickQuestRewardAll() => eventHandler.OnClick_SeasonPassQuestReward(SeasonPassType.Season, 0, true);

    private void OnClickQuestReward(int questId) => eventHandler.OnClick_SeasonPassQuestReward(SeasonPassType.Season, questId, false);

    /// <summary>Returns the quests with the player's records. Leaves out new quests without a record, which start with the next season.</summary>
    private List<(ClientSeasonPassQuest Row, ServerSeasonPassQuest Record)> GetQuests() =>
    [
        .. dataStore.GetSeasonPassQuestData(SeasonPassType.Season)
            .Join(
                dataStore.GetSeasonPassQuest(SeasonPassType.Season), static row => row.Id, static record => record.id,
                static (row, record) => (row, record)),
    ];

    private static QuestState StateOf((ClientSeasonPassQuest Row, ServerSeasonPassQuest Record) quest) =>
        UIHelper.GetSeasonPassState(quest.Record, quest.Row);

    private void ShowQuests()
    {
        // Tests the player's records and not the result of GetQuests, which can also be empty when
        // no record matches a row.
        if (dataStore.GetSeasonPassQuest(SeasonPassType.Season).Count == 0)
        {
            // Close the window, and show the reward page when it opens again.
            selectedTabType = SeasonPassTabType.Reward;
            BackWindow();
            return;
        }

        // States with a higher priority come first, and the id settles ties so that the order
        // stays the same between refreshes.
        var quests = GetQuests().OrderByDescending(quest => StateOf(quest).GetSlotOrderPriority()).ThenBy(quest => quest.Row.Id).ToList();
        UIHelper.CreateSlot(nameof(UIQuestSlot), questSlots, questGrid, 1, quests.Count);
        UIHelper.ShowSlots(questSlots, quests, (slot, quest) =>
        {
            slot.onClickReward = OnClickQuestReward;
            slot.typeObj.IsActive = true;
            var name = UIHelper.GetQuestName(quest.Row, dataStore);
            slot.SetSlot(dataStore, eventHandler, quest.Row, quest.Record.progressCount, StateOf(quest), name, quest.Row.EQuestType);
        });
        receiveAllQuestBtn.SetEnable(CanClaimQuest);
    }
}
