/*
 * Loads, starts and finishes the boss dungeons of events. The event type and sub id identify the
 * dungeon in each request, so the caller must pass the same pair from start to finish.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetEventBossDungeon(GameEventType eventType, int subId) =>
        Send("/lobby/getEventBossDungeon",
            new GetEventBossDungeonRequest { eventType = (int)eventType, subId = subId },
            GetEventBossDungeonResponseHandler.Instance);

    public void StartEventBossDungeon(int difficulty, GameEventType eventType, int subId)
    {
        // Set before the request goes out, so the value is there whatever the server answers. A
        // refused start doesn't reset it here.
        ClientLocalDataStore.Instance.LastStartedBattleEventType = eventType;
        var request = new StartEventBossDungeonRequest { difficulty = difficulty, eventType = (int)eventType, subId = subId };
        StartBattle("/battle/startEventBossDungeon", request, StartEventBossDungeonResponseHandler.Instance);
    }

    /// <summary>
    /// Takes only the token from the battle, and not the scene id as ClearDailyDungeon does.
    /// </summary>
    public void FinishEventBossDungeon(
        ServerStageBattle stageBattle, int difficulty, GameEventType eventType, int subId, Action? onFailed = null) =>
        Send("/battle/finishEventBossDungeon", new FinishEventBossDungeonRequest
        {
            token = stageBattle.token,
            difficulty = difficulty,
            eventType = (int)eventType,
            subId = subId,
        }, FinishEventBossDungeonResponseHandler.Instance, onFailed);
}
