/*
 * Projects the four world corners of a UI rectangle through a camera and compares the points with
 * the screen's size, either to count the corners inside it or to measure how far the rectangle
 * sticks out on each axis.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

/// <summary>Checks whether rectangles are on the screen.</summary>
public static class RendererExtensions
{
    private const int Corners = 4;

    public static int CountCornersVisibleFrom(this RectNode rectangle, Camera camera)
    {
        var screen = camera.World.Service<Screen>();
        Span<Vector3> corners = stackalloc Vector3[Corners];
        rectangle.GetWorldCorners(corners);
        var count = 0;
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(corner);
            // Zero is inside and the full size is outside: on a screen 1920 wide, a corner at
            // 1919.5 counts and one at 1920 doesn't.
            if (point.X >= 0 && point.X < screen.Width && point.Y >= 0 && point.Y < screen.Height) count++;
        }

        return count;
    }

    public static bool IsFullyVisibleFrom(this RectNode rectangle, Camera camera) => rectangle.CountCornersVisibleFrom(camera) == Corners;

    /// <summary>Returns how far the rectangle must move to be fully on the screen, in pixels.</summary>
    public static Vector3 GetOverRect(this RectNode rectangle, Camera camera)
    {
        var screen = camera.World.Service<Screen>().Size;
        Span<Vector3> corners = stackalloc Vector3[Corners];
        rectangle.GetWorldCorners(corners);
        var over = Vector3.Zero;
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(corner);
            // The first corner found outside on an axis sets the shift for that axis, and later
            // corners leave it alone.
            if (over.X == 0) over.X = Outside(point.X, screen.X);
            if (over.Y == 0) over.Y = Outside(point.Y, screen.Y);
        }

        return over;
    }

    /// <summary>
    /// The sign gives the direction to move: with a size of 1920, -30 gives 30 and 1950 gives -30.
    /// </summary>
    private static float Outside(float at, float size) => at < 0 ? -at : at > size ? size - at : 0;
}
