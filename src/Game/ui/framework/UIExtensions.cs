using Engine;
using Engine.UI;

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

    /// <summary>Gold marks the one thing to do on a screen; all other buttons are violet.</summary>
    public static void SetGold(this Button button, bool isGold) =>
        button.Skin = World.Current.Service<ContentSystem>().FindSkin("UI_Common", isGold ? "common_ui_button_gold" : "common_ui_button_violet");
}
