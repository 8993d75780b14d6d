using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>
/// Handles requests for dungeons that are open during an event. Players clear the difficulties in order, and each difficulty only once per event.
/// </summary>
internal static class EventDungeonPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetEventBossDungeonRequest, GetEventBossDungeonResponse>("/lobby/getEventBossDungeon", (call, request) => new()
        {
            eventBossDungeon = RecordOf(call, request.subId),
            eventType = request.eventType,
            subId = request.subId,
        });
        routes.Add<StartEventBossDungeonRequest, StartEventBossDungeonResponse>("/battle/startEventBossDungeon", Start);
        routes.AddReport<FinishEventBossDungeonRequest, FinishEventBossDungeonResponse>("/battle/finishEventBossDungeon", Finish);
    }

    private static StartEventBossDungeonResponse Start(Call call, StartEventBossDungeonRequest request)
    {
        NeedRunning(call, request.eventType, request.subId);
        var step = call.Data.GetEventBossDungeon(request.subId, request.difficulty) ?? throw new Refusal();
        return new StartEventBossDungeonResponse
        {
            difficulty = request.difficulty,
            dungeonId = step.Id,
            stageBattle = request.difficulty == RecordOf(call, request.subId).clearDifficulty + 1
                ? Battles.Open(call, BattleKind.EventDungeon, step.SceneId, presetId: 0, request.difficulty, request.subId)
                : GoOn(call, request),
            subId = request.subId,
        };
    }

    /// <summary>Continues a battle that began before the event restarted. Refuses the request if there is no such battle.</summary>
    /// <remarks>The difficulty can't be compared with the player's progress, because the restart has reset the progress.</remarks>
    private static ServerStageBattle GoOn(Call call, StartEventBossDungeonRequest request)
    {
        var battle = call.Player.Battle;
        Refusal.Unless((battle.kind, battle.difficulty, battle.subId) == (BattleKind.EventDungeon, request.difficulty, request.subId)
            && MonthlyEvents.HasRestarted(call, battle.subId, battle.started));
        return Battles.Reopen(call);
    }

    /// <summary>Ends a battle and gives its reward.</summary>
    private static FinishEventBossDungeonResponse Finish(Call call, FinishEventBossDungeonRequest request)
    {
        var battle = Battles.Close(call, BattleKind.EventDungeon, request.token);
        Refusal.Unless((battle.difficulty, battle.subId) == (request.difficulty, request.subId));
        var step = call.Data.GetEventBossDungeon(request.subId, request.difficulty) ?? throw new Refusal();
        var record = RecordOf(call, request.subId);
        // A battle from before the event's restart doesn't count towards the new month's progress.
        if (!MonthlyEvents.HasRestarted(call, battle.subId, battle.started)) record.clearDifficulty = record.rewardDifficulty = request.difficulty;
        call.Goods.Give(step.RewardTypes, step.RewardIds, step.RewardCounts);
        return new FinishEventBossDungeonResponse { difficulty = request.difficulty, eventBossDungeon = record };
    }

    private static void NeedRunning(Call call, int eventType, int subId) =>
        Refusal.Unless(
            call.Data.GetEventData().Exists(row => (int)row.EGameEventType == eventType && row.SubId == subId
                && ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, call.Now)),
            ServerErrorCode.EVENT_PERIOD_ENDED);

    private static ServerEventBossDungeon RecordOf(Call call, int subId)
    {
        Refusal.Unless(call.Data.GetEventBossDungeon(subId).Count > 0);
        var records = call.Player.Modes.eventDungeons;
        var record = records.Find(one => one.eventId == subId);
        if (record == null) records.Add(record = new ServerEventBossDungeon { eventId = subId });
        return record;
    }
}
