using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The red dot that says something waits behind a button. Its window switches it.</summary>
public sealed class UIContentsAlarm : Component
{
    public ContentsAlarmType alarmType;

    /// <summary>Without one, the image of its own object is the dot.</summary>
    public Image? alarmImage;

    protected override void OnCreate()
    {
        alarmImage ??= GetComponent<Image>();
        if (alarmImage != null) alarmImage.Enabled = false;
    }
}
