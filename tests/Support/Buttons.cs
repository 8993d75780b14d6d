using Engine.UI;

namespace Karvex.Tests;

public static class Buttons
{
    /// <summary>It promises to lead somewhere. A grey one may still be touched, and says why not.</summary>
    public static bool IsLit(this Button button) =>
        button is { IsInteractable: true, LooksDisabled: false } && (button.Skin is { Disabled: not null } || button.TargetGraphic is not { IsGrey: true });
}
