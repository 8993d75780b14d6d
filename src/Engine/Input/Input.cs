using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The touches, keys and typed text of the current frame. New input only arrives at the start of a frame.</summary>
public sealed partial class Input
{
    /// <summary>The number of fingers that the mouse simulates while the Control key is held.</summary>
    private const int ManyFingers = 4;

    private readonly List<Touch> touches = [];
    private readonly List<Stroke> strokes = [];
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> wentDown = [];

    /// <summary>
    /// The last composition that a text field has taken over. If the input method sends the same text again, it is ignored.
    /// </summary>
    private string taken = "";

    public Input(World world) => world.On(FramePhase.Deliver, Read);

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>The last position of the mouse or the first finger. Before the first input, it lies outside the screen.</summary>
    public Vector2 Pointer { get; private set; } = new(-1);

    /// <summary>The number of notches by which the mouse wheel was turned in this frame.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>The keys that were pressed and the text that was typed in this frame, in the order of typing.</summary>
    public ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>The unfinished text of an input method, which is shown at the caret but isn't part of the field's text yet.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>The number of characters before the caret in <see cref="Composition"/>.</summary>
    public int CompositionCaret { get; private set; }

    /// <summary>Raised when a text field has taken over the composition, so that the input method can discard it.</summary>
    public event Action? CompositionTaken;

    /// <summary>The screen area of the caret, next to which input methods show their suggestions. Null turns input methods off.</summary>
    public ClipArea? TextArea { get; set; }

    public IClipboard Clipboard { get; set; } = new OwnClipboard();

    public string TakeComposition()
    {
        if (Composition.Length == 0) return "";
        taken = Composition;
        (Composition, CompositionCaret) = ("", 0);
        CompositionTaken?.Invoke();
        return taken;
    }

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WentDown(Key key) => wentDown.Contains(key);

    /// <summary>Marks a key press as handled, so that <see cref="WentDown"/> no longer reports it in this frame.</summary>
    public void Take(Key key) => wentDown.Remove(key);

    /// <summary>
    /// Applies the reported events, but stops before an event that belongs to a later frame, such as the end of a touch that has just
    /// begun. Even a quick click therefore begins and ends in different frames.
    /// </summary>
    private void Read()
    {
        BeginFrame();
        while (waiting.TryPeek(out var next) && TryApply(next))
        {
            waiting.Dequeue();
            if (next.Kind == InputKind.EndOfFrame) return;
        }
    }

    private void BeginFrame()
    {
        touches.RemoveAll(static touch => touch.IsOver);
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
            touch = touch with { Phase = TouchPhase.Stationary, Movement = Vector2.Zero };
        strokes.Clear();
        wentDown.Clear();
        Wheel = Vector2.Zero;
    }

    private bool TryApply(in InputEvent what)
    {
        switch (what.Kind)
        {
            // Delay the press if a key was pressed or text was typed earlier in this frame, because the press may deselect the text field.
            case InputKind.Down: return strokes.Count == 0 && TryBegin(what.Finger, what.Position);
            case InputKind.Move: return TryMove(what.Finger, what.Position);
            case InputKind.Up: return TryEnd(what.Finger, what.Position);
            case InputKind.Wheel: Wheel += what.Position; break;
            case InputKind.KeyDown: Press(what.Key); break;
            case InputKind.KeyUp: return TryRelease(what.Key);
            case InputKind.Text: Write(what.Text); break;
            case InputKind.Compose: Compose(what); break;
            case InputKind.LostFocus: CancelAll(); break;
        }

        return true;
    }

    private void Write(string text)
    {
        // Ignore text that a text field has already taken over as a composition. It can arrive in several parts, so remember only the part
        // that is still to come.
        if (taken.StartsWith(text, StringComparison.Ordinal))
        {
            taken = taken[text.Length..];
            return;
        }

        taken = "";
        strokes.Add(new(text, Key.None, false, false));
    }

    private void Compose(in InputEvent what)
    {
        (Composition, CompositionCaret) = (what.Text, what.Caret);
        if (Composition.Length > 0) taken = "";
    }

    private void Press(Key key)
    {
        if (TextArea != null) taken = "";
        if (held.Add(key)) wentDown.Add(key);
        strokes.Add(new(null, key, IsHeld(Key.Shift), IsHeld(Key.Control)));
    }

    private bool TryRelease(Key key)
    {
        if (wentDown.Contains(key)) return false;
        held.Remove(key);
        return true;
    }

    private void CancelAll()
    {
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
            if (!touch.IsOver) touch = touch with { Phase = TouchPhase.Cancelled, Movement = Vector2.Zero };
        held.Clear();
        (Composition, CompositionCaret) = ("", 0);
    }

    private bool TryBegin(int finger, Vector2 position)
    {
        if (IndexOf(finger) is >= 0 and var old) return !touches[old].IsOver;
        var count = finger == 0 && IsHeld(Key.Control) ? ManyFingers : 1;
        for (var i = 0; i < count; i++)
            touches.Add(new(i == 0 ? finger : -i, TouchPhase.Began, position, Vector2.Zero));
        if (finger == 0) Pointer = position;
        return true;
    }

    private bool TryMove(int finger, Vector2 position)
    {
        var index = IndexOf(finger);
        if (index >= 0)
        {
            if (touches[index].Phase == TouchPhase.Began && touches[index].Position != position) return false;
            Follow(finger, TouchPhase.Moved, position);
        }

        if (finger == 0) Pointer = position;
        return true;
    }

    private bool TryEnd(int finger, Vector2 position)
    {
        var index = IndexOf(finger);
        if (index < 0) return true;
        if (touches[index].Phase is TouchPhase.Began or TouchPhase.Moved) return false;
        Follow(finger, TouchPhase.Ended, position);
        if (finger == 0) Pointer = position;
        return true;
    }

    /// <summary>Updates a touch. If the touch comes from the mouse, also updates the additional touches that the mouse simulates.</summary>
    private void Follow(int finger, TouchPhase phase, Vector2 position)
    {
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
        {
            if (touch.IsOver || touch.Id != finger && (finger != 0 || touch.Id > 0)) continue;
            var step = position - touch.Position;
            // Ignore movements to the same position, because they would turn a tap into a drag.
            if (phase == TouchPhase.Moved && step == Vector2.Zero) continue;
            touch = new(touch.Id, phase, position, touch.Movement + step);
        }
    }

    private int IndexOf(int finger)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Id == finger) return i;
        return -1;
    }
}
