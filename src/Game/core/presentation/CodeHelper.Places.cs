using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

/// <summary>Converts positions between the world, the screen and canvases.</summary>
public static partial class CodeHelper
{
    /// <summary>The lowest aspect ratio at which a screen counts as very wide.</summary>
    private const float VeryWide = 2.4f;

    public static Vector3 GetLocalPosZZero(Vector3 pos) => pos with { Z = 0 };

    /// <summary>Returns the direction from one point to another as a unit vector, or zero if the points are the same.</summary>
    public static Vector3 GetDirection(Vector3 from, Vector3 to)
    {
        var way = to - from;
        return way.Length() > 0.00001f ? Vector3.Normalize(way) : Vector3.Zero;
    }

    /// <summary>Converts a position from one camera's view to another's. Both positions appear at the same point of the screen.</summary>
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

    /// <summary>Whether the target is within a field of view of <paramref name="fovAngle"/> degrees around the forward direction.</summary>
    public static bool IsTargetInFront(SceneObject source, Vector3 forward, SceneObject target, float fovAngle)
    {
        var direction = GetDirection(source.Position, target.Position);
        return Vector3.Dot(forward, direction) > MathF.Cos(fovAngle / 2 * 0.017453292f);
    }

    /// <summary>Returns the size of a canvas in its own units, or infinity if no scaler adapts it to the screen.</summary>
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

    /// <summary>Returns the scroll position that shows a cell of a grid: 1 for the first row, 0 for the last.</summary>
    public static float GetScrollPosition(int slotTotalCount, int horizontalCount, int positionIndex)
    {
        var rows = MathF.Floor((slotTotalCount - 1) / (float)horizontalCount);
        return rows <= 0 ? 1 : (rows - positionIndex / horizontalCount) / rows;
    }
}
