namespace Karvex.Misc;

/// <summary>The direction that a figure faces. FRONT faces the viewer.</summary>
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
    /// <summary>Returns the suffix of the skeleton's name. The left side is drawn by mirroring the right side.</summary>
    public static string GetSpineNamePostfix(this AnimDirection direction) => direction switch
    {
        AnimDirection.BACK => "_back",
        AnimDirection.FRONT => "_front",
        _ => "_side",
    };
}
