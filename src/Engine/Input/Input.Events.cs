using System.Numerics;

namespace Engine;

/// <summary>
/// The only entry point for input. The window reports what the player does, and scripts report the input that they simulate. These
/// methods must be called on the main thread. The input arrives in the next frame.
/// </summary>
public sealed partial class Input
{
    private readonly Queue<InputEvent> waiting = new();

    public void TouchDown(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Down) { Position = position, Finger = finger });

    /// <summary>Reports a movement. The mouse also moves while no button is held.</summary>
    public void TouchMove(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Move) { Position = position, Finger = finger });

    public void TouchUp(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Up) { Position = position, Finger = finger });

    /// <summary>Reports turns of the mouse wheel in notches. Positive values are away from the player or to the right.</summary>
    public void TurnWheel(Vector2 notches) => waiting.Enqueue(new(InputKind.Wheel) { Position = notches });

    /// <summary>Reports a pressed key. Also called for each repetition while the key is held.</summary>
    public void KeyDown(Key key) => waiting.Enqueue(new(InputKind.KeyDown) { Key = key });

    public void KeyUp(Key key) => waiting.Enqueue(new(InputKind.KeyUp) { Key = key });

    /// <summary>Reports text from the keyboard layout, or text that an input method has committed.</summary>
    public void Type(string text) => waiting.Enqueue(new(InputKind.Text) { Text = text });

    /// <summary>Reports the current composition of an input method. An empty text ends the composition.</summary>
    public void Compose(string text, int caret) =>
        waiting.Enqueue(new(InputKind.Compose) { Text = text, Caret = caret });

    /// <summary>Cancels all touches and releases all keys.</summary>
    public void LoseFocus() => waiting.Enqueue(new(InputKind.LostFocus));

    /// <summary>
    /// Separates the input of two frames. Everything that is reported after this call arrives one frame later than the input before
    /// it.
    /// </summary>
    public void EndFrame() => waiting.Enqueue(new(InputKind.EndOfFrame));

    /// <summary>Whether all reported input has reached the game.</summary>
    public bool IsIdle => waiting.Count == 0;
}
