using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The notification dot on a button that leads to a reward or to something new. Controlled by the window.</summary>
public sealed class UIContentsAlarm : Component
{
    public ContentsAlarmType alarmType;

    /// <summary>The image of the dot. By default, this is the image of the component's own object.</summary>
    public Image? alarmImage;

    protected override void OnCreate()
    {
        alarmImage ??= GetComponent<Image>();
        if (alarmImage != null) alarmImage.Enabled = false;
    }
}
