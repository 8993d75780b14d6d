using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class SeasonPassPaths
{
    /// <summary>What the window shows for points beyond the last step.</summary>
    private const int GoldForSurplus = 5000;

    public static void Add(Routes routes)
    {
        routes.Add<GetSeasonPassRequest, GetSeasonPassResponse>(
            "/quest/getSeasonPass", (call, _) => new() { quests = call.Quests.ToTell().passQuests, rewards = call.Player.Tasks.passRewards });
        routes.Add<RewardSeasonPassStepRequest, RewardSeasonPassStepResponse>("/quest/rewardSeasonPassStep", RewardStep);
        routes.Add<RewardSeasonPassQuestRequest, RewardSeasonPassQuestResponse>("/quest/rewardSeasonPassQuest", RewardQuest);
        routes.Add<RewardSeasonPassGoldRequest, RewardSeasonPassGoldResponse>("/quest/rewardSeasonPassGold", RewardGold);
    }

    private static ServerSeasonPassReward Find(Call call, int passType) =>
        SeasonPasses.Of(call, (SeasonPassType)passType) is { seasonId: not 0 } pass ? pass : throw new Refusal();

    /// <summary>The record knows only the last step, so a step brings all below it that are still open.</summary>
    private static RewardSeasonPassStepResponse RewardStep(Call call, RewardSeasonPassStepRequest request)
    {
        var pass = Find(call, request.passType);
        var before = (pass.normalStep, pass.premiumStep);
        if (request.isAllReceive || !request.isPremium) pass.normalStep = Claim(call, pass, isPremium: false, pass.normalStep, request);
        if (pass.IsBuyPremium && (request.isAllReceive || request.isPremium))
            pass.premiumStep = Claim(call, pass, isPremium: true, pass.premiumStep, request);
        Refusal.If(before == (pass.normalStep, pass.premiumStep));
        return new RewardSeasonPassStepResponse { passType = pass.passType, normalStep = pass.normalStep, premiumStep = pass.premiumStep };
    }

    private static int Claim(Call call, ServerSeasonPassReward pass, bool isPremium, int last, RewardSeasonPassStepRequest request)
    {
        var rows = call.Data.GetSeasonPassReward().Where(row => row.SeasonPassType == pass.SeasonPassType && row.Id == pass.seasonId
            && row.IsPremium == (isPremium ? 1 : 0) && row.Step > last && row.NeedPoint <= pass.questPoint
            && (request.isAllReceive || row.Step <= request.step));
        foreach (var row in rows.OrderBy(row => row.Step))
        {
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
            last = row.Step;
        }

        return last;
    }

    private static RewardSeasonPassQuestResponse RewardQuest(Call call, RewardSeasonPassQuestRequest request)
    {
        var done = call.Data.GetSeasonPassQuest((SeasonPassType)request.passType).FindAll(
            row => (request.isAllReceive || row.Id == request.questId)
                && call.Player.Tasks.passQuests.Find(one => one.id == row.Id) is { IsRewarded: false } quest && call.Quests.IsDone(row, quest));
        Refusal.Unless(done.Count > 0);
        foreach (var row in done)
        {
            call.Player.Tasks.passQuests.Find(one => one.id == row.Id)!.rewarded = 1;
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        }

        return new RewardSeasonPassQuestResponse { rewardQuestIds = done.ConvertAll(row => row.Id) };
    }

    /// <summary>Each exchange counts as a further step, which keeps the points from being used twice.</summary>
    private static RewardSeasonPassGoldResponse RewardGold(Call call, RewardSeasonPassGoldRequest request)
    {
        var pass = Find(call, request.passType);
        var rows = call.Data.GetSeasonPassReward().FindAll(
            row => row.SeasonPassType == pass.SeasonPassType && row.Id == pass.seasonId && row.IsPremium == 0);
        var (lastStep, cost) = (rows.Max(row => row.Step), call.Data.GetGameConfigValueInt("BuyGoldSeasonPassPointCost"));
        Refusal.Unless(pass.normalStep >= lastStep);
        Refusal.Unless(pass.questPoint - rows.Max(row => row.NeedPoint) - (pass.normalStep - lastStep) * cost >= cost);
        pass.normalStep++;
        call.Goods.Give(RewardType.Gold, 0, GoldForSurplus);
        return new RewardSeasonPassGoldResponse { passType = pass.passType, normalStep = pass.normalStep };
    }
}
