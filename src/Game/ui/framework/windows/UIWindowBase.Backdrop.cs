using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>The dark backdrop that covers the screen behind the window.</summary>
public abstract partial class UIWindowBase
{
    private const string BlockerName = "Blocker";

    private bool isInFront;

    /// <summary>The graphics that darken the screen behind the window.</summary>
    private protected virtual IEnumerable<Graphic> Backdrops => closeBtns.Where(IsBlocker).Select(static button => button.TargetGraphic).OfType<Graphic>();

    /// <summary>Whether the backdrop is dark. A window can override this to reveal what is behind it for a while.</summary>
    private protected virtual bool IsDark => true;

    /// <summary>How dark the backdrop behind this window is, from 0 (transparent) to 1 (the usual darkness).</summary>
    private protected virtual float Depth => 1;

    public bool HasBlocker() => Backdrops.Any(static backdrop => backdrop.Object.IsActive);

    /// <summary>Makes the backdrop dark if the window is in front, and transparent if not. A transparent backdrop still catches touches.</summary>
    public void EnableBlocker(bool isActive)
    {
        isInFront = isActive;
        ShowDarkness();
    }

    private protected void ShowDarkness()
    {
        foreach (var backdrop in Backdrops) Darken(backdrop, isInFront && IsDark ? Depth : 0);
    }

    private static bool IsBlocker(Button button) => button.Object.Name.Contains(BlockerName);

    private static void Darken(Graphic backdrop, float share)
    {
        var tween = backdrop.GetComponent<DarknessTween>() ?? backdrop.Object.AddComponent<DarknessTween>();
        backdrop.Color = Color.Black.WithAlpha(backdrop.Alpha);
        tween.GoTo(share, isSeen: backdrop.Object.IsShown);
    }
}
