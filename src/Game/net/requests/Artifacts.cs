/*
 * Defines the messages for equipping, promoting, locking and resetting artifacts, with a handler
 * for each response. A handler normally gives its base class a lambda that forwards the response
 * to one method of IServerLobbyResponseObserver. Two handlers differ: equipping also reports to
 * the analytics after the base class has processed the success, and levelling up registers no
 * callback.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>
/// An artifact is put into a `position` of a preset. Removing it needs only the artifact and the
/// preset.
/// </summary>
public class EquipFormationArtifactRequest : HttpResponse { public int position, did, presetId; }

public class EquipFormationArtifactResponse : HttpResponse
{
    public ServerBattleFormationArtifact? battleFormationArtifact;
}

public sealed class EquipFormationArtifactResponseHandler
    : TypedResponseHandler<EquipFormationArtifactResponseHandler, EquipFormationArtifactResponse, IServerLobbyResponseObserver>
{
    private EquipFormationArtifactResponseHandler() : base((lobby, response) => lobby.OnEquipFormationArtifact(response)) { }

    /// <summary>
    /// Extends the success path with an analytics event. The observer can be null, and the event
    /// doesn't depend on it.
    /// </summary>
    protected override void Succeed(EquipFormationArtifactResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // Logged after the base call, so an exception there prevents the event. The ids come from
        // the returned slot and not from the request, and without a slot nothing is logged.
        if (response.battleFormationArtifact is { } slot) AnalyticsManager.Instance.LogEquipArtifact(slot.presetId, slot.did);
    }
}

public class UnEquipFormationArtifactRequest : HttpResponse { public int did, presetId; }

/// <summary>
/// Returns the two ids of the request instead of a slot object, so a receiver has to find the
/// affected slot by did and presetId.
/// </summary>
public class UnEquipFormationArtifactResponse : HttpResponse { public int did, presetId; }

public sealed class UnEquipFormationArtifactResponseHandler
    : TypedResponseHandler<UnEquipFormationArtifactResponseHandler, UnEquipFormationArtifactResponse, IServerLobbyResponseObserver>
{
    private UnEquipFormationArtifactResponseHandler() : base((lobby, response) => lobby.OnUnEquipFormationArtifact(response)) { }
}

public class PromotionArtifactRequest : HttpResponse { public int did; }

public class PromotionArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public sealed class PromotionArtifactResponseHandler
    : ResponseHandler<PromotionArtifactResponseHandler, PromotionArtifactResponse, IServerLobbyResponseObserver>
{
    private PromotionArtifactResponseHandler() : base((lobby, response) => lobby.OnPromotionArtifact(response)) { }
}

/// <summary>Part of the protocol, but never sent, because artifacts are improved by promotion.</summary>
public class LevelUpArtifactRequest : HttpResponse { public int did; }

public class LevelUpArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public sealed class LevelUpArtifactResponseHandler
    : TypedResponseHandler<LevelUpArtifactResponseHandler, LevelUpArtifactResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// Passes no lambda to the base class, so this class names no observer method for the response.
    /// A feature that uses it needs a callback here first.
    /// </summary>
    private LevelUpArtifactResponseHandler() { }
}

public class ToggleLockArtifactRequest : HttpResponse { public int did; }

/// <summary>
/// Carries the whole artifact and not just a flag. The request only asks for a toggle, so the
/// resulting lock state has to be read from this object.
/// </summary>
public class ToggleLockArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public sealed class ToggleLockArtifactResponseHandler
    : ResponseHandler<ToggleLockArtifactResponseHandler, ToggleLockArtifactResponse, IServerLobbyResponseObserver>
{
    private ToggleLockArtifactResponseHandler() : base((lobby, response) => lobby.OnToggleLockArtifact(response)) { }
}

public class ResetArtifactDrawRequest : HttpResponse
{
    public int did; // Always 0, because the reset affects all artifacts that aren't locked.
}

/// <summary>
/// The reset can affect many artifacts, so the response has lists where the other artifact
/// responses have a single object. The formation slots are included because they refer to artifacts
/// too.
/// </summary>
public class ResetArtifactDrawResponse : HttpResponse
{
    public List<ServerArtifactData> artifacts = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
}

public sealed class ResetArtifactDrawResponseHandler
    : ResponseHandler<ResetArtifactDrawResponseHandler, ResetArtifactDrawResponse, IServerLobbyResponseObserver>
{
    private ResetArtifactDrawResponseHandler() : base((lobby, response) => lobby.OnResetArtifactDraw(response)) { }
}
