/*
 * Carries the raising and resetting of masteries within a preset. Both handlers pass their
 * response to the lobby observer, and the level-up handler also logs an analytics event.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class LevelUpMasteryRequest : HttpResponse { public int presetId, masteryId; }

public class LevelUpMasteryResponse : HttpResponse { public ServerMasteryData? mastery; }

public sealed class LevelUpMasteryResponseHandler
    : TypedResponseHandler<LevelUpMasteryResponseHandler, LevelUpMasteryResponse, IServerLobbyResponseObserver>
{
    private LevelUpMasteryResponseHandler() : base((lobby, response) => lobby.OnLevelUpMastery(response)) { }

    protected override void Succeed(LevelUpMasteryResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // Runs after the base call, so an exception there means no event is logged. A null mastery
        // skips the event too.
        if (response.mastery is { } mastery) AnalyticsManager.Instance.LogMasteryLevelUp(mastery.did, mastery.level);
    }
}

public class InitMasteryRequest : HttpResponse { public int presetId, category; }

public class InitMasteryResponse : HttpResponse
{
    /// <summary>
    /// Replace the old list with this one rather than merging, or masteries that the reset removed
    /// would remain.
    /// </summary>
    public List<ServerMasteryData> masteryData = []; // All masteries after the reset.
}

public sealed class InitMasteryResponseHandler
    : TypedResponseHandler<InitMasteryResponseHandler, InitMasteryResponse, IServerLobbyResponseObserver>
{
    private InitMasteryResponseHandler() : base((lobby, response) => lobby.OnInitMastery(response)) { }
}
