using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>The darkness behind the window. It comes and goes with the panel; this is for changes while the window stays open.</summary>
public abstract partial class UIWindowBase
{
    private const string BlockerName = "Blocker";
    private const float Darkness = 0.78f;

    /// <summary>Another window's darkness goes or comes evenly meanwhile: with these what lies behind both stays equally dark.</summary>
    private static readonly Curve Coming = Curve.Parse("0:0 0.5:0.82 1:1"), Going = Curve.Parse("0:0 0.5:0.18 1:1");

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
        var to = isDark ? Darkness : 0;
        var tween = backdrop.GetComponent<AlphaTween>()
            ?? backdrop.Object.AddComponent<AlphaTween>(it => (it.Enabled, it.IsUnscaled, it.Duration, it.To) = (false, true, OpenEffect.Seconds, -1));
        backdrop.Color = Color.Black.WithAlpha(backdrop.Alpha);
        if (!backdrop.Object.IsShown)
        {
            tween.Enabled = false;
            tween.To = backdrop.Alpha = to;
        }
        else if (tween.To != to)
        {
            (tween.From, tween.To, tween.Curve) = (backdrop.Alpha, to, isDark ? Coming : Going);
            tween.Play();
        }
    }
}
