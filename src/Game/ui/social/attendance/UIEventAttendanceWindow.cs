/*
 * Fills the shared calendar with the days of the selected event, taking the event's name and
 * period from the first row. The base class draws the days and asks GetAttendedDays how many to
 * check.
 */
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The attendance calendar of an event, which opens after the daily attendance calendar.</summary>
public sealed class UIEventAttendanceWindow : UIAttendanceWindowBase
{
    public Label nameText = null!;
    public Label periodText = null!;

    public override void Refresh()
    {
        base.Refresh();
        // The pattern fails for null as well as for an empty list, so the window closes when there
        // is nothing to show.
        if (dataStore.GetDailyAttendanceData(selectedAttendanceType) is not [var first, ..] rows)
        {
            BackWindow();
            return;
        }

        nameText.Text = GetText(first.NameKey);
        periodText.Text = UIHelper.GetPeriodText(first.StartDateTime, first.EndDateTime);
        ShowDays(rows);
    }

    /// <summary>
    /// An event without a record counts as 0 days, which leaves all days unchecked.
    /// </summary>
    protected override int GetAttendedDays() => dataStore.GetEventAttendance(selectedAttendanceType)?.attendanceDay ?? 0;
}
