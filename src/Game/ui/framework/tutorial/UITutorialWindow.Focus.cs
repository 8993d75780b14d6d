using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Places the hole in the dark backdrop, through which the player sees the control that the current step explains.</summary>
public sealed partial class UITutorialWindow
{
    public RectNode rectangleHole = null!;
    public CutOut rectangleHoleBg = null!;
    public RectNode circleHole = null!;
    public CutOut circleHoleBg = null!;

    /// <summary>The invisible button over the hole in the dark backdrop. It passes each click on to the control below.</summary>
    public Button rectHoleBtn = null!;

    /// <summary>The frame around the hole in the dark backdrop.</summary>
    public RectNode rectangleEffectRect = null!;
    public ScaleTween frameTween = null!;

    /// <summary>The distance from the edge of the hole to the outer edge of the frame, in canvas units.</summary>
    private const float FrameWidth = 8;

    /// <summary>The amount by which the frame grows when it pulses, in canvas units.</summary>
    private const float FramePulse = 18;

    /// <summary>All controls that tutorial steps can point at.</summary>
    [SetByCode]
    public List<UITutorialFocus> tutorialFocusList = [];

    private protected override IEnumerable<Graphic> Backdrops => [rectangleHoleBg, circleHoleBg];

    /// <summary>Tutorials darken the screen less than other windows, because they explain what is behind them.</summary>
    private protected override float Depth => 0.5f;

    /// <summary>The control that <see cref="rectHoleBtn"/> clicks, or null if the current step has none.</summary>
    private Control? pressed;
    private Vector3? forceFocusPos;

    /// <summary>The window size when the hole in the dark backdrop was last placed.</summary>
    private Vector2 litScreen;

    public void AddTutorialFocusList(List<UITutorialFocus> list) => tutorialFocusList.AddRange(list.Except(tutorialFocusList).ToList());

    /// <summary>
    /// Makes the next step point at a world position instead of a control. If the current step is shown again first, applies to that step instead.
    /// </summary>
    public void SetForceFocusPosition(Vector3 position) => forceFocusPos = position;

    public void Step()
    {
        var screen = World.Service<Screen>().Size;
        if (screen == litScreen) return;
        litScreen = screen;
        StartRoutine(FollowControl());
    }

    /// <summary>Places the hole in the dark backdrop again after the window's size has changed, because the control below may have moved.</summary>
    private IEnumerator<Wait> FollowControl()
    {
        yield return Wait.EndOfFrame;
        if (currentTutorialData is not { } step) yield break;
        ShowFocus(step);
        ShowDragHint(step.EUIEvent);
    }

    /// <summary>Clicks the control that is visible through the hole in the dark backdrop, and starts the next step.</summary>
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

    /// <summary>Returns the control under the pointer if the pointer is inside the hole in the dark backdrop, otherwise null.</summary>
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
        // Remember the highlighted control, because `rectHoleBtn` covers it and must click it for the player.
        pressed = step.IsBtnClickEvent == 1 || step.ENextRequirement == TutorialNextRequirement.ClickBlocker
            ? targets.Select(focus => focus.GetComponent<Control>()).LastOrDefault(control => control != null)
            : null;
        var onBoard = PlaceOnBoard(step.EFocusTargetType);
        var hole = onBoard == null && targets.FindLast(focus => focus.isHoleFocus) is { } control
            ? BoxOf(control, size)
            : Box.Around(onBoard ?? ToOwn(forceFocusPos ?? Vector3.Zero), size);
        foreach (var more in targets.Where(focus => !focus.isHoleFocus)) hole = hole.With(BoxOf(more, size));
        hole = hole.Moved(new(step.FocusPositionX, step.FocusPositionY));
        if (step.EUIEvent == TutorialUIEvent.EquipItemCharacter) hole = AddBag(step, hole);
        // The bench and the item slots can reach the edge of the screen. Leave room there for the frame.
        if (step.EUIEvent != TutorialUIEvent.None) hole = hole.Within(Box.Around(Vector2.Zero, Rect.Size - new Vector2(2 * FrameWidth)));
        forceFocusPos = null;

        var isCircle = step.EFocusShapeType == TutorialFocusShapeType.Circle;
        ShowHole(circleHole, circleHoleBg, isCircle, hole);
        ShowHole(rectangleHole, rectangleHoleBg, !isCircle, hole);
        Lay(rectHoleBtn.Rect, hole);
        if (step.IsFocusPlayer == 1) PlaceText(step, hole);
        PlaceAide(hole);
        rectHoleBtn.Object.IsActive = step.IsBtnClickEvent == 1 || pressed != null;
        rectangleEffectRect.Object.IsActive = step.IsShowEffect == 1;
        frameTween.From = new(Vector2.One + new Vector2(FramePulse) / Vector2.Max(rectangleEffectRect.Size, Vector2.One), 1);
    }

    /// <summary>Moves the text to the other half of the screen if it would cover the highlighted unit, which can be anywhere on the board.</summary>
    private void PlaceText(ClientTutorial step, Box hole)
    {
        var rect = dialog.Rect!;
        var isCovered = Box.Around(new(step.DialogPosX, step.DialogPosY), rect.Size).Meets(hole);
        rect.AnchoredPosition = new(step.DialogPosX, isCovered ? -step.DialogPosY : step.DialogPosY);
    }

    private static bool IsMeant(UITutorialFocus focus, TutorialFocusTargetType type) =>
        focus.focusTargetType == type || focus.extraFocusTargetTypes.Contains(type);

    /// <param name="size">The size to use for targets that aren't buttons.</param>
    private Box BoxOf(UITutorialFocus focus, Vector2 size)
    {
        if (focus.Object.Rect is not { } rect) return Box.Around(ToOwn(focus.Object.Position), size);
        var scale = new Vector2(focus.Object.LocalScale.X, focus.Object.LocalScale.Y);
        return Box.Around(MiddleOf(rect), focus.GetComponent<Button>() == null ? size : rect.Size * scale);
    }

    private Vector2 MiddleOf(RectNode rect) => ToOwn(new(Vector2.Transform((rect.Min + rect.Max) / 2, rect.Object.ToWorld), 0));

    private Vector2 ToOwn(Vector3 place) => Object.ToLocal(new(place.X, place.Y));

    private static void ShowHole(RectNode hole, CutOut darkness, bool isShown, Box box)
    {
        hole.Object.IsActive = darkness.Object.IsActive = isShown;
        Lay(hole, box);
    }

    private static void Lay(RectNode rect, Box box) => (rect.AnchoredPosition, rect.Size) = ((box.Min + box.Max) / 2, box.Max - box.Min);

    /// <summary>A rectangle relative to the centre of the window.</summary>
    private readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        public static Box Around(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

        public Box With(Box other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

        /// <summary>Returns the part of this box that is inside the other box.</summary>
        public Box Within(Box other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

        public Box Moved(Vector2 way) => new(Min + way, Max + way);

        public bool Meets(Box other) => Vector2.Max(Min, other.Min) is var min && Vector2.Min(Max, other.Max) is var max && min.X < max.X && min.Y < max.Y;

        public bool Holds(Box other) => With(other) == this;
    }
}
