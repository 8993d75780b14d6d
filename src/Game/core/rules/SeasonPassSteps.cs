using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>The steps of a season pass, free and paid, and the gold for points beyond the last step.</summary>
public sealed class SeasonPassSteps
{
    /// <summary>The gold that the player receives for each exchange of surplus points.</summary>
    public const int GoldForSurplus = 5000;

    private readonly ClientDataStore data;
    private readonly ServerSeasonPassReward pass;
    private readonly List<ClientSeasonPassReward> steps;

    public SeasonPassSteps(ClientDataStore data, ServerSeasonPassReward pass)
    {
        (this.data, this.pass) = (data, pass);
        steps = data.GetSeasonPassReward().FindAll(row => row.SeasonPassType == pass.SeasonPassType && row.Id == pass.seasonId);
        (Free, Premium) = (steps.FindAll(static row => row.IsPremium == 0), steps.FindAll(static row => row.IsPremium == 1));
    }

    public List<ClientSeasonPassReward> Free { get; }

    public List<ClientSeasonPassReward> Premium { get; }

    public bool AreAllClaimed => Free.Count > 0 && pass.normalStep >= LastStep;

    /// <summary>The surplus points that the player hasn't exchanged for gold yet.</summary>
    /// <remarks>The server adds 1 to the pass's step for each exchange.</remarks>
    public int Surplus => AreAllClaimed ? pass.questPoint - LastPoint - (pass.normalStep - LastStep) * SurplusPrice : 0;

    /// <summary>The number of points that one exchange costs.</summary>
    public int SurplusPrice => data.GetGameConfigValueInt("BuyGoldSeasonPassPointCost");

    /// <summary>The number of exchanges for which the player has enough points.</summary>
    public int Exchanges => SurplusPrice > 0 ? Surplus / SurplusPrice : 0;

    /// <summary>The total gold for all exchanges that the player can afford.</summary>
    public int SurplusGold => (int)Math.Min(int.MaxValue, (long)GoldForSurplus * Exchanges);

    public bool CanExchange => Exchanges > 0;

    public List<ClientSeasonPassReward> Waiting => steps.FindAll(IsWaiting);

    public bool IsAnyWaiting => steps.Exists(IsWaiting);

    /// <summary>Whether a step has a reward to claim: the step has been reached, paid for if necessary, and not claimed yet.</summary>
    public bool IsWaiting(ClientSeasonPassReward step) =>
        !IsClaimed(step) && pass.questPoint >= step.NeedPoint && (step.IsPremium == 0 || pass.IsBuyPremium);

    public bool IsClaimed(ClientSeasonPassReward step) => step.Step <= (step.IsPremium == 0 ? pass.normalStep : pass.premiumStep);

    private int LastStep => Free.Max(static row => row.Step);

    private int LastPoint => Free.Max(static row => row.NeedPoint);
}
