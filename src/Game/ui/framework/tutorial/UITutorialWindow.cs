using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Leads the player through a tutorial. Each step darkens the screen, except for the part that the step explains.</summary>
/// <remarks>A tutorial consists of groups of steps. The window closes after each group, unless the next group can start at once.</remarks>
public sealed partial class UITutorialWindow : UICommonWindowBase, IStep, IPointerClick
{
    public SceneObject dialog = null!;
    public TypewriterTextEffect typewriterEffect = null!;

    /// <summary>The area that catches all touches, for example in steps that end when the player taps anywhere.</summary>
    public SceneObject blocker = null!;
    public Button skipBtn = null!;

    /// <summary>The id of the current tutorial, or 0 for none.</summary>
    [SetByCode]
    public int tutorialId;

    private int group = 1;
    private int order = 1;
    private int playedOrder = 1;
    private ClientTutorial? currentTutorialData;

    /// <summary>Whether the tap that ended the last step has also clicked a control, which may open a window.</summary>
    private bool hasLedAway;

    public override WindowLayer Layer => WindowLayer.Tutorial;

    public override void OpenWindow()
    {
        (playedOrder, order) = (0, 1);
        base.OpenWindow();
    }

    /// <summary>Shows the current step, unless it is already shown. Also called when a popup above the tutorial closes.</summary>
    public override void Refresh()
    {
        if (playedOrder != order) RefreshFocus();
    }

    /// <summary>Starts the next step. Called when the player has completed the current step.</summary>
    public void PlayNext()
    {
        if (!IsOpened) return;
        order++;
        Refresh();
    }

    public void ResetGroup() => group = 1;

    public void FinishTutorial() => (currentTutorialData, tutorialId) = (null, 0);

    public bool IsTutorialProgress(TutorialStartEventType startEventType) => currentTutorialData?.EStartEventType == startEventType;

    public bool IsPointingAtUnit => currentTutorialData is { IsFocusPlayer: 1 };

    public TutorialNextRequirement GetCurrentRequirement() => currentTutorialData?.ENextRequirement ?? TutorialNextRequirement.None;

    /// <summary>Shows the current step again, because a window may have created new controls. Can be called even if no tutorial is running.</summary>
    public void RefreshFocus()
    {
        if (!IsOpened) return;
        currentTutorialData = commonDataStore.GetTutorialData(tutorialId, group, order);
        if (currentTutorialData == null) EndGroup();
        else ShowStep(currentTutorialData);
    }

    /// <summary>
    /// Called when the player taps the blocker. Starts the next step if the current step ends with a tap anywhere. If the text is still being
    /// typed, the tap only completes the text.
    /// </summary>
    public void OnClick_Blocker()
    {
        if (GetCurrentRequirement() != TutorialNextRequirement.ClickBlocker || typewriterEffect.Complete()) return;
        // If the player has tapped the highlighted control, click it, because the blocker has caught the tap.
        Work(LitControl(World.Service<Input>().Pointer));
        PlayNext();
    }

    /// <summary>Called when the player taps outside the highlighted control. Shows the whole text at once instead of letter by letter.</summary>
    public void OnPointerClick(PointerEvent pointer) => typewriterEffect.Complete();

    public void OnClick_FocusTarget() => PlayNext();

    /// <summary>Does nothing, because closing the window during a tutorial could leave the game paused.</summary>
    public override void OnBackKey() { }

    public void OnClick_SkipBtn() => iUICommonEventHandler?.OnClick_TutorialSkipBtn(tutorialId, group);

    private void ShowStep(ClientTutorial step)
    {
        (playedOrder, litScreen) = (order, World.Service<Screen>().Size);
        dialog.IsActive = step.ShowDialog == 1;
        dialogAide.Object.IsActive = aideNameText.Object.IsActive = step.ShowAide == 1;
        dialog.Rect!.AnchoredPosition = new(step.DialogPosX, step.DialogPosY);
        if (dialog.IsActive) typewriterEffect.StartTyping(TextManagerExtension.GetText(step.DialogKey));
        blocker.IsActive = step.ENextRequirement == TutorialNextRequirement.ClickBlocker;
        skipBtn.Object.IsActive = step.CanSkip == 1;
        ShowFocus(step);
        ShowDragHint(step.EUIEvent);
    }

    private void EndGroup()
    {
        if (tutorialId != 0 && commonDataStore.GetTutorialData(tutorialId, group + 1, 1) is { } next)
        {
            if (commonDataStore.GetTutorialData(tutorialId, group, playedOrder) is { ChangeScaleZero: 1 })
                iUICommonEventHandler?.OnEnd_ChangeTimeScaleTutorial();
            (order, group) = (1, group + 1);
            // Keep the window open to avoid flickering.
            if (IsDueAtOnce(next))
            {
                RefreshFocus();
                return;
            }
        }
        else if (tutorialId != 0)
        {
            iUICommonEventHandler?.FinishTutorial(tutorialId, group, isSkip: false);
        }

        if (IsOpened) BackWindow();
    }

    /// <summary>Whether the next group of steps can start at once: if it starts in the lobby, and the last tap hasn't clicked a control.</summary>
    private bool IsDueAtOnce(ClientTutorial next) => next.EStartEventType == TutorialStartEventType.EnterLobby && !hasLedAway;
}
