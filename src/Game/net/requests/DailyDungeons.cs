/*
 * Defines the messages of the daily dungeons: reading them, starting, clearing and sweeping one,
 * and loading a saved formation. Each handler gives its base class a lambda for one observer
 * method, but the observer type varies: a start goes to the general IServerResponseObserver, a
 * clear to the battle observer and the rest to the lobby. Clearing is the only step that also
 * reports to the analytics.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDailyDungeonRequest : HttpResponse;

public class GetDailyDungeonResponse : HttpResponse
{
    public List<ServerDailyDungeon> dailyDungeon = [];
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public SavedFormation? formation;
}

public sealed class GetDailyDungeonResponseHandler
    : TypedResponseHandler<GetDailyDungeonResponseHandler, GetDailyDungeonResponse, IServerLobbyResponseObserver>
{
    private GetDailyDungeonResponseHandler() : base((lobby, response) => lobby.OnGetDailyDungeon(response)) { }
}

/// <summary>
/// A start identifies the dungeon by dungeonType and difficulty, whereas clearing and sweeping use
/// a sceneId instead of the type.
/// </summary>
public class StartDailyDungeonRequest : HttpResponse { public int dungeonType, difficulty, presetId; }

public class StartDailyDungeonResponse : HttpResponse
{
    public ServerStageBattle? stageBattle;
    public int presetBattleMode, presetId;
}

public sealed class StartDailyDungeonResponseHandler
    : TypedResponseHandler<StartDailyDungeonResponseHandler, StartDailyDungeonResponse, IServerResponseObserver>
{
    private StartDailyDungeonResponseHandler() : base((scene, response) => scene.OnStartDailyDungeon(response)) { }
}

public class ClearDailyDungeonRequest : HttpRequest
{
    public int sceneId;
    public string token = "";
    public int difficulty;
}

/// <summary>
/// dailyDungeon is a single entry here and in the sweep response, but a list in
/// GetDailyDungeonResponse, so a receiver has to update one entry instead of replacing all.
/// </summary>
public class ClearDailyDungeonResponse : HttpResponse
{
    public ServerAccount? account;
    public int sceneId, gold;
    public ServerBattleScene? battleScene;
    public ServerDailyDungeon? dailyDungeon;
    public bool isClearNewDifficulty;
}

public sealed class ClearDailyDungeonResponseHandler
    : ResponseHandler<ClearDailyDungeonResponseHandler, ClearDailyDungeonResponse, IServerBattleResponseObserver>
{
    private ClearDailyDungeonResponseHandler() : base((battle, response) => battle.OnClearDailyDungeon(response)) { }

    /// <summary>
    /// Reports a newly cleared difficulty before the normal processing of the success, which takes
    /// place whether or not something was logged.
    /// </summary>
    protected override void Succeed(ClearDailyDungeonResponse response, IServerBattleResponseObserver? battle)
    {
        // Both conditions must hold. If isClearNewDifficulty is true but battleScene is null,
        // there is no event, because its values come from the scene. With sceneId 12 and
        // clearDifficulty 3 in the scene, the event contains exactly these two values.
        if (response is { isClearNewDifficulty: true, battleScene: { } scene })
        {
            AnalyticsManager.Instance.LogAppEvent(
                "ClearDailyDungeonNewDifficulty", ("SceneId", scene.sceneId), ("ClearDifficulty", scene.clearDifficulty));
        }

        // Must stay outside the condition. Otherwise, repeated clears of a known difficulty would
        // skip the processing in the base class.
        base.Succeed(response, battle);
    }
}

public class SweepDailyDungeonRequest : HttpResponse { public int sceneId, difficulty; }

/// <summary>
/// Contains no battle data, and its handler reports to the lobby, since a sweep has no start
/// response and no battle token.
/// </summary>
public class SweepDailyDungeonResponse : HttpResponse { public ServerDailyDungeon? dailyDungeon; }

public sealed class SweepDailyDungeonResponseHandler
    : ResponseHandler<SweepDailyDungeonResponseHandler, SweepDailyDungeonResponse, IServerLobbyResponseObserver>
{
    private SweepDailyDungeonResponseHandler() : base((lobby, response) => lobby.OnSweepDailyDungeon(response)) { }
}

public class GetDailyDungeonFormationRequest : HttpResponse { public int dungeonType; }

/// <summary>
/// Repeats the dungeonType, so that a receiver can assign the formation to the right dungeon even
/// if the player has meanwhile opened another. The formation can be null.
/// </summary>
public class GetDailyDungeonFormationResponse : HttpResponse
{
    public SavedFormation? formation;
    public int dungeonType;
}

public sealed class GetDailyDungeonFormationResponseHandler
    : ResponseHandler<GetDailyDungeonFormationResponseHandler, GetDailyDungeonFormationResponse, IServerLobbyResponseObserver>
{
    private GetDailyDungeonFormationResponseHandler() : base((lobby, response) => lobby.OnGetDailyDungeonFormation(response)) { }
}
