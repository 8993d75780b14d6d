using System.Numerics;

namespace Engine;

/// <summary>The one road into the game's input: the window reports here what a person does, a script what it plays.
/// To be called on the main thread; it arrives with the next frame.</summary>
public sealed partial class Input
{
    private readonly Queue<InputEvent> waiting = new();

    public void TouchDown(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Down) { Position = position, Finger = finger });

    /// <summary>For the mouse also without a button held.</summary>
    public void TouchMove(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Move) { Position = position, Finger = finger });

    public void TouchUp(Vector2 position, int finger = 0) =>
        waiting.Enqueue(new(InputKind.Up) { Position = position, Finger = finger });

    /// <summary>Notches, positive away from the person or to the right.</summary>
    public void TurnWheel(Vector2 notches) => waiting.Enqueue(new(InputKind.Wheel) { Position = notches });

    /// <summary>Comes again for every repetition while the key is held.</summary>
    public void KeyDown(Key key) => waiting.Enqueue(new(InputKind.KeyDown) { Key = key });

    public void KeyUp(Key key) => waiting.Enqueue(new(InputKind.KeyUp) { Key = key });

    /// <summary>Finished text, as the keyboard layout or an input method gives it.</summary>
    public void Type(string text) => waiting.Enqueue(new(InputKind.Text) { Text = text });

    /// <summary>Text that an input method is still putting together; an empty one ends it.</summary>
    public void Compose(string text, int caret) =>
        waiting.Enqueue(new(InputKind.Compose) { Text = text, Caret = caret });

    /// <summary>Cancels all touches and releases all keys.</summary>
    public void LoseFocus() => waiting.Enqueue(new(InputKind.LostFocus));

    /// <summary>What is reported after this arrives one frame later than what came before.</summary>
    public void EndFrame() => waiting.Enqueue(new(InputKind.EndOfFrame));

    /// <summary>Everything reported so far has reached the game.</summary>
    public bool IsIdle => waiting.Count == 0;
}
