using System.Numerics;
using Engine;
using Engine.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a day of an attendance calendar, with its reward.</summary>
public sealed class UIDailyAttendanceSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;
    public Label dayText = null!;

    /// <summary>The golden background of every seventh day.</summary>
    public SceneObject weekEndObj = null!;

    /// <summary>The check mark of a day on which the player signed in.</summary>
    public Image checkImage = null!;
    public Image checkFrameImage = null!;
    public ScaleTween checkTween = null!;

    [SetByCode]
    public int day;

    /// <summary>Raised when the day is tapped. Argument: the slot's world position.</summary>
    [SetByCode]
    public Action<Vector3>? onClickFrame;

    [SetByCode]
    public Action? onFinishedTween;

    private const int DaysPerWeek = 7;
    private const float WeekEndSize = 1.25f;

    protected override void OnCreate() => checkTween.Finished = () =>
    {
        checkFrameImage.Enabled = true;
        onFinishedTween?.Invoke();
    };

    public void ShowDay(bool isAttended)
    {
        dayText.Text = string.Format(GetText("DayCount"), day);
        checkImage.Enabled = checkFrameImage.Enabled = isAttended;
        weekEndObj.IsActive = day % DaysPerWeek == 0;
        icon.Object.LocalScale = weekEndObj.IsActive ? new(WeekEndSize, WeekEndSize, 1) : Vector3.One;
    }

    public void PlayCheck()
    {
        checkImage.Enabled = true;
        checkFrameImage.Enabled = false;
        checkTween.Play();
    }

    public void OnClick_Frame() => onClickFrame?.Invoke(Object.Position);
}
