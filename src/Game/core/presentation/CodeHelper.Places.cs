using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

/// <summary>Places in the world, on the screen and on canvases.</summary>
public static partial class CodeHelper
{
    /// <summary>Screens this many times as wide as high show more of the battle in height.</summary>
    private const float VeryWide = 2.4f;

    public static Vector3 GetLocalPosZZero(Vector3 pos) => pos with { Z = 0 };

    /// <summary>Of length 1; zero between points that are the same place.</summary>
    public static Vector3 GetDirection(Vector3 from, Vector3 to)
    {
        var way = to - from;
        return way.Length() > 0.00001f ? Vector3.Normalize(way) : Vector3.Zero;
    }

    /// <summary>Where a point seen by one camera lies for another that shows it at the same place of the screen.</summary>
    public static Vector3 WorldToUIPosition(Camera? originCamera, Camera? uiCamera, Vector3 targetPosition) =>
        originCamera.Exists() && uiCamera.Exists()
            ? uiCamera.ViewportToWorld(originCamera.WorldToViewport(targetPosition))
            : Vector3.Zero;

    public static Vector2 ConvertWorldUIToLocal(Vector3 worldUIPos, RectNode parent, Camera? cam)
    {
        if (!cam.Exists()) return Vector2.Zero;
        var point = cam.ScreenToWorld(cam.WorldToScreen(worldUIPos));
        return parent.Object.ToLocal(new(point.X, point.Y));
    }

    /// <summary>Whether the target lies within the angle, in degrees, that opens around the forward direction.</summary>
    public static bool IsTargetInFront(SceneObject source, Vector3 forward, SceneObject target, float fovAngle)
    {
        var direction = GetDirection(source.Position, target.Position);
        return Vector3.Dot(forward, direction) > MathF.Cos(fovAngle / 2 * 0.017453292f);
    }

    /// <summary>The canvas's size in its own units; infinite without a scaler that follows the screen.</summary>
    public static Vector2 GetWindowSizeFromCanvasScaler(CanvasScaler? scaler)
    {
        if (scaler is not { Mode: ScaleMode.MatchWidthOrHeight }) return new(float.PositiveInfinity);
        var (screen, reference) = (scaler.World.Service<Screen>().Size, scaler.ReferenceResolution);
        return scaler.Match switch
        {
            1 => new(reference.Y * screen.X / screen.Y, reference.Y),
            0 => new(reference.X, reference.X * screen.Y / screen.X),
            _ => scaler.Rect?.Size ?? new(float.PositiveInfinity),
        };
    }

    public static void ChangeCanvasScaleLongWidth(CanvasScaler scaler)
    {
        var screen = scaler.World.Service<Screen>().Size;
        if (screen.X / screen.Y >= VeryWide) scaler.Match = 0.4f;
    }

    /// <summary>The scroll position that shows a cell of a grid: 1 for the first row, 0 for the last.</summary>
    public static float GetScrollPosition(int slotTotalCount, int horizontalCount, int positionIndex)
    {
        var rows = MathF.Floor((slotTotalCount - 1) / (float)horizontalCount);
        return rows <= 0 ? 1 : (rows - positionIndex / horizontalCount) / rows;
    }
}
