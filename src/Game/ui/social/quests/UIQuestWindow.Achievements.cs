using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the achievements. Each achievement has several steps, and its slot shows the current step.</summary>
public sealed partial class UIQuestWindow
{
    private void ShowAchievements()
    {
        var rows = from first in dataStore.GetAchievementData()
                   where first.Step == 1
                   let record = dataStore.GetAchievements().Find(one => one.id == first.Id) ?? new() { id = first.Id }
                   let progress = GetAchievementProgress(record)
                   orderby progress.state.GetSlotOrderPriority() descending, first.Id
                   select (first, progress);
        var shown = rows.ToList();
        CreateSlots(shown.Count);
        UIHelper.ShowSlots(questSlots, shown, (slot, row) => ShowAchievement(slot, row.first, row.progress));
    }

    private void ShowAchievement(UIQuestSlot slot, ClientAchievement first, QuestProgressInfo progress)
    {
        var name = AddNote(UIHelper.GetQuestName(first, dataStore), $"{progress.progressStep}");
        var step = FindStep(first.Id, progress.progressStep)!;
        slot.SetSlot(dataStore, eventHandler, step, progress.progressCount, progress.state, name, QuestType.Achievement);
        slot.ShowProgress(Math.Min(progress.progressCount, progress.goalCount), progress.goalCount);
        if (progress.state == QuestState.Rewarded) slot.progressText.Text = GetText("Completed");
    }

    /// <summary>Returns the progress of the current step.</summary>
    private QuestProgressInfo GetAchievementProgress(ServerAchievement record)
    {
        var (claimed, next) = (FindStep(record.id, record.rewardStep), FindStep(record.id, record.rewardStep + 1));
        // Return an empty result if the achievement has been removed from the tables since the record was saved.
        if ((next ?? claimed) is not { } shown || FindStep(record.id, 1) is not { } first) return new();
        var (count, goal) = (CodeHelper.GetQuestProgressCount(first, record), shown.GoalCount);
        // For actions such as duels, show the progress since the previous step. For values such as the player's level, show the total.
        if (claimed != null && !first.EEventType.IsReachProgressType())
            (count, goal) = next == null ? (goal, goal) : (count - claimed.GoalCount, goal - claimed.GoalCount);
        return new()
        {
            progressCount = count,
            goalCount = goal,
            progressStep = shown.Step,
            state = next == null ? QuestState.Rewarded : count < goal ? QuestState.InProgress : QuestState.Completed,
        };
    }

    private ClientAchievement? FindStep(int id, int step) => dataStore.GetAchievementData().Find(row => row.Id == id && row.Step == step);
}
