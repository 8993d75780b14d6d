using System.Numerics;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Darkens the screen but for the control that a step of a tutorial is about, and waits until the player has used it.</summary>
public sealed partial class UITutorialWindow : UICommonWindowBase
{
    public int tutorialId;
    public List<UITutorialFocus> tutorialFocusList = [];

    public void AddTutorialFocusList(List<UITutorialFocus> list) => throw new NotImplementedException();
    public void SetForceFocusPosition(Vector3 position) => throw new NotImplementedException();
    public void SetWaitingSlotPos(Vector3 position) => throw new NotImplementedException();
    public void SetGroundSlotPos(Vector3 position) => throw new NotImplementedException();
    public void SetFirstDragGroundSlotPos(Vector3 position) => throw new NotImplementedException();
    public void RefreshFocus() => throw new NotImplementedException();
    public void PlayNext() => throw new NotImplementedException();
    public void ResetGroup() => throw new NotImplementedException();
    public void FinishTutorial() => throw new NotImplementedException();
    public bool IsTutorialProgress(TutorialStartEventType startEventType) => throw new NotImplementedException();
    public TutorialNextRequirement GetCurrentRequirement() => throw new NotImplementedException();
}
