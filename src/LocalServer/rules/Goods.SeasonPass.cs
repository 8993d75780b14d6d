using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal sealed partial class Goods
{
    /// <summary>Gives season pass points. The response contains only the new points, because the client adds them to the old ones.</summary>
    private void GivePassPoints(int count)
    {
        if (SeasonPasses.Of(call, SeasonPassType.Season) is not { } pass) return;
        pass.questPoint = Counts.Sum(pass.questPoint, count);
        if (Current.seasonPassPoints.Find(one => one.passType == pass.passType) is { } points) points.point = Counts.Sum(points.point, count);
        else Current.seasonPassPoints.Add(new ChangeHavingSeasonPoint { passType = pass.passType, point = count });
    }

    /// <summary>Unlocks the premium rewards of a season pass.</summary>
    private void OpenPremiumPass(int seasonId)
    {
        Refusal.Unless(Player.Tasks.passRewards.Exists(pass => pass.seasonId == seasonId), ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME);
        foreach (var pass in Player.Tasks.passRewards)
            if (pass.seasonId == seasonId) pass.isBuyPremium = 1;
        // No other method may set this list, because the lobby announces a purchase when a response contains it.
        Current.seasonPassRewards = Player.Tasks.passRewards;
    }
}
