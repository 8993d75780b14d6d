using System.Numerics;

namespace Engine;

/// <summary>
/// Methods that report input from the window or a script. They must be called on the main thread and take effect in a later frame.
/// </summary>
public sealed partial class Input
{
    private readonly Queue<InputEvent> waiting = new();

    public void TouchDown(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Down) { Position = position, Finger = finger });

    /// <summary>Reports a movement of a finger or the mouse. The mouse also moves while no button is pressed.</summary>
    public void TouchMove(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Move) { Position = position, Finger = finger });

    public void TouchUp(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Up) { Position = position, Finger = finger });

    /// <summary>Reports that the mouse wheel was turned.</summary>
    /// <param name="notches">The number of notches away from the player (y) and to the right (x).</param>
    public void TurnWheel(Vector2 notches) => waiting.Enqueue(new(InputKind.Wheel) { Position = notches });

    /// <summary>Reports a pressed key, and each repetition while the key is held down.</summary>
    public void KeyDown(Key key) => waiting.Enqueue(new(InputKind.KeyDown) { Key = key });

    public void KeyUp(Key key) => waiting.Enqueue(new(InputKind.KeyUp) { Key = key });

    /// <summary>Reports typed text, either from the keyboard or from an input method.</summary>
    public void Type(string text) => waiting.Enqueue(new(InputKind.Text) { Text = text });

    /// <summary>Reports the unfinished text (composition) of an input method. An empty string ends the composition.</summary>
    public void Compose(string text, int caret) =>
        waiting.Enqueue(new(InputKind.Compose) { Text = text, Caret = caret });

    /// <summary>Cancels all touches and releases all keys, because a window without focus isn't told when they end.</summary>
    public void LoseFocus() => waiting.Enqueue(new(InputKind.LostFocus));

    /// <summary>Separates the input of two frames: input that is reported after this call takes effect in a later frame.</summary>
    public void EndFrame() => waiting.Enqueue(new(InputKind.EndOfFrame));

    /// <summary>Whether all reported input has taken effect.</summary>
    public bool IsIdle => waiting.Count == 0;
}
