using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class LevelUpMasteryRequest : HttpResponse { public int presetId, masteryId; }

public class LevelUpMasteryResponse : HttpResponse { public ServerMasteryData? mastery; }

public sealed class LevelUpMasteryResponseHandler
    : TypedResponseHandler<LevelUpMasteryResponseHandler, LevelUpMasteryResponse, IServerLobbyResponseObserver>
{
    private LevelUpMasteryResponseHandler() : base((lobby, answer) => lobby.OnLevelUpMastery(answer)) { }

    protected override void Succeed(LevelUpMasteryResponse answer, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(answer, lobby);
        if (answer.mastery is { } mastery) AnalyticsManager.Instance.LogMasteryLevelUp(mastery.did, mastery.level);
    }
}

public class InitMasteryRequest : HttpResponse { public int presetId, category; }

public class InitMasteryResponse : HttpResponse
{
    public List<ServerMasteryData> masteryData = []; // All masteries after the reset.
}

public sealed class InitMasteryResponseHandler
    : TypedResponseHandler<InitMasteryResponseHandler, InitMasteryResponse, IServerLobbyResponseObserver>
{
    private InitMasteryResponseHandler() : base((lobby, answer) => lobby.OnInitMastery(answer)) { }
}
