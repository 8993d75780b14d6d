using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientSeasonPassReward : RewardRow
{
    public string PassType { set => SeasonPassType = Cell.Enum<SeasonPassType>(value); }
    public SeasonPassType SeasonPassType { get; private set; }

    public int Id { get; set; }

    /// <summary>1 for the paid track.</summary>
    public int IsPremium { get; set; }

    public int Step { get; set; }
    public int NeedPoint { get; set; }

    /// <summary>The start date in server time, like the end date. The parsed dates are in UTC.</summary>
    public string StartDate { set => StartDateTime = Cell.ServerDate(value); }
    public DateTime StartDateTime { get; private set; }

    public string EndDate { set => EndDateTime = Cell.ServerDate(value); }
    public DateTime EndDateTime { get; private set; }
}
