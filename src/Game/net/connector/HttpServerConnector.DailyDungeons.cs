/*
 * Loads, starts, clears and sweeps daily dungeons. A battle begins with StartDailyDungeon and ends
 * with ClearDailyDungeon, which needs the scene id and token of the started battle.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetDailyDungeon() =>
        Send("/battle/getDailyDungeon", new GetDailyDungeonRequest(), GetDailyDungeonResponseHandler.Instance);

    /// <summary>
    /// Reads the preset at the moment of the call, so the player's selection must be stored in
    /// ClientLocalDataStore before.
    /// </summary>
    public void StartDailyDungeon(DailyDungeonType dungeonType, int difficulty) =>
        StartBattle("/battle/startDailyDungeon", new StartDailyDungeonRequest
        {
            dungeonType = (int)dungeonType,
            difficulty = difficulty,
            presetId = ClientLocalDataStore.Instance.LastSelectedPresetId,
        }, StartDailyDungeonResponseHandler.Instance);

    /// <summary>
    /// If the request fails, onFailed runs before the response handler receives the error.
    /// </summary>
    public void ClearDailyDungeon(ServerStageBattle stageBattle, int difficulty, Action? onFailed = null) =>
        Send("/battle/clearDailyDungeon",
            new ClearDailyDungeonRequest { sceneId = stageBattle.sceneId, token = stageBattle.token, difficulty = difficulty },
            ClearDailyDungeonResponseHandler.Instance, onFailed);

    /// <summary>
    /// Needs no started battle and so no token. The dungeon is named by its scene id here, not by
    /// its type.
    /// </summary>
    public void SweepDailyDungeon(int sceneId, int difficulty) =>
        Send("/battle/sweepDailyDungeon",
            new SweepDailyDungeonRequest { sceneId = sceneId, difficulty = difficulty },
            SweepDailyDungeonResponseHandler.Instance);

    public void GetDailyDungeonFormation(DailyDungeonType dungeonType) =>
        Send("/battle/getDailyDungeonFormation",
            new GetDailyDungeonFormationRequest { dungeonType = (int)dungeonType },
            GetDailyDungeonFormationResponseHandler.Instance);
}
