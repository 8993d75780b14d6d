namespace Karvex.Misc;

/// <summary>The side of a slot on which its tooltip is placed.</summary>
public enum TooltipAnchorType
{
    TopCenter = 0,
    BottomCenter = 1,
    CenterLeft = 2,
    CenterRight = 3,
    TopLeft = 4,
    TopRight = 5,
    BottomLeft = 6,
    BottomRight = 7,
}
