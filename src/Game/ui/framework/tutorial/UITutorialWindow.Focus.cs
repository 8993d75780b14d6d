using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The hole in the darkness, through which the control of the step is seen and touched.</summary>
public sealed partial class UITutorialWindow
{
    public RectNode rectangleHole = null!;
    public CutOut rectangleHoleBg = null!;
    public RectNode circleHole = null!;
    public CutOut circleHoleBg = null!;

    /// <summary>Lies over the hole where a tap on it reaches the control, also where a tap anywhere else leads on without it.</summary>
    public Button rectHoleBtn = null!;

    /// <summary>A frame around the hole.</summary>
    public RectNode rectangleEffectRect = null!;
    public ScaleTween frameTween = null!;

    /// <summary>How far the frame grows beyond the hole, however large that is.</summary>
    private const float FramePulse = 18;

    /// <summary>All that steps may point at.</summary>
    [SetByCode]
    public List<UITutorialFocus> tutorialFocusList = [];

    private protected override IEnumerable<Graphic> Backdrops => [rectangleHoleBg, circleHoleBg];

    /// <summary>What a tap into the hole presses.</summary>
    private Control? pressed;
    private Vector3? forceFocusPos;

    /// <summary>The size of the window for which the hole has been placed.</summary>
    private Vector2 litScreen;

    public void AddTutorialFocusList(List<UITutorialFocus> list) => tutorialFocusList.AddRange(list.Except(tutorialFocusList).ToList());

    /// <summary>For the next step only: a place of the world in place of a control.</summary>
    public void SetForceFocusPosition(Vector3 position) => forceFocusPos = position;

    public void Step()
    {
        var screen = World.Service<Screen>().Size;
        if (screen == litScreen) return;
        litScreen = screen;
        StartRoutine(FollowControl());
    }

    /// <summary>In a window of another shape it lies elsewhere.</summary>
    private IEnumerator<Wait> FollowControl()
    {
        yield return Wait.EndOfFrame;
        if (currentTutorialData is not { } step) yield break;
        ShowFocus(step);
        ShowDragHint(step.EUIEvent);
    }

    /// <summary>Acts as if the control itself had been tapped.</summary>
    public void OnClick_HoleBtn()
    {
        Work(pressed is { IsInteractable: true } ? pressed : null);
        StartRoutine(PlayNextAfterFrame());
    }

    private void Work(Control? control)
    {
        hasLedAway = control != null;
        control?.Submit();
    }

    /// <summary>A lit area may hold several.</summary>
    private Control? LitControl(Vector2 pointer)
    {
        if (!rectangleHole.Object.IsActive || uiCamera.OrNone()?.ScreenToWorld(new(pointer, 0)) is not { } place
            || !rectangleHole.Contains(new(place.X, place.Y))) return null;
        blocker.IsActive = false;
        var below = World.Service<CanvasInput>().ObjectAt(pointer);
        blocker.IsActive = true;
        return below?.GetComponentInParents<Control>() is { IsUsable: true } control ? control : null;
    }

    private IEnumerator<Wait> PlayNextAfterFrame()
    {
        yield return Wait.EndOfFrame;
        PlayNext();
    }

    private void ShowFocus(ClientTutorial step)
    {
        var size = new Vector2(step.FocusRectSizeX, step.FocusRectSizeY);
        var targets = forceFocusPos == null && step.EFocusTargetType != TutorialFocusTargetType.None
            ? tutorialFocusList.FindAll(focus => focus.Exists() && IsMeant(focus, step.EFocusTargetType))
            : [];
        // Where a tap anywhere leads on, nothing else would let a touch through to the control.
        pressed = step.IsBtnClickEvent == 1 || step.ENextRequirement == TutorialNextRequirement.ClickBlocker
            ? targets.Select(focus => focus.GetComponent<Control>()).LastOrDefault(control => control != null)
            : null;
        var onBoard = PlaceOnBoard(step.EFocusTargetType);
        var hole = onBoard == null && targets.FindLast(focus => focus.isHoleFocus) is { } control
            ? BoxOf(control, size)
            : Box.Around(ToOwn(onBoard ?? forceFocusPos ?? Vector3.Zero), size);
        foreach (var more in targets.Where(focus => !focus.isHoleFocus)) hole = hole.With(BoxOf(more, size));
        hole = hole.Moved(new(step.FocusPositionX, step.FocusPositionY));
        if (step.EUIEvent == TutorialUIEvent.EquipItemCharacter) hole = hole.With(hole.Moved(WayToBag()));
        forceFocusPos = null;

        var isCircle = step.EFocusShapeType == TutorialFocusShapeType.Circle;
        ShowHole(circleHole, circleHoleBg, isCircle, hole);
        ShowHole(rectangleHole, rectangleHoleBg, !isCircle, hole);
        Lay(rectHoleBtn.Rect, hole);
        rectHoleBtn.Object.IsActive = step.IsBtnClickEvent == 1 || pressed != null;
        rectangleEffectRect.Object.IsActive = step.IsShowEffect == 1;
        frameTween.From = new(Vector2.One + new Vector2(FramePulse) / Vector2.Max(rectangleEffectRect.Size, Vector2.One), 1);
    }

    private static bool IsMeant(UITutorialFocus focus, TutorialFocusTargetType type) =>
        focus.focusTargetType == type || focus.extraFocusTargetTypes.Contains(type);

    /// <param name="size">Of what is no button.</param>
    private Box BoxOf(UITutorialFocus focus, Vector2 size)
    {
        if (focus.Object.Rect is not { } rect) return Box.Around(ToOwn(focus.Object.Position), size);
        var middle = ToOwn(new(Vector2.Transform((rect.Min + rect.Max) / 2, focus.Object.ToWorld), 0));
        var scale = new Vector2(focus.Object.LocalScale.X, focus.Object.LocalScale.Y);
        return Box.Around(middle, focus.GetComponent<Button>() == null ? size : rect.Size * scale);
    }

    private Vector2 ToOwn(Vector3 place) => Object.ToLocal(new(place.X, place.Y));

    private static void ShowHole(RectNode hole, CutOut darkness, bool isShown, Box box)
    {
        hole.Object.IsActive = darkness.Object.IsActive = isShown;
        Lay(hole, box);
    }

    private static void Lay(RectNode rect, Box box) => (rect.AnchoredPosition, rect.Size) = ((box.Min + box.Max) / 2, box.Max - box.Min);

    /// <summary>Counted from the middle of the window.</summary>
    private readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        public static Box Around(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

        public Box With(Box other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

        public Box Moved(Vector2 way) => new(Min + way, Max + way);
    }
}
