namespace Karvex.Misc;

/// <summary>Where a figure looks. FRONT faces the viewer.</summary>
public enum AnimDirection
{
    None = 0,
    FRONT = 1,
    BACK = 2,
    LEFT = 3,
    RIGHT = 4,
}

public static class AnimDirectionExt
{
    /// <summary>Ending of the skeleton's name; the left side is the right one mirrored.</summary>
    public static string GetSpineNamePostfix(this AnimDirection direction) => direction switch
    {
        AnimDirection.BACK => "_back",
        AnimDirection.FRONT => "_front",
        _ => "_side",
    };
}
