/*
 * Turns the client's stage requests into changes to the player's state, with checks made before
 * anything is given. A battle spans two calls: Start opens it through Battles.Open, then Finish
 * closes it and hands the report to StageRun, which gives the rewards. Sweep grants drops without
 * opening a battle, so it relies on an earlier clear of the same stage. The two lobby handlers pay
 * out for rounds and missions already recorded in the player's progress, and mark them there so
 * that a repeated request is refused.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles stage battles, their stories, and the rewards for rounds and missions.</summary>
internal static class StagePaths
{
    public static void Add(Routes routes)
    {
        routes.Add<StartStageBattleRequest, StartStageBattleResponse>("/battle/startStageBattle", Start);
        routes.AddReport<ClearStageBattleRequest, ClearStageBattleResponse>("/battle/clearStageBattle", Finish);
        routes.Add<SweepStageBattleRequest, SweepStageBattleResponse>("/battle/sweepStageBattle", Sweep);
        routes.Add<FinishBattleSceneStoryRequest, FinishBattleSceneStoryResponse>("/battle/finishBattleSceneStory", FinishStory, isInBattle: true);
        routes.Add<RewardStageRoundRequest, RewardStageRoundResponse>("/lobby/rewardStageRound", RewardRound);
        routes.Add<RewardStageBattleMissionRequest, RewardStageBattleMissionResponse>("/lobby/rewardStageBattleMission", RewardMissions);
    }

    /// <summary>Starts a stage if the player has unlocked it in at least one mode.</summary>
    /// <remarks>The client sends the mode and the difficulty only when the battle ends. Then <see cref="StageRun"/> checks them.</remarks>
    private static StartStageBattleResponse Start(Call call, StartStageBattleRequest request)
    {
        var scene = Stages.Find(call, request.sceneId);
        // Check only the lowest difficulty, because it is unlocked first.
        Refusal.Unless(Enum.GetValues<StageBattleMode>().Any(mode => Stages.IsOpen(call, mode, scene, WorldDifficulty.Normal)));
        SquadRules.NeedFull(call, request.presetId);
        // Continuing needs both the client's wish and an open stage battle for this same scene.
        // With another kind of battle, another scene or no battle at all, the flag is false even
        // if the client asked to continue.
        var isGoingOn = request.isContinue && call.Player.Battle is { kind: BattleKind.Stage } battle && battle.sceneId == scene.Id;
        SquadRules.Choose(call, request.battleMode, request.presetId);
        return new StartStageBattleResponse
        {
            account = call.Player.Account,
            stageBattle = Battles.Open(call, BattleKind.Stage, scene.Id, request.presetId, isGoingOn: isGoingOn),
            presetId = request.presetId,
            battleMode = request.battleMode,
            isContinue = request.isContinue,
            isRetry = request.isRetry,
        };
    }

    private static ClearStageBattleResponse Finish(Call call, ClearStageBattleRequest request)
    {
        var battle = Battles.Close(call, BattleKind.Stage, request.token);
        // The scene comes from the battle that Start opened, so a report for a different scene is
        // refused before StageRun can reward it.
        Refusal.Unless(battle.sceneId == request.sceneId);
        var run = new StageRun(call, request, battle.started);
        run.Reward();
        return run.MakeResponse();
    }

    private static SweepStageBattleResponse Sweep(Call call, SweepStageBattleRequest request)
    {
        var scene = Stages.Find(call, request.sceneId);
        var difficulty = (WorldDifficulty)request.worldDifficulty;
        // Both ends are inclusive. Zero and negative counts are refused here, before the count is
        // used for the price, the loop and the quest.
        Refusal.Unless(request.sweepCount >= 1 && request.sweepCount <= call.Data.GetGameConfigValueInt("MaxSweepCount"));
        // The clear must be in NormalMode and at the requested difficulty; a clear at another
        // difficulty doesn't count.
        Refusal.Unless(Stages.IsCleared(call, StageBattleMode.NormalMode, scene, difficulty));
        // The price covers the whole sweepCount, so it is paid once, ahead of the loop, and not
        // again for each sweep.
        var price = call.Prices.Sweep(scene, request.sweepCount);
        call.Goods.PayItem(ItemType.SweepTicket, price.Tickets);
        call.Goods.PayEntrancePoint(price.EntrancePoints);
        var rounds = Stages.RoundsOf(call, scene, difficulty);
        // Drops are given separately for each sweep, from rounds looked up once. Sweeping needs an
        // earlier clear, so isFirst is false on each pass.
        for (var i = 0; i < request.sweepCount; i++) Stages.GiveDrops(call, scene, difficulty, rounds, isFirst: false);
        call.Quests.Count(QuestEventType.StageClear, request.sweepCount, scene.Id, request.worldDifficulty);
        return new SweepStageBattleResponse
        {
            sceneId = request.sceneId,
            worldDifficulty = request.worldDifficulty,
            sweepCount = request.sweepCount,
        };
    }

    private static FinishBattleSceneStoryResponse FinishStory(Call call, FinishBattleSceneStoryRequest request)
    {
        // A story id counts as valid if it has at least one dialog in the tables.
        Refusal.Unless(call.Data.GetCharacterStoryDialogs(request.storyId).Count > 0);
        var story = new ServerBattleSceneStory { storyId = request.storyId };
        // A story is stored once. Finishing it again adds nothing, but the client still gets a
        // normal answer.
        if (!call.Player.Progress.stories.Exists(one => one.storyId == story.storyId)) call.Player.Progress.stories.Add(story);
        return new FinishBattleSceneStoryResponse { story = story };
    }

    private static RewardStageRoundResponse RewardRound(Call call, RewardStageRoundRequest request)
    {
        var (sceneId, difficulty, round) = (request.sceneId, request.difficulty, request.round);
        var row = call.Data.GetStageRoundRewardData().Find(one => (one.SceneId, one.Difficulty, one.Round) == (sceneId, difficulty, round));
        // If the player has no record for this stage, the comparison with null is false and the
        // request is refused. With clearedRound 3, rounds up to 3 pass and round 4 is refused.
        Refusal.Unless(row != null && Stages.RecordOf(call, StageBattleMode.NormalMode, sceneId, difficulty)?.clearedRound >= round);
        var claimed = call.Player.Progress.roundRewards;
        Refusal.If(claimed.Exists(one => (one.sceneId, one.difficulty, one.round) == (sceneId, difficulty, round)));
        var reward = new ServerStageRoundReward { sceneId = sceneId, difficulty = difficulty, round = round };
        // This entry is what the check above looks for, so it must be saved along with giving the
        // reward.
        claimed.Add(reward);
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new RewardStageRoundResponse { stageRoundReward = reward };
    }

    private static RewardStageBattleMissionResponse RewardMissions(Call call, RewardStageBattleMissionRequest request)
    {
        // FindAll returns a new list that holds the same mission objects. Setting rewarded on them
        // below therefore changes the player's progress and the response together.
        var missions = call.Player.Progress.missions.FindAll(one =>
            one.sceneId == request.sceneId && one.worldDifficulty == request.worldDifficulty && one is { succeed: true, rewarded: false });
        Refusal.Unless(missions.Count > 0);
        foreach (var row in call.Data.GetStageBattleMissions(request.sceneId, request.worldDifficulty))
        {
            // Table rows and missions are matched by order. Rows whose mission hasn't succeeded,
            // or was rewarded earlier, have no match and are skipped.
            if (missions.Find(one => one.order == row.Order) is not { } mission) continue;
            mission.rewarded = true;
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        }

        return new RewardStageBattleMissionResponse { stageBattleMissions = missions };
    }
}
