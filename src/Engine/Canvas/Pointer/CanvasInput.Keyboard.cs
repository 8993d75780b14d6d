using System.Numerics;

namespace Engine.UI;

public sealed partial class CanvasInput
{
    /// <summary>The content key of the template for the frame around the control that has the keyboard focus.</summary>
    private static readonly string FrameKey = Templates.KeyOf("Focus");

    private SceneObject? selected, frame;
    private bool usesKeys;

    /// <summary>The text field that had the keyboard focus when a button was pressed, or null.</summary>
    private TextField? interrupted;

    /// <summary>The drop-down whose list is open, or null. Only one can be open, because an open list blocks all other controls.</summary>
    internal DropDown? OpenDropDown { get; set; }

    /// <summary>The selected object, or null. It has the keyboard focus unless a window covers it.</summary>
    public SceneObject? Selected => selected.OrNone();

    public void Select(SceneObject? target)
    {
        frame.OrNone()?.Destroy();
        frame = usesKeys && target != null ? world.Service<Templates>().Create(FrameKey, target) : null;
        if (target == Selected) return;
        var before = Selected?.GetComponent<ISelectable>();
        selected = target;
        before?.OnDeselected();
        target?.GetComponent<ISelectable>()?.OnSelected();
    }

    /// <summary>
    /// Selects the pressed object. If the player presses a button while editing a text field, remembers the field to restore its focus
    /// after the click.
    /// </summary>
    private void SelectPressed(SceneObject? target)
    {
        interrupted = target?.GetComponent<Button>() != null ? Selected?.GetComponent<TextField>() : null;
        Select(target);
    }

    private void GoOnWriting(SceneObject? released)
    {
        if (interrupted is { IsRunning: true, CanSelect: true } field && (Selected == null || Selected == released)) Select(field.Object);
        interrupted = null;
    }

    private void RunKeys()
    {
        foreach (var stroke in input.Strokes)
        {
            if (stroke.Key == Key.Escape && OpenDropDown is { IsOpen: true } dropDown)
            {
                dropDown.Close();
                input.Take(Key.Escape);
                continue;
            }

            if (IsResting && stroke.Key is Key.Escape or Key.Enter)
            {
                input.Take(stroke.Key);
                continue;
            }

            if (IsSelectedInFront && Selected!.GetComponent<ISelectable>()?.OnStroke(stroke) == true) continue;
            if (stroke.Key == Key.Tab) SelectNext(stroke.Shift ? -1 : 1);
            else if (stroke.Key == Key.Enter && input.WentDown(Key.Enter)) PressDefault();
        }
    }

    /// <summary>
    /// Whether Enter or Space may press the selected control. False after a click, because an accidental second press may cost something.
    /// </summary>
    internal bool CanPressByKey(SceneObject control) => usesKeys && !IsResting && IsAround(control, TopOver(control));

    /// <summary>Whether the selected control has the keyboard focus. A control loses focus when a window opens in front of it.</summary>
    private bool IsSelectedInFront => Selected is { IsShown: true } node && TopOver(node) is var top && (top == null || WindowOf(top) == WindowOf(node));

    /// <summary>Returns the object that a press on the centre of <paramref name="node"/> would reach.</summary>
    private SceneObject? TopOver(SceneObject node)
    {
        if (node.Rect is not { } rect || node.GetComponentInParents<Canvas>()?.Camera is not { } camera) return node;
        var middle = camera.WorldToScreen(new(Vector2.Transform((rect.Min + rect.Max) / 2, node.ToWorld), 0));
        return ObjectAt(new(middle.X, middle.Y));
    }

    private void PressDefault()
    {
        if (IsResting || ObjectAt(world.Service<Screen>().Size / 2) is not { } front) return;
        var button = WindowOf(front).GetComponentsInChildren<Button>()
            .Find(button => button.IsDefault && button.IsUsable && IsAround(button.Object, TopOver(button.Object)));
        if (button == null || IsUnseen(button)) return;
        // Deselect the selected control, because it may be below this window and would react if the player pressed Enter one time too many.
        if (Selected?.GetComponent<Control>() != null) Select(null);
        button.Submit();
    }

    /// <summary>Selects the next or previous control of the front window, in the order of the object tree.</summary>
    private void SelectNext(int step)
    {
        if ((IsSelectedInFront ? Selected : ObjectAt(world.Service<Screen>().Size / 2)) is not { } from) return;
        var controls = WindowOf(from).GetComponentsInChildren<ISelectable>();
        controls.RemoveAll(control => !control.CanSelect);
        if (controls.Count == 0) return;
        var at = controls.FindIndex(control => ((Component)control).Object == from);
        if (at < 0 && step < 0) at = 0;
        usesKeys = true;
        var next = ((Component)controls[(at + step + controls.Count) % controls.Count]).Object;
        if (next.Rect is { } rect) next.GetComponentInParents<Scroll>()?.Reveal(rect);
        Select(next);
    }

    /// <summary>
    /// Returns the window that contains the object: a direct child of the canvas, or the canvas itself if that child is a control.
    /// </summary>
    private static SceneObject WindowOf(SceneObject node)
    {
        while (node.Parent is { } parent && parent.GetComponent<Canvas>() == null) node = parent;
        return node.GetComponent<ISelectable>() != null ? node.Parent ?? node : node;
    }
}
