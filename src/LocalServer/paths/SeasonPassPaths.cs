/*
 * Pays out the season pass: step rewards on a free and a premium track, pass quests, and gold for
 * surplus points. Progress on a track is a single number, normalStep or premiumStep, which is the
 * last step claimed. RewardStep and RewardGold both load the pass through Find, let
 * SeasonPassSteps work out what is due, and write the new number back. Pass quests are separate
 * and use a rewarded flag per quest.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class SeasonPassPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetSeasonPassRequest, GetSeasonPassResponse>(
            "/quest/getSeasonPass", (call, _) => new() { quests = call.Quests.ToTell().passQuests, rewards = call.Player.Tasks.passRewards });
        routes.Add<RewardSeasonPassStepRequest, RewardSeasonPassStepResponse>("/quest/rewardSeasonPassStep", RewardStep);
        routes.Add<RewardSeasonPassQuestRequest, RewardSeasonPassQuestResponse>("/quest/rewardSeasonPassQuest", RewardQuest);
        routes.Add<RewardSeasonPassGoldRequest, RewardSeasonPassGoldResponse>("/quest/rewardSeasonPassGold", RewardGold);
    }

    /// <summary>
    /// Refuses a missing pass and one whose seasonId is 0, so the callers can use the result
    /// without a null check.
    /// </summary>
    private static ServerSeasonPassReward Find(Call call, int passType) =>
        SeasonPasses.Of(call, (SeasonPassType)passType) is { seasonId: not 0 } pass ? pass : throw new Refusal();

    /// <summary>Gives the rewards of a step and of all unclaimed steps below it, because only the last claimed step is saved.</summary>
    private static RewardSeasonPassStepResponse RewardStep(Call call, RewardSeasonPassStepRequest request)
    {
        var pass = Find(call, request.passType);
        var before = (pass.normalStep, pass.premiumStep);
        var steps = new SeasonPassSteps(call.Data, pass);
        // If steps 4, 5 and 6 are waiting and step 5 is requested, 4 and 5 are paid and the
        // track's number becomes 5. A request for everything ignores the step and the isPremium
        // flag, and claims on both tracks.
        bool IsAsked(ClientSeasonPassReward row) => steps.IsWaiting(row) && (request.isAllReceive || row.Step <= request.step);
        if (request.isAllReceive || !request.isPremium) pass.normalStep = Claim(call, steps.Free.FindAll(IsAsked), pass.normalStep);
        if (request.isAllReceive || request.isPremium) pass.premiumStep = Claim(call, steps.Premium.FindAll(IsAsked), pass.premiumStep);
        // Claim returns the old number when nothing was waiting, so two unchanged numbers mean
        // that no reward was given and the request is refused.
        Refusal.If(before == (pass.normalStep, pass.premiumStep));
        return new RewardSeasonPassStepResponse { passType = pass.passType, normalStep = pass.normalStep, premiumStep = pass.premiumStep };
    }

    /// <summary>
    /// Gives the waiting rewards and returns the new last step, or the given one if the list is
    /// empty. The ascending order matters: the number returned is that of the final row, so it must
    /// be the highest. In another order, a lower number would be saved than the steps already paid.
    /// </summary>
    private static int Claim(Call call, List<ClientSeasonPassReward> waiting, int last)
    {
        foreach (var row in waiting.OrderBy(row => row.Step))
        {
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
            last = row.Step;
        }

        return last;
    }

    private static RewardSeasonPassQuestResponse RewardQuest(Call call, RewardSeasonPassQuestRequest request)
    {
        // The rows come from the requested pass type only, so a quest id of another pass finds
        // nothing and is refused below.
        var done = call.Data.GetSeasonPassQuest((SeasonPassType)request.passType).FindAll(
            row => (request.isAllReceive || row.Id == request.questId) && call.Quests.IsWaiting(row));
        Refusal.Unless(done.Count > 0);
        foreach (var row in done)
        {
            call.Player.Tasks.passQuests.Find(one => one.id == row.Id)!.rewarded = 1;
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        }

        return new RewardSeasonPassQuestResponse { rewardQuestIds = done.ConvertAll(row => row.Id) };
    }

    /// <summary>
    /// Exchanges points beyond the last step for gold. Each exchange is saved as a further claimed step, so that its points can't be used twice.
    /// </summary>
    private static RewardSeasonPassGoldResponse RewardGold(Call call, RewardSeasonPassGoldRequest request)
    {
        var pass = Find(call, request.passType);
        var steps = new SeasonPassSteps(call.Data, pass);
        Refusal.Unless(steps.CanExchange);
        // The request names no amount: the whole surplus is exchanged at once. Only normalStep is
        // raised for it, and premiumStep stays as it was.
        call.Goods.Give(RewardType.Gold, 0, steps.SurplusGold);
        pass.normalStep += steps.Exchanges;
        return new RewardSeasonPassGoldResponse { passType = pass.passType, normalStep = pass.normalStep };
    }
}
