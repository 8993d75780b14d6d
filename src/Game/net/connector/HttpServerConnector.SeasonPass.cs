/*
 * Sends the season pass requests: one fetches the passes and three claim rewards. Send writes the
 * JSON during the call, then posts it or queues it behind the running request, so each method
 * returns before there is a result. The answer goes to the handler instance named in the call.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetSeasonPass() =>
        Send("/quest/getSeasonPass", new GetSeasonPassRequest(), GetSeasonPassResponseHandler.Instance);

    /// <summary>
    /// passType travels as the enum's number, so renumbering SeasonPassType would change what the
    /// server receives.
    /// </summary>
    public void RewardSeasonPassStep(SeasonPassType passType, int step, bool isPremium, bool isAllReceive) =>
        Send("/quest/rewardSeasonPassStep", new RewardSeasonPassStepRequest
        {
            passType = (int)passType,
            isPremium = isPremium,
            step = step,
            isAllReceive = isAllReceive,
        }, RewardSeasonPassStepResponseHandler.Instance);

    public void RewardSeasonPassQuest(SeasonPassType passType, int questId, bool isAllReceive) =>
        Send("/quest/rewardSeasonPassQuest",
            new RewardSeasonPassQuestRequest { passType = (int)passType, questId = questId, isAllReceive = isAllReceive },
            RewardSeasonPassQuestResponseHandler.Instance);

    public void RewardSeasonPassGold(SeasonPassType passType) =>
        Send("/quest/rewardSeasonPassGold",
            new RewardSeasonPassGoldRequest { passType = (int)passType },
            RewardSeasonPassGoldResponseHandler.Instance);
}
