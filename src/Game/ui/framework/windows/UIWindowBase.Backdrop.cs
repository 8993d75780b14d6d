using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>The darkness behind the window. It comes and goes with the panel; this is for changes while the window stays open.</summary>
public abstract partial class UIWindowBase
{
    private const string BlockerName = "Blocker";

    private bool isInFront;

    /// <summary>All that the window darkens the screen with.</summary>
    private protected virtual IEnumerable<Graphic> Backdrops => closeBtns.Where(IsBlocker).Select(static button => button.TargetGraphic).OfType<Graphic>();

    /// <summary>For a while a window may step aside, and what lies behind it is seen.</summary>
    private protected virtual bool IsDark => true;

    public bool HasBlocker() => Backdrops.Any(static backdrop => backdrop.Object.IsActive);

    /// <summary>Only the window in front darkens what lies behind it. The backdrop catches touches either way.</summary>
    public void EnableBlocker(bool isActive)
    {
        isInFront = isActive;
        ShowDarkness();
    }

    private protected void ShowDarkness()
    {
        foreach (var backdrop in Backdrops) Darken(backdrop, isInFront && IsDark);
    }

    private static bool IsBlocker(Button button) => button.Object.Name.Contains(BlockerName);

    private static void Darken(Graphic backdrop, bool isDark)
    {
        var tween = backdrop.GetComponent<DarknessTween>() ?? backdrop.Object.AddComponent<DarknessTween>();
        backdrop.Color = Color.Black.WithAlpha(backdrop.Alpha);
        tween.GoTo(isDark ? 1 : 0, isSeen: backdrop.Object.IsShown);
    }
}
