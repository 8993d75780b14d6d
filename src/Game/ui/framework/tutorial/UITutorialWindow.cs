using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>
/// Leads through a tutorial: the screen is dark but for one control, a text says what to do, and the next step comes when it is
/// done. A tutorial has groups of steps; each opening plays one group.
/// </summary>
public sealed partial class UITutorialWindow : UICommonWindowBase, IStep, IPointerClick
{
    public SceneObject dialog = null!;
    public Image dialogAide = null!;
    public TypewriterTextEffect typewriterEffect = null!;

    /// <summary>Catches all touches while a tap anywhere leads on.</summary>
    public SceneObject blocker = null!;
    public Button skipBtn = null!;

    /// <summary>The one that is played; 0 for none.</summary>
    [SetByCode]
    public int tutorialId;

    private int group = 1;
    private int order = 1;
    private int playedOrder = 1;
    private ClientTutorial? currentTutorialData;

    /// <summary>The touch that ended the last step has worked a control, which may open a window.</summary>
    private bool hasLedAway;

    public override WindowLayer Layer => WindowLayer.Lesson;

    public override void OpenWindow()
    {
        (playedOrder, order) = (0, 1);
        base.OpenWindow();
    }

    /// <summary>A popup that closes above it does not begin the step again.</summary>
    public override void Refresh()
    {
        if (playedOrder != order) RefreshFocus();
    }

    /// <summary>What the step asks for has been done.</summary>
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

    /// <summary>Shows the step anew. Windows make controls at any time,
    /// also while nothing is played or its end is on the way to the server.</summary>
    public void RefreshFocus()
    {
        if (!IsOpened) return;
        currentTutorialData = commonDataStore.GetTutorialData(tutorialId, group, order);
        if (currentTutorialData == null) EndGroup();
        else ShowStep(currentTutorialData);
    }

    /// <summary>The first touch shows the whole text, the next one goes on.</summary>
    public void OnClick_Blocker()
    {
        if (GetCurrentRequirement() != TutorialNextRequirement.ClickBlocker || typewriterEffect.Complete()) return;
        Work(LitControl(World.Service<Input>().Pointer));
        PlayNext();
    }

    /// <summary>Into the darkness, while the step waits for something else: whoever is impatient reads the whole text at once.</summary>
    public void OnPointerClick(PointerEvent pointer) => typewriterEffect.Complete();

    public void OnClick_FocusTarget() => PlayNext();

    /// <summary>A lesson is learned or skipped. It may have stopped the time.</summary>
    public override void OnBackKey() { }

    public void OnClick_SkipBtn() => iUICommonEventHandler?.OnClick_TutorialSkipBtn(tutorialId, group);

    private void ShowStep(ClientTutorial step)
    {
        (playedOrder, litScreen) = (order, World.Service<Screen>().Size);
        dialog.IsActive = step.ShowDialog == 1;
        dialogAide.Object.IsActive = step.ShowAide == 1;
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

    /// <summary>Being at home lasts, other events pass: the light would only flicker between two groups.</summary>
    private bool IsDueAtOnce(ClientTutorial next) => next.EStartEventType == TutorialStartEventType.EnterLobby && !hasLedAway;
}
