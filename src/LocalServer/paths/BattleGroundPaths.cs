/*
 * Runs the battle ground, a weekly mode in which players compete for a score. Start checks access
 * and the squad and opens a battle, and Finish closes it, checks the reported result, updates the
 * best score and gives the drops. Get returns the standing, and Reward pays out a ranking reward
 * that is waiting. The best score and the earlier ranking are kept in the player's Modes, while
 * BattleGrounds works out the ranking.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class BattleGroundPaths
{
    /// <summary>
    /// The highest score that Finish accepts, including this value itself.
    /// </summary>
    private const int GreatestScore = 10_000_000;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetBattleGroundRequest, GetBattleGroundResponse>("/battle/getBattleGround", Get);
        routes.Add<StartBattleGroundRequest, StartBattleGroundResponse>("/battle/startBattleGround", Start);
        routes.AddReport<FinishBattleGroundRequest, FinishBattleGroundResponse>("/battle/finishBattleGround", Finish, isAlone: true);
        routes.AddShared<RewardBattleGroundRankingRequest, RewardBattleGroundRankingResponse>("/lobby/battleGround/reward", Reward);
    }

    private static GetBattleGroundResponse Get(Call call, GetBattleGroundRequest request)
    {
        var modes = call.Player.Modes;
        return new GetBattleGroundResponse
        {
            prevRanking = modes.battleGroundBefore,
            battleGround = modes.battleGround,
            rankingInfo = BattleGrounds.Ranking(call),
            dailyDungeon = modes.dailyDungeons,
        };
    }

    /// <summary>Starts a battle. The response doesn't contain the attempts left, because the client subtracts the attempt itself.</summary>
    private static StartBattleGroundResponse Start(Call call, StartBattleGroundRequest request)
    {
        Stages.NeedOpen(call, ContentsOpenType.BattleGround);
        WeeklyModes.NeedOpen(call);
        // These checks and the choice of the preset come before the battle is opened, so a refused
        // squad leaves no open battle behind.
        SquadRules.NeedFull(call, request.presetId);
        SquadRules.Choose(call, (int)PresetBattleMode.BattleGround, request.presetId);
        return new StartBattleGroundResponse
        {
            presetId = request.presetId,
            stageBattle = Battles.Open(call, BattleKind.BattleGround, Stages.SceneOf(call, SceneType.BattleGround), request.presetId),
        };
    }

    private static FinishBattleGroundResponse Finish(Call call, FinishBattleGroundRequest request)
    {
        // The scene comes from the closed battle, because the request's round is checked against
        // that scene's limit.
        var scene = call.Data.GetBattleScene(Battles.Close(call, BattleKind.BattleGround, request.token).sceneId)!;
        Refusal.Unless(request.score is >= 0 and <= GreatestScore && request.round >= 0 && request.round <= scene.MaxRoundCount);
        var modes = call.Player.Modes;
        // The old best score is kept for the response before it is overwritten. With a best of 500
        // and a new score of 300, the best stays 500 and lastScore is 300.
        var before = modes.battleGround.bestScore;
        modes.battleGround.bestScore = Math.Max(before, request.score);
        // Drops marked as round rewards are multiplied by the reported rounds, and others are
        // given once. After 12 rounds a round reward counts 12 times, and after 0 rounds it counts
        // 0 times.
        foreach (var drop in call.Data.GetSceneDrop(scene.Id)) Drops.Give(call, drop, drop.IsRoundReward == 0 ? 1 : request.round);
        call.Quests.Count(QuestEventType.BattleGroundClear);
        return new FinishBattleGroundResponse
        {
            bestScore = modes.battleGround.bestScore,
            lastScore = request.score,
            prevBestScore = before,
            prevRanking = modes.battleGroundBefore,
            battleGround = modes.battleGround,
            rankingInfo = BattleGrounds.Ranking(call),
            dailyDungeon = modes.dailyDungeons,
        };
    }

    private static RewardBattleGroundRankingResponse Reward(Call call, RewardBattleGroundRankingRequest request)
    {
        // TakeReward returns null when there is nothing to claim, and the request is then refused.
        RankingRewards.Give(call, BattleGrounds.TakeReward(call, call.Player) ?? throw new Refusal());
        return new RewardBattleGroundRankingResponse();
    }
}
