/*
 * Runs the daily dungeons, which have difficulties that open one after another and a limited
 * number of attempts. Start checks the attempt without using it, and Finish uses it once the
 * battle is won. Sweep skips the battle for a difficulty that is already cleared and uses the
 * attempt at once. Both pay through Reward, and Keep saves the best difficulty in the player's
 * scene records, where BestOf reads it to decide what may be started or swept.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class DailyDungeonPaths
{
    /// <summary>The number to add to the type of a dungeon to get the mode of its saved formation.</summary>
    private const int FormationMode = 100;

    public static void Add(Routes routes)
    {
        routes.Add<GetDailyDungeonRequest, GetDailyDungeonResponse>("/battle/getDailyDungeon", Get);
        routes.Add<GetDailyDungeonFormationRequest, GetDailyDungeonFormationResponse>("/battle/getDailyDungeonFormation", (call, request) => new()
        {
            formation = SavedFormations.Of(call.Player, FormationMode + request.dungeonType),
            dungeonType = request.dungeonType,
        });
        routes.Add<StartDailyDungeonRequest, StartDailyDungeonResponse>("/battle/startDailyDungeon", Start);
        routes.AddReport<ClearDailyDungeonRequest, ClearDailyDungeonResponse>("/battle/clearDailyDungeon", Finish);
        routes.Add<SweepDailyDungeonRequest, SweepDailyDungeonResponse>("/battle/sweepDailyDungeon", Sweep);
    }

    private static GetDailyDungeonResponse Get(Call call, GetDailyDungeonRequest request) => new()
    {
        dailyDungeon = call.Player.Modes.dailyDungeons,
        advertisementRewards = call.Player.Trade.adverts,
        formation = SavedFormations.Of(call.Player, FormationMode + 1, FormationMode + 2, FormationMode + 3),
    };

    /// <summary>Starts a daily dungeon. The battle uses up an attempt only if the player wins.</summary>
    private static StartDailyDungeonResponse Start(Call call, StartDailyDungeonRequest request)
    {
        var type = (DailyDungeonType)request.dungeonType;
        // The type comes from the client as a number, so values that aren't a normal daily dungeon
        // are refused before a scene is searched.
        Refusal.Unless(type.IsNormalDailyDungeon());
        Stages.NeedOpen(call, ContentsOpenType.DailyDungeon);
        var scene = call.Data.GetBattleScene().Find(row => row.ESceneType == SceneType.DailyDungeon && row.EDailyDungeonType == type)
            ?? throw new Refusal();
        Refusal.Unless(request.difficulty >= 1 && request.difficulty <= scene.MaxDifficulty);
        // A player can go one step above the best cleared difficulty. With a best of 4, difficulty
        // 5 can be started but 6 can't, and without a record just difficulty 1 is open.
        Refusal.Unless(request.difficulty <= BestOf(call, scene.Id) + 1);
        Refusal.Unless(DailyEntries.Of(call.Player, type).entranceCount > 0, ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
        SquadRules.Choose(call, (int)scene.EPresetBattleMode, request.presetId);
        return new StartDailyDungeonResponse
        {
            stageBattle = Battles.Open(call, BattleKind.DailyDungeon, scene.Id, request.presetId, request.difficulty),
            presetBattleMode = (int)scene.EPresetBattleMode,
            presetId = request.presetId,
        };
    }

    private static ClearDailyDungeonResponse Finish(Call call, ClearDailyDungeonRequest request)
    {
        var battle = Battles.Close(call, BattleKind.DailyDungeon, request.token);
        // The reward below depends on the scene and difficulty in the request, so both must be the
        // ones the battle was started with.
        Refusal.Unless((battle.sceneId, battle.difficulty) == (request.sceneId, request.difficulty));
        // Remembers the gold from before the reward, so that the response can show the gain as the
        // difference.
        var gold = call.Player.Account.gold;
        // Must be read before Keep raises the record below, or a first clear would look like a
        // repeated one and miss its first rewards.
        var isNew = request.difficulty > BestOf(call, request.sceneId);
        DailyEntries.UseAfter(call.Player, TypeOf(call, request.sceneId), battle);
        var entries = Reward(call, request.sceneId, request.difficulty, isNew);
        return new ClearDailyDungeonResponse
        {
            account = call.Player.Account,
            sceneId = request.sceneId,
            gold = call.Player.Account.gold - gold,
            battleScene = Keep(call, request.sceneId, request.difficulty),
            dailyDungeon = entries,
            isClearNewDifficulty = isNew,
        };
    }

    private static SweepDailyDungeonResponse Sweep(Call call, SweepDailyDungeonRequest request)
    {
        // Just cleared difficulties can be swept. Without a record the best is 0, so every
        // difficulty is refused.
        Refusal.Unless(request.difficulty >= 1 && request.difficulty <= BestOf(call, request.sceneId));
        // TypeOf also refuses scenes that aren't daily dungeons, so a cleared stage can't be swept
        // through this request.
        DailyEntries.Use(call.Player, TypeOf(call, request.sceneId));
        return new SweepDailyDungeonResponse { dailyDungeon = Reward(call, request.sceneId, request.difficulty, isFirst: false) };
    }

    private static DailyDungeonType TypeOf(Call call, int sceneId) =>
        call.Data.GetBattleScene(sceneId) is { ESceneType: SceneType.DailyDungeon } scene ? scene.EDailyDungeonType : throw new Refusal();

    /// <summary>
    /// Gives the drops of one difficulty, counts the quest event and returns the attempts. Callers
    /// use up the attempt first, so that the returned entry shows what is left.
    /// </summary>
    private static ServerDailyDungeon Reward(Call call, int sceneId, int difficulty, bool isFirst)
    {
        foreach (var drop in call.Data.GetSceneDrop(sceneId))
            if (drop.Difficulty == difficulty && (drop.IsFirstReward == 0 || isFirst)) Drops.Give(call, drop);
        call.Quests.Count(QuestEventType.DailyDungeonClear);
        return DailyEntries.Of(call.Player, TypeOf(call, sceneId));
    }

    /// <summary>
    /// Gives 0 for a dungeon without a record, which makes difficulty 1 the first one that can be
    /// started.
    /// </summary>
    private static int BestOf(Call call, int sceneId) => Find(call, sceneId)?.clearDifficulty ?? 0;

    /// <summary>
    /// Searches with the same mode and world difficulty that Keep writes. If one of them changed
    /// alone, saved records would no longer be found.
    /// </summary>
    private static ServerBattleScene? Find(Call call, int sceneId) =>
        Stages.RecordOf(call, StageBattleMode.NormalMode, sceneId, (int)WorldDifficulty.Normal);

    /// <summary>Saves the highest cleared difficulty. The record's number of cleared rounds is only used for stages.</summary>
    private static ServerBattleScene Keep(Call call, int sceneId, int difficulty)
    {
        var record = Find(call, sceneId);
        if (record == null)
        {
            record = new ServerBattleScene
            {
                sceneId = sceneId,
                worldDifficulty = (int)WorldDifficulty.Normal,
                mode = (int)StageBattleMode.NormalMode,
            };
            call.Player.Progress.scenes.Add(record);
        }

        // Clearing a lower difficulty again must not lower the record. With 5 saved, a clear of 3
        // leaves it at 5.
        record.clearDifficulty = Math.Max(record.clearDifficulty, difficulty);
        return record;
    }
}
