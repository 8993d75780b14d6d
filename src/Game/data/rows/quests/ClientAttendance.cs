using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The reward for one day of an attendance calendar.</summary>
public sealed class ClientAttendance : RewardRow
{
    public string Type { get; set { field = value; AttendanceType = Cell.Enum<AttendanceType>(value); } } = "";
    public AttendanceType AttendanceType { get; private set; }

    public string NameKey { get; set; } = "";
    public int Day { get; set; }

    /// <summary>The start date. Start and end are in UTC.</summary>
    public string StartDate { set => StartDateTime = Cell.Date(value); }
    public DateTime StartDateTime { get; private set; }

    public string EndDate { set => EndDateTime = Cell.Date(value); }
    public DateTime EndDateTime { get; private set; }
}
