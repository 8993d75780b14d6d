using System.Text.RegularExpressions;
using Engine;
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Describes a window by its texts, buttons and notification dots, except scrolling banners. The lines are sorted, because scrolling lists use their
/// cells in any order.
/// </summary>
internal static partial class WindowText
{
    public static string Of(UIWindowBase window) => string.Join('\n', new[]
    {
        window.Object.GetComponentsInChildren<Label>().Where(StandsStill).Select(label => Seconds().Replace(label.Text, "")),
        window.Object.GetComponentsInChildren<Button>().Where(StandsStill).Select(button => $"{button.Object.Name} {(button.IsInteractable ? "on" : "off")}"),
        window.Object.GetComponentsInChildren<UIContentsAlarm>().Select(alarm => $"{alarm.alarmType} {alarm.alarmImage?.Enabled}"),
        window.Object.GetComponentsInChildren<Image>().Where(image => image.Enabled)
            .Select(image => image.Object.Name).Where(name => name.Contains("alarm")),
    }.SelectMany(lines => lines.Order(StringComparer.Ordinal)));

    private static bool StandsStill(Component part) => part.Object.GetComponentInParents<UILobbyBannerScroller>() == null;

    /// <summary>Finds the seconds in a text, because they change between two looks.</summary>
    [GeneratedRegex(@"(?<=min )\d+s|(?<=^\d\d:)\d\d$")]
    private static partial Regex Seconds();
}
