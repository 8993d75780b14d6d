using Engine.UI;

namespace Karvex.Tests;

public static class Buttons
{
    /// <summary>Whether the button looks usable. A grey button can still react to a click and explain why its action isn't possible.</summary>
    public static bool IsLit(this Button button) =>
        button is { IsInteractable: true, LooksDisabled: false } && (button.Skin is { Disabled: not null } || button.TargetGraphic is not { IsGrey: true });
}
