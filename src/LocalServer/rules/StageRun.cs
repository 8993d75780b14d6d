/*
 * Checks a client's battle report, applies it to the player's state and builds the answer. The
 * constructor refuses impossible or locked runs first, then finds the record and notes the gold
 * and account level. Reward must run once after that, and MakeResponse last, because the answer
 * contains the gold gained since construction and the missions that Reward has collected.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Handles the report of a stage battle, won or lost.</summary>
internal sealed class StageRun
{
    /// <summary>The highest number of kills that is accepted. No run has that many enemies.</summary>
    private const int MostKills = 10000;

    private readonly Call call;
    private readonly ClearStageBattleRequest report;
    private readonly DateTime started;
    private readonly ClientBattleScene scene;
    private readonly StageBattleMode mode;
    private readonly WorldDifficulty difficulty;
    private readonly bool isCleared;
    private readonly int paidRound;
    /// <summary>
    /// The entry in the player's progress itself, not a copy, so changes to it change the player's
    /// state.
    /// </summary>
    private readonly ServerBattleScene record;
    private readonly int goldBefore;
    private readonly int levelBefore;
    private List<ServerStageBattleMission> missions = [];

    public StageRun(Call call, ClearStageBattleRequest report, long started)
    {
        (this.call, this.report, this.started) = (call, report, CodeHelper.ConvertUnixTimeStampToUTCTime(started));
        scene = Stages.Find(call, report.sceneId);
        (mode, difficulty) = ((StageBattleMode)report.mode, (WorldDifficulty)report.worldDifficulty);
        // A cast from int accepts any number, so undefined modes and difficulties outside this
        // range must be refused before they are used in lookups.
        Refusal.Unless(Enum.IsDefined(mode) && difficulty is >= WorldDifficulty.Normal and <= WorldDifficulty.Hell5);
        Refusal.Unless(Stages.IsOpen(call, mode, scene, difficulty));
        Stages.NeedOpen(call, mode.GetContentsOpenType());
        var rounds = Stages.RoundsOf(call, scene, difficulty);
        Refusal.Unless(report.clearedRound >= 0 && report.clearedRound <= rounds);
        Refusal.Unless(report.killMonsterCount is >= 0 and <= MostKills);
        isCleared = report.clearedRound == rounds;
        // The tutorial battle can be played only once, so even players who lose it get the whole reward.
        paidRound = scene.IsTutorialScene() ? rounds : report.clearedRound;
        // Must come after the checks, because it may add a record to the player's progress.
        record = FindRecord();
        (goldBefore, levelBefore) = (call.Player.Account.gold, call.Data.GetAccountLevel(call.Player.Account.exp));
    }

    public void Reward()
    {
        // Compare before the next line raises the record. In a stage of 5 rounds, a record of 3
        // and a paid round of 5 make this the first clear; the next time, 5 < 5 is false.
        var isFirst = record.clearedRound < paidRound;
        record.clearedRound = Math.Max(record.clearedRound, paidRound);
        if (mode == StageBattleMode.NormalMode) Stages.GiveDrops(call, scene, difficulty, paidRound, isFirst, started);
        else RewardMode();
        // Uses the real result, not paidRound, so a lost tutorial battle gives its drops but no
        // missions and no StageClear count.
        if (isCleared)
        {
            missions = NewMissions();
            call.Quests.Count(QuestEventType.StageClear, 1, scene.Id, report.worldDifficulty);
        }

        if (report.killMonsterCount > 0) call.Quests.Count(QuestEventType.MonsterKill, report.killMonsterCount);
    }

    public ClearStageBattleResponse MakeResponse() => new()
    {
        account = call.Player.Account,
        sceneId = scene.Id,
        worldDifficulty = report.worldDifficulty,
        mode = report.mode,
        clearedSceneId = scene.Id,
        gold = call.Player.Account.gold - goldBefore,
        battleScene = record,
        isClear = isCleared,
        stageBattleMissions = missions,
        prevAccountLevel = levelBefore,
    };

    private ServerBattleScene FindRecord()
    {
        if (Stages.RecordOf(call, mode, scene.Id, report.worldDifficulty) is { } known) return known;
        var made = new ServerBattleScene { sceneId = scene.Id, worldDifficulty = report.worldDifficulty, mode = report.mode };
        // Added even if no round was cleared. TutorialBattle takes an existing record to mean that
        // the tutorial's rewards have been given, and then doesn't mail them.
        call.Player.Progress.scenes.Add(made);
        return made;
    }

    /// <summary>Gives the reward in all modes except the normal one. These modes have a single reward, for clearing the whole stage.</summary>
    private void RewardMode()
    {
        // If the tables have no reward for this stage, the record isn't marked as rewarded.
        if (!isCleared || record.rewarded || call.Data.GetStageTwoXReward(mode, scene.Id, report.worldDifficulty) is not { } row) return;
        record.rewarded = true;
        call.Goods.Give(row.RewardTypes, row.RewardIds, row.RewardCounts);
    }

    private List<ServerStageBattleMission> NewMissions()
    {
        var known = call.Player.Progress.missions;
        // Starts from the table's rows, so unknown or repeated orders in the report have no
        // effect. The mode isn't compared, so a mission counts once across modes. ToList must run
        // before known grows, or the query would find its own rows there and return nothing.
        var made = call.Data.GetStageBattleMissions(scene.Id, report.worldDifficulty)
            .Where(row => report.clearedBattleMissionOrders.Contains(row.Order))
            .Where(row => !known.Exists(one => (one.sceneId, one.worldDifficulty, one.order) == (row.SceneId, row.Difficulty, row.Order)))
            .Select(row => new ServerStageBattleMission
            {
                sceneId = row.SceneId, worldDifficulty = row.Difficulty, order = row.Order, succeed = true,
            })
            .ToList();
        known.AddRange(made);
        return made;
    }
}
