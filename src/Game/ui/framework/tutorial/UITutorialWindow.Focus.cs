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

    /// <summary>Lies over the hole where a tap on it counts for the step.</summary>
    public Button rectHoleBtn = null!;

    /// <summary>A frame around the hole.</summary>
    public RectNode rectangleEffectRect = null!;

    /// <summary>All that steps may point at.</summary>
    [SetByCode]
    public List<UITutorialFocus> tutorialFocusList = [];

    private readonly List<UITutorialFocus> focusTargets = [];
    private ClickEvent? btnClick;
    private Toggle? focusToggle;
    private Vector3? forceFocusPos;

    public void AddTutorialFocusList(List<UITutorialFocus> list) => tutorialFocusList.AddRange(list.Except(tutorialFocusList).ToList());

    /// <summary>For the next step only: a place of the world in place of a control.</summary>
    public void SetForceFocusPosition(Vector3 position) => forceFocusPos = position;

    /// <summary>Acts as if the control itself had been tapped.</summary>
    public void OnClick_HoleBtn()
    {
        btnClick?.Invoke();
        focusToggle?.Submit();
        StartRoutine(PlayNextAfterFrame());
    }

    private IEnumerator<Wait> PlayNextAfterFrame()
    {
        yield return Wait.EndOfFrame;
        PlayNext();
    }

    private void ShowFocus(ClientTutorial step)
    {
        focusTargets.Clear();
        (btnClick, focusToggle) = (null, null);
        var place = forceFocusPos ?? Vector3.Zero;
        var size = new Vector2(step.FocusRectSizeX, step.FocusRectSizeY);
        if (forceFocusPos == null && step.EFocusTargetType != TutorialFocusTargetType.None) FindTargets(step, ref place, ref size);
        place = PlaceOnBoard(step.EFocusTargetType) ?? place;
        forceFocusPos = null;

        var isCircle = step.EFocusShapeType == TutorialFocusShapeType.Circle;
        ShowHole(circleHole, circleHoleBg, isCircle, place, step, size);
        ShowHole(rectangleHole, rectangleHoleBg, !isCircle, place, step, size);
        rectangleEffectRect.Object.IsActive = step.IsShowEffect == 1;
        rectHoleBtn.Object.IsActive = step.IsBtnClickEvent == 1;
        rectHoleBtn.Rect.AnchoredPosition = rectangleHole.AnchoredPosition;
        rectHoleBtn.Rect.Size = size;
    }

    private void FindTargets(ClientTutorial step, ref Vector3 place, ref Vector2 size)
    {
        focusTargets.AddRange(tutorialFocusList.Where(focus => focus.Exists()
            && (focus.focusTargetType == step.EFocusTargetType || focus.extraFocusTargetTypes.Contains(step.EFocusTargetType))));
        foreach (var target in focusTargets)
        {
            var button = target.GetComponent<Button>();
            if (step.IsBtnClickEvent == 1)
            {
                btnClick = button?.OnClick ?? btnClick;
                focusToggle = target.GetComponent<Toggle>() ?? focusToggle;
            }

            if (target.isHoleFocus) place = MiddleOf(target.Object);
            else Raise(target.Object);
            if (button != null) size = button.Rect.Size * new Vector2(target.Object.LocalScale.X, target.Object.LocalScale.Y);
        }
    }

    private static Vector3 MiddleOf(SceneObject target)
    {
        if (target.Rect is not { } rect) return target.Position;
        var middle = Vector2.Transform((rect.Min + rect.Max) / 2, target.ToWorld);
        return new(middle, target.Position.Z);
    }

    /// <summary>What the hole does not show is drawn in front of the darkness. Figures of the world know only their own layer.</summary>
    private static void Raise(SceneObject target)
    {
        CodeHelper.ChangeLayersRecursively(target, "OverUI");
        CodeHelper.ChangeLayersRecursively<SkeletonRenderer>(target, "UI");
    }

    private void ResetFocusTarget()
    {
        foreach (var target in focusTargets)
            if (target.Exists() && !target.isHoleFocus) CodeHelper.ChangeLayersRecursively(target.Object, "UI");
    }

    private void ShowHole(RectNode hole, CutOut darkness, bool isShown, Vector3 place, ClientTutorial step, Vector2 size)
    {
        hole.Object.IsActive = darkness.Object.IsActive = isShown;
        hole.Object.Position = hole.Object.Position with { X = place.X, Y = place.Y };
        hole.AnchoredPosition += new Vector2(step.FocusPositionX, step.FocusPositionY);
        hole.Size = size;
    }
}
