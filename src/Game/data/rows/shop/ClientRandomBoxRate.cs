using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The chance that a rune or accessory box contains an item of a certain grade.</summary>
public sealed class ClientRandomBoxRate
{
    public string Type { get; set { field = value; RandomBoxType = Cell.Enum<RandomBoxType>(value); } } = "";
    public RandomBoxType RandomBoxType { get; private set; }

    public int Id { get; set; }

    public string RuneGrade { get; set { field = value; ERuneGrade = Cell.Enum<RuneGrade>(value); } } = "";
    public RuneGrade ERuneGrade { get; private set; }

    public string AccessoryGrade { get; set { field = value; EAccessoryGrade = Cell.Enum<AccessoryGrade>(value); } } = "";
    public AccessoryGrade EAccessoryGrade { get; private set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
