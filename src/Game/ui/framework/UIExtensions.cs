using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>How controls look that cannot be used.</summary>
public static class UIExtensions
{
    public static void SetGrayScale(this Graphic graphic, bool isGray) => graphic.IsGrey = isGray;

    /// <summary>All buttons that lead nowhere look alike, whether they still say why or not.</summary>
    public static void SetGrayScale(this Button button, bool isGray)
    {
        if (button.Skin is { Disabled: not null }) button.LooksDisabled = isGray;
        else if (button.TargetGraphic is { } graphic) graphic.IsGrey = isGray;
    }

    public static void SetEnable(this Button button, bool enabled)
    {
        button.IsInteractable = enabled;
        button.SetGrayScale(!enabled);
    }

    /// <summary>For a button that leads nowhere for a reason which its window does not show: it tells it when it is touched.</summary>
    /// <param name="refusal">The key of the text. Empty for a button that can be used.</param>
    /// <param name="number">That the text names.</param>
    public static void SetRefusal(this Button button, IUICommonEventHandler eventHandler, string refusal, int number = 0)
    {
        button.SetGrayScale(refusal.Length > 0);
        button.OnClick.Unlock();
        if (refusal.Length == 0) return;
        // What cannot be touched would tell nothing.
        button.IsInteractable = true;
        button.OnClick.Lock(() => eventHandler.OnShowToastMessage(string.Format(TextManagerExtension.GetText(refusal), number)));
    }

    /// <inheritdoc cref="SetRefusal(Button, IUICommonEventHandler, string, int)"/>
    public static void SetRefusal(this Toggle toggle, IUICommonEventHandler eventHandler, string refusal)
    {
        toggle.LooksDisabled = refusal.Length > 0;
        toggle.TargetGraphic?.SetGrayScale(refusal.Length > 0);
        toggle.Refusal = refusal.Length > 0 ? () => eventHandler.OnShowToastMessage(TextManagerExtension.GetText(refusal)) : null;
    }

    /// <summary>Gold marks the one thing to do on a screen; all other buttons are violet.</summary>
    public static void SetGold(this Button button, bool isGold) =>
        button.Skin = World.Current.Service<ContentSystem>().FindSkin("UI_Common", isGold ? "common_ui_button_gold" : "common_ui_button_violet");
}
