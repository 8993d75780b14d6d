using System.Numerics;

namespace Engine.UI;

public sealed partial class CanvasInput
{
    /// <summary>Lies around a control that was reached with the keyboard.</summary>
    private static readonly string FrameKey = Templates.KeyOf("Focus");

    private SceneObject? selected, frame;
    private bool usesKeys;

    /// <summary>Was written in when a button was pressed.</summary>
    private TextField? interrupted;

    /// <summary>Its list lies over everything, so that there is only one.</summary>
    internal DropDown? OpenDropDown { get; set; }

    /// <summary>What the last press chose, until the next one. Components can be looked up on it.</summary>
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

    /// <summary>A player who presses a button, also one of a message about what was written, goes on writing afterwards.</summary>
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
    /// Enter does what a click there would do now, and only to what the player has chosen by keyboard and sees framed: a button that was
    /// clicked, and may cost something, does not go on listening.
    /// </summary>
    internal bool CanPressByKey(SceneObject control) => usesKeys && !IsResting && IsAround(control, TopOver(control));

    /// <summary>A window that has opened over the selected control takes the keyboard away from it.</summary>
    private bool IsSelectedInFront => Selected is { IsShown: true } node && TopOver(node) is var top && (top == null || WindowOf(top) == WindowOf(node));

    /// <summary>What a press in the middle of it would reach.</summary>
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
        // What was chosen below this window would get the next Enter, which is one too many.
        if (Selected?.GetComponent<Control>() != null) Select(null);
        button.Submit();
    }

    /// <summary>Goes through the controls of the window in front, in tree order.</summary>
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

    /// <summary>The part of the canvas that the object belongs to; controls that lie on the canvas itself belong together.</summary>
    private static SceneObject WindowOf(SceneObject node)
    {
        while (node.Parent is { } parent && parent.GetComponent<Canvas>() == null) node = parent;
        return node.GetComponent<ISelectable>() != null ? node.Parent ?? node : node;
    }
}
