using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public abstract partial class GameMain
{
    /// <summary>The id of the first tutorial that offers to skip all remaining tutorials.</summary>
    private const int FirstTutorialWithSkipAll = 102;

    public virtual void FinishTutorial(int tutorialId, int group, bool isSkip) => Server.SetTutorialProgress(tutorialId, group, isSkip);

    public void AddTutorialFocus(UIWindowBase window)
    {
        windowController.AddTutorialFocus(window);
        windowController.GetWindowType<UITutorialWindow>()?.RefreshFocus();
    }

    public void OnClick_TutorialSkipBtn(int tutorialId, int group) =>
        windowController.OpenOptionalConfirmWindow(Text(SkipQuestion(tutorialId)),
            () => FinishTutorial(tutorialId, group, isSkip: true), Text("Confirm"),
            null, Text("Cancel"),
            tutorialId >= FirstTutorialWithSkipAll ? () => Server.SkipAllTutorial(tutorialId) : null, Text("SkipAll"));

    private protected virtual string SkipQuestion(int tutorialId) => "SkipTutorialConfirmDesc";

    // Only battles override these methods, because only battles can be paused and have heroes to merge.
    public virtual void OnEnd_ChangeTimeScaleTutorial() { }

    public virtual void OnFocusUpgradableCharacters() { }

    public virtual void OnSetTutorialProgress(SetTutorialProgressResponse response)
    {
        State.SetTutorialProgress(response.tutorialProgress);
        // The response may belong to the previous tutorial, because a battle can start the next one before the response arrives.
        if (windowController.GetWindowType<UITutorialWindow>()?.tutorialId == response.tutorialProgress?.tutorialId) EndTutorial();
    }

    public virtual void OnSkipAllTutorial(SkipAllTutorialResponse response)
    {
        State.SetTutorialProgress(response.tutorialProgress);
        EndTutorial();
        Close<UIOptionalConfirmWindow>();
    }

    private void EndTutorial()
    {
        if (windowController.GetWindowType<UITutorialWindow>() is not { } tutorial) return;
        tutorial.ResetGroup();
        tutorial.FinishTutorial();
        Close<UITutorialWindow>();
    }
}
