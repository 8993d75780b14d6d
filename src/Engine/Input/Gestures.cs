using System.Numerics;

namespace Engine;

/// <summary>Simulates gestures and key presses with the same events as those of a player.</summary>
public static class Gestures
{
    public static void Tap(this Input input, Vector2 position)
    {
        input.TouchMove(position);
        input.EndFrame();
        input.TouchDown(position);
        input.TouchUp(position);
    }

    /// <summary>Simulates a drag in equal steps, one per frame.</summary>
    public static void Drag(this Input input, Vector2 from, Vector2 to, int frames = 10)
    {
        input.TouchMove(from);
        input.EndFrame();
        input.TouchDown(from);
        for (var i = 1; i <= frames; i++)
        {
            input.EndFrame();
            input.TouchMove(Vector2.Lerp(from, to, i / (float)frames));
        }

        input.TouchUp(to);
    }

    public static void Press(this Input input, Key key)
    {
        input.KeyDown(key);
        input.KeyUp(key);
    }
}
