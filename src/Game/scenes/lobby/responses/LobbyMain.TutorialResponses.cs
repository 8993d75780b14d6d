using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>The id of the first guide quest. The tutorial for guide quests is only shown while the reward of this quest is unclaimed.</summary>
    private const int GuideTutorialQuest = 1001;

    /// <summary>
    /// Starts the tutorial that is due after this event. If there are several, starts the last one in the table.
    /// </summary>
    public void SetTutorialEvent(TutorialStartEventType startEventType)
    {
        if (isRenewing) return;
        if (Data.GetTutorials(startEventType).FindLast(IsDue) is { } row) Server.StartTutorial(row.Id);
    }

    private bool IsDue(ClientTutorial row) =>
        row.Order == 1
        && (row.IsOnlyBaseWindow != 1 || windowController.IsOnlyOpenBaseWindow())
        && (row.PrerequisiteId == 0 || State.GetTutorialProgress(row.PrerequisiteId) != null)
        && State.GetTutorialProgress(row.Id) == null
        && dataStore.CheckContentsOpen(row.EContentsOpenType, out _);

    public void OnStartTutorial(StartTutorialResponse response)
    {
        windowController.GetWindowType<UITutorialWindow>()?.tutorialId = response.tutorialId;
        if (Data.GetTutorial(response.tutorialId, group: 1, order: 1) is not { } step) return;
        if (step.EHelpType != ContentsHelpType.None)
        {
            windowController.OpenWindowType<UIHelpWindow>(window => window.contentsHelpType = step.EHelpType);
            FinishTutorial(step.Id, step.Group, isSkip: false);
        }
        else if (IsNeeded(step.ETutorialType))
        {
            AnalyticsManager.Instance.LogTutorialProgress(response.tutorialId, step.Group);
            windowController.OpenWindowType<UITutorialWindow>();
            LoadCampCharacters();
        }
        else FinishTutorial(step.Id, step.Group, isSkip: false);
    }

    private static bool IsNeeded(TutorialType type) => type switch
    {
        TutorialType.GuideQuest => State.GetLastGuideQuest()?.id == GuideTutorialQuest,
        TutorialType.Dispatch => State.GetDispatchCharacters().Count == 0,
        _ => true,
    };
}
