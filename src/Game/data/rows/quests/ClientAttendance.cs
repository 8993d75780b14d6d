using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Reward of an attendance day.</summary>
public sealed class ClientAttendance : RewardRow
{
    public string Type { get; set { field = value; AttendanceType = Cell.Enum<AttendanceType>(value); } } = "";
    public AttendanceType AttendanceType { get; private set; }

    public string NameKey { get; set; } = "";
    public int Day { get; set; }

    /// <summary>Compared with UTC as written, as the end.</summary>
    public string StartDate { set => StartDateTime = Cell.Date(value); }
    public DateTime StartDateTime { get; private set; }

    public string EndDate { set => EndDateTime = Cell.Date(value); }
    public DateTime EndDateTime { get; private set; }
}
