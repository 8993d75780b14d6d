using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>Extension methods for the appearance of controls, especially of disabled ones.</summary>
public static class UIExtensions
{
    public static void SetGrayScale(this Graphic graphic, bool isGray) => graphic.IsGrey = isGray;

    /// <summary>Only changes the button's look, so that a tap can still show why the button is disabled.</summary>
    public static void SetGrayScale(this Button button, bool isGray)
    {
        if (button.Skin is { Disabled: not null }) button.LooksDisabled = isGray;
        else if (button.TargetGraphic is { } graphic) graphic.IsGrey = isGray;
    }

    /// <summary>Whether the control looks disabled, even if a tap can still show the reason.</summary>
    public static bool IsGrey(this Control control) => control.LooksDisabled || control.TargetGraphic is { IsGrey: true };

    public static void SetEnable(this Button button, bool enabled)
    {
        button.IsInteractable = enabled;
        button.SetGrayScale(!enabled);
    }

    /// <summary>Makes the button look disabled. A tap then shows the reason in a toast message.</summary>
    /// <remarks>For windows that don't show the reason themselves.</remarks>
    /// <param name="refusal">The text key that explains why the button can't be used, or an empty string if it can.</param>
    /// <param name="number">The number to insert into the text.</param>
    public static void SetRefusal(this Button button, IUICommonEventHandler eventHandler, string refusal, int number = 0)
    {
        button.SetGrayScale(refusal.Length > 0);
        button.OnClick.Unlock();
        if (refusal.Length == 0) return;
        // Keep the button interactable, because otherwise a tap couldn't show the message.
        button.IsInteractable = true;
        button.OnClick.Lock(() => eventHandler.OnShowToastMessage(string.Format(TextManagerExtension.GetText(refusal), number)));
    }

    /// <inheritdoc cref="SetRefusal(Button, IUICommonEventHandler, string, int)"/>
    public static void SetRefusal(this Toggle toggle, IUICommonEventHandler eventHandler, string refusal)
    {
        toggle.LooksDisabled = refusal.Length > 0;
        toggle.TargetGraphic?.SetGrayScale(refusal.Length > 0);
        toggle.Refusal = refusal.Length == 0 ? null : () =>
        {
            eventHandler.PlaySound(UISoundEffectType.Button_Normal);
            eventHandler.OnShowToastMessage(TextManagerExtension.GetText(refusal));
        };
    }

    /// <summary>Makes the image an arrow, which marks something that can be improved, or a dot, which marks a reward.</summary>
    public static void SetAlarm(this Image image, bool canGrow) =>
        image.Sprite = CodeHelper.GetSprite("UI_Common", canGrow ? "common_ui_change_up" : "common_ui_red_dot");

    /// <summary>Gives the button the gold skin of a screen's main action, or the usual violet skin.</summary>
    public static void SetGold(this Button button, bool isGold) =>
        button.Skin = World.Current.Service<ContentSystem>().FindSkin("UI_Common", isGold ? "common_ui_button_gold" : "common_ui_button_violet");
}
