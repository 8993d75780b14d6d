using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.LocalServer.Tests;

/// <summary>The player's mouse and keyboard.</summary>
internal static class Hand
{
    private const int Presses = 20;

    /// <summary>Frames between two presses, which makes five presses a second.</summary>
    private const int Frames = 4;

    /// <summary>Taps the middle of a control. Anything that covers the control gets the tap instead.</summary>
    public static void Tap(this World world, Widget control) => world.Service<Input>().Tap(MiddleOf(control));

    /// <summary>Returns the middle of a control in screen coordinates.</summary>
    public static Vector2 MiddleOf(Widget control)
    {
        var middle = new Vector3(Vector2.Transform((control.Rect.Min + control.Rect.Max) / 2, control.Object.ToWorld), 0);
        var point = control.Object.GetComponentInParents<Canvas>()!.Camera!.WorldToScreen(middle);
        return new(point.X, point.Y);
    }

    /// <summary>Presses Enter repeatedly.</summary>
    /// <param name="look">Called after every frame.</param>
    public static void HammerEnter(this World world, Action look)
    {
        for (var press = 0; press < Presses; press++)
        {
            world.Service<Input>().Press(Key.Enter);
            for (var i = 0; i < Frames; i++)
            {
                world.Step(0);
                look();
            }
        }
    }
}
