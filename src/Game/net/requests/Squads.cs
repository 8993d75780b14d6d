/*
 * Carries squad edits: moving and releasing members, naming presets, choosing a preset for a
 * battle mode and reporting battle power. The handlers forward responses to the lobby observer;
 * those for updating and releasing a member also send analytics after the common handling.
 * Updating a member is the one exchange that overrides Refuse as well, to tell the lobby that the
 * edit failed.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class UpdateSquadMemberRequest : HttpResponse
{
    public int presetId, formationId, characterId;
    public FormationUpdateType updateType;
    public int battlePower; // Always 0, because battle powers are sent when the client requests the notification dots.
}

public class UpdateSquadMemberResponse : HttpResponse
{
    public List<ServerBattleSquad> battleFormations = [];
    public int presetId, formationId, characterId;
}

public sealed class UpdateSquadMemberResponseHandler
    : TypedResponseHandler<UpdateSquadMemberResponseHandler, UpdateSquadMemberResponse, IServerLobbyResponseObserver>
{
    private UpdateSquadMemberResponseHandler() : base((lobby, response) => lobby.OnUpdateSquadMember(response)) { }

    protected override void Succeed(UpdateSquadMemberResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // Keeps the slots of the edited preset whose characterId isn't 0. With presetId 1 and
        // slots (1, 101), (1, 0), (2, 300) and (1, 205), written as preset and character, the
        // logged text is 101@205. The query is lazy and runs inside string.Join; with no match the
        // text is empty.
        var members = response.battleFormations.Where(slot => slot.presetId == response.presetId && slot.characterId != 0);
        AnalyticsManager.Instance.LogUpdateMemberCharacter(
            response.presetId, response.characterId, string.Join('@', members.Select(slot => slot.characterId)));
    }

    /// <summary>
    /// Replaces the base Refuse without calling it, so the lobby learns of the failure only through
    /// this call, which passes on no details from the response. With a null lobby nothing happens.
    /// </summary>
    protected override void Refuse(UpdateSquadMemberResponse response, IServerLobbyResponseObserver? lobby) =>
        lobby?.OnUpdateSquadMemberFail();
}

public class ReleaseSquadMemberRequest : HttpResponse
{
    public int presetId, formationId;
    public bool isAllRelease;
}

public class ReleaseSquadMemberResponse : HttpResponse
{
    public int presetId, formationId;
    public bool isAllRelease;
    public int characterId;
}

public sealed class ReleaseSquadMemberResponseHandler
    : TypedResponseHandler<ReleaseSquadMemberResponseHandler, ReleaseSquadMemberResponse, IServerLobbyResponseObserver>
{
    private ReleaseSquadMemberResponseHandler() : base((lobby, response) => lobby.OnReleaseSquadMember(response)) { }

    protected override void Succeed(ReleaseSquadMemberResponse response, IServerLobbyResponseObserver? lobby)
    {
        base.Succeed(response, lobby);
        // characterId is a single value even when isAllRelease is true, so the event never lists
        // several released members.
        AnalyticsManager.Instance.LogReleaseMemberCharacter(response.presetId, response.isAllRelease, response.characterId);
    }
}

public class ChangePresetNameRequest : HttpRequest
{
    public int presetId;
    public string name = "";
}

public class ChangePresetNameResponse : HttpResponse
{
    public int presetId;
    public string name = "";
}

public sealed class ChangePresetNameResponseHandler
    : ResponseHandler<ChangePresetNameResponseHandler, ChangePresetNameResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// Passes two values instead of the response object, so a field added to the response reaches
    /// the observer only if this call and OnChangePresetName change too.
    /// </summary>
    private ChangePresetNameResponseHandler() : base((lobby, response) => lobby.OnChangePresetName(response.presetId, response.name)) { }
}

public class ChangeBattleModeModePresetRequest : HttpResponse { public int battleMode, presetId; }

public class ChangeBattleModeModePresetResponse : HttpResponse { public int battleMode, presetId; }

public sealed class ChangeBattleModeModePresetResponseHandler
    : ResponseHandler<ChangeBattleModeModePresetResponseHandler, ChangeBattleModeModePresetResponse, IServerLobbyResponseObserver>
{
    private ChangeBattleModeModePresetResponseHandler() : base((lobby, response) => lobby.OnChangeBattleModeModePreset(response)) { }
}

public class UpdateBattlePowerRequest : HttpRequest { public int presetId, battlePower; }

public class UpdateBattlePowerResponse : HttpResponse;

public sealed class UpdateBattlePowerResponseHandler
    : TypedResponseHandler<UpdateBattlePowerResponseHandler, UpdateBattlePowerResponse, IServerLobbyResponseObserver>
{
    private UpdateBattlePowerResponseHandler() : base((lobby, response) => lobby.OnUpdateBattlePower(response)) { }
}

/// <summary>The ways in which a squad member can be moved.</summary>
public enum FormationUpdateType
{
    /// <summary>
    /// Numbering starts at 1, so an updateType that was never set is 0 and matches none of the
    /// members. The values are written out, so reordering the lines doesn't change them.
    /// </summary>
    FormationToFormation = 1,
    InventoryToFormation = 2,
    FormationToInventory = 3,
}
