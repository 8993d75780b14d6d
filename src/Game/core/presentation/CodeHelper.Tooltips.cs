using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>The parent's corners for a tooltip, in order of preference. The last one is used if none fits.</summary>
    private static readonly Vector2[] TooltipCorners = [new(1, 0), new(0, 0), new(1, 1), new(0, 1)];

    /// <summary>Places a tooltip beside a position in the world. The tooltip must already have its text.</summary>
    /// <param name="pivot">The tooltip's parent, which is moved to the position and gets the tooltip's size.</param>
    public static void PlaceTooltip(
        RectNode pivot, RectNode tooltip, Vector3 position, Camera? camera, TooltipAnchorType anchorType, float slotSize)
    {
        tooltip.Object.Rebuild();
        pivot.Object.Position = position;
        pivot.Size = tooltip.Size;
        if (camera != null) SetTooltipAnchorType(tooltip, camera, anchorType, slotSize, isAutoChangeAnchorType: true);
    }

    /// <summary>Places a tooltip beside its slot.</summary>
    public static void SetTooltipAnchorType(RectNode tooltip, TooltipAnchorType anchorType, float slotSize)
    {
        if (!Enum.IsDefined(anchorType)) return;
        var side = SideOf(anchorType);
        var anchor = (side + Vector2.One) / 2;
        tooltip.SetAnchors(anchor, anchor);
        tooltip.AnchoredPosition = side * slotSize;
    }

    /// <summary>Places a tooltip on the given side and moves it fully onto the screen.</summary>
    /// <param name="isAutoChangeAnchorType">Whether to try all sides first, to find one where the tooltip fits.</param>
    public static void SetTooltipAnchorType(
        RectNode tooltip, Camera camera, TooltipAnchorType tooltipAnchorType, float slotSize, bool isAutoChangeAnchorType)
    {
        if (isAutoChangeAnchorType)
        {
            foreach (var side in Enum.GetValues<TooltipAnchorType>())
            {
                SetTooltipAnchorType(tooltip, side, slotSize);
                if (tooltip.GetOverRect(camera) == Vector3.Zero) return;
            }
        }

        SetTooltipAnchorType(tooltip, tooltipAnchorType, slotSize);
        // Convert the overflow from pixels to world units before moving the tooltip.
        var over = tooltip.GetOverRect(camera);
        tooltip.Object.Position += camera.ScreenToWorld(over) - camera.ScreenToWorld(Vector3.Zero);
    }

    /// <summary>Places the pivot of a tooltip at the first corner of its parent where the tooltip fits on the screen.</summary>
    public static void SetTooltipPosition(RectNode tooltip, Camera camera)
    {
        foreach (var corner in TooltipCorners)
        {
            tooltip.SetAnchors(corner, corner);
            tooltip.AnchoredPosition = Vector2.Zero;
            if (tooltip.IsFullyVisibleFrom(camera)) return;
        }
    }

    private static Vector2 SideOf(TooltipAnchorType anchorType) => anchorType switch
    {
        TooltipAnchorType.TopCenter => new(0, 1),
        TooltipAnchorType.BottomCenter => new(0, -1),
        TooltipAnchorType.CenterLeft => new(-1, 0),
        TooltipAnchorType.CenterRight => new(1, 0),
        TooltipAnchorType.TopLeft => new(-1, 1),
        TooltipAnchorType.TopRight => new(1, 1),
        TooltipAnchorType.BottomLeft => new(-1, -1),
        _ => new(1, -1),
    };
}
