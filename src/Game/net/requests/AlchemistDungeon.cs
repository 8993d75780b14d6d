/*
 * Defines the messages of the alchemist's dungeon and the handlers that deliver the responses.
 * Each exchange has a request with the parameters, a response with the resulting data and a
 * handler whose constructor gives its base class a lambda that calls one observer method. The
 * response to a finished battle goes to IServerBattleResponseObserver, the others to
 * IServerLobbyResponseObserver. The responses carry different subsets of the same state (dungeon,
 * formations, buffs and drawn buffs), so a receiver can only refresh the parts that the response
 * at hand declares.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetAlchemistDungeonRequest : HttpResponse;

/// <summary>
/// The widest response of the dungeon: it has all four parts of the state and, unlike the others
/// here, the advertisement rewards. The lists start empty, so they can be iterated if the data
/// lacks them, while alchemistDungeon starts as null and needs a check.
/// </summary>
public class GetAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public sealed class GetAlchemistDungeonResponseHandler
    : ResponseHandler<GetAlchemistDungeonResponseHandler, GetAlchemistDungeonResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// Private, so that no other class can create a handler with `new`. The class also passes
    /// itself as the first type argument, which tells the base class the concrete handler type.
    /// </summary>
    private GetAlchemistDungeonResponseHandler() : base((lobby, response) => lobby.OnGetAlchemistDungeon(response)) { }
}

public class StartAlchemistDungeonDungeonRequest : HttpResponse { public int presetId; }

/// <summary>
/// Continues an interrupted battle. New battles are started with the base class, because their request doesn't contain `isContinue`.
/// </summary>
public sealed class ContinueAlchemistDungeonRequest : StartAlchemistDungeonDungeonRequest { public bool isContinue; }

/// <summary>
/// The battle id appears only here. The finish request doesn't send it back, but identifies the
/// battle by presetId, difficulty and token.
/// </summary>
public class StartAlchemistDungeonDungeonResponse : HttpResponse
{
    public int battleId;
    public ServerStageBattle? stageBattle;
    public ServerAlchemistDungeonFormation? alchemistDungeonFormation;
    public ServerBattleModePreset? battleModePreset;
}

/// <summary>
/// The lobby receives the start of a battle and the battle observer its end, so the two callbacks
/// are in different interfaces. This is also the only handler of the dungeon that derives from
/// TypedResponseHandler.
/// </summary>
public sealed class StartAlchemistDungeonDungeonResponseHandler
    : TypedResponseHandler<StartAlchemistDungeonDungeonResponseHandler, StartAlchemistDungeonDungeonResponse, IServerLobbyResponseObserver>
{
    private StartAlchemistDungeonDungeonResponseHandler() : base((lobby, response) => lobby.OnStartAlchemistDungeonDungeon(response)) { }
}

public class FinishAlchemistDungeonRequest : HttpResponse
{
    public int presetId, difficulty;
    public string token = "";
}

/// <summary>
/// Has no alchemistDungeonBuffs, so a receiver can't refresh the chosen buffs from it, only the
/// drawn ones.
/// </summary>
public class FinishAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public sealed class FinishAlchemistDungeonResponseHandler
    : ResponseHandler<FinishAlchemistDungeonResponseHandler, FinishAlchemistDungeonResponse, IServerBattleResponseObserver>
{
    /// <summary>
    /// The observer method has "Dungeon" twice in its name, unlike this handler and its messages,
    /// which matters when searching for the callback.
    /// </summary>
    private FinishAlchemistDungeonResponseHandler() : base((battle, response) => battle.OnFinishAlchemistDungeonDungeon(response)) { }
}

public class ConfirmAlchemistDungeonFormationRequest : HttpResponse;

public class ConfirmAlchemistDungeonFormationResponse : HttpResponse
{
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
}

public sealed class ConfirmAlchemistDungeonFormationResponseHandler
    : ResponseHandler<ConfirmAlchemistDungeonFormationResponseHandler, ConfirmAlchemistDungeonFormationResponse, IServerLobbyResponseObserver>
{
    private ConfirmAlchemistDungeonFormationResponseHandler() : base((lobby, response) => lobby.OnConfirmAlchemistDungeonFormation(response)) { }
}

public class ResetAlchemistDungeonRequest : HttpResponse;

/// <summary>
/// Returns all four parts of the state, so that a receiver can replace everything it holds about
/// the dungeon in one step.
/// </summary>
public class ResetAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public sealed class ResetAlchemistDungeonResponseHandler
    : ResponseHandler<ResetAlchemistDungeonResponseHandler, ResetAlchemistDungeonResponse, IServerLobbyResponseObserver>
{
    private ResetAlchemistDungeonResponseHandler() : base((lobby, response) => lobby.OnResetAlchemistDungeon(response)) { }
}

/// <summary>
/// The buff is identified by `order` alone. The request has no buff id.
/// </summary>
public class SelectAlchemistDungeonBuffRequest : HttpResponse { public int order; }

/// <summary>
/// Selecting changes the buffs and the dungeon. The drawn buffs aren't included, so a receiver has
/// to deal with its own copy of them.
/// </summary>
public class SelectAlchemistDungeonBuffResponse : HttpResponse
{
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public ServerAlchemistDungeon? alchemistDungeon;
}

public sealed class SelectAlchemistDungeonBuffResponseHandler
    : ResponseHandler<SelectAlchemistDungeonBuffResponseHandler, SelectAlchemistDungeonBuffResponse, IServerLobbyResponseObserver>
{
    private SelectAlchemistDungeonBuffResponseHandler() : base((lobby, response) => lobby.OnSelectAlchemistDungeonBuff(response)) { }
}

public class SkipAlchemistBuffSelectRequest : HttpResponse;

/// <summary>
/// Skipping adds no buff, so the dungeon is the only state returned, in contrast to the selection,
/// which also returns the buffs.
/// </summary>
public class SkipAlchemistBuffSelectResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
}

public sealed class SkipAlchemistBuffSelectResponseHandler
    : ResponseHandler<SkipAlchemistBuffSelectResponseHandler, SkipAlchemistBuffSelectResponse, IServerLobbyResponseObserver>
{
    private SkipAlchemistBuffSelectResponseHandler() : base((lobby, response) => lobby.OnSkipAlchemistBuffSelect(response)) { }
}

public class DeleteAlchemistDungeonBuffRequest : HttpResponse { public int order; }

/// <summary>
/// Contains a list of buffs instead of the `order` of the deleted one, so a receiver doesn't need
/// to remember which buff it asked to delete.
/// </summary>
public class DeleteAlchemistDungeonBuffResponse : HttpResponse
{
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
}

public sealed class DeleteAlchemistDungeonBuffResponseHandler
    : ResponseHandler<DeleteAlchemistDungeonBuffResponseHandler, DeleteAlchemistDungeonBuffResponse, IServerLobbyResponseObserver>
{
    private DeleteAlchemistDungeonBuffResponseHandler() : base((lobby, response) => lobby.OnDeleteAlchemistDungeonBuff(response)) { }
}
