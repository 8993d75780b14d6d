/*
 * Carries the growth of heroes: levels, promotion, resetting experience, dice statuses, skins and
 * story rewards. A handler normally just passes its response to the lobby observer, but some
 * override a step of the base class. Level-up and promotion override Succeed to log an analytics
 * event before they let the base class go on, and the dice handler overrides Refuse to send
 * refusals to a method of their own. The replies bring the changed hero or status, so the observer
 * can replace its copy.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class LevelUpCharacterRequest : HttpResponse { public int characterId; }

public class LevelUpCharacterResponse : HttpResponse { public ServerCharacterData? character; }

public sealed class LevelUpCharacterResponseHandler
    : ResponseHandler<LevelUpCharacterResponseHandler, LevelUpCharacterResponse, IServerLobbyResponseObserver>
{
    private LevelUpCharacterResponseHandler() : base((lobby, response) => lobby.OnLevelUpCharacter(response)) { }

    /// <summary>
    /// Logging doesn't depend on the lobby, so the event is recorded even when lobby is null.
    /// </summary>
    protected override void Succeed(LevelUpCharacterResponse response, IServerLobbyResponseObserver? lobby)
    {
        // The pattern matches only a non-null character, so a response without one skips the event
        // but still reaches the base call. Level and grade come from the response: hero 12 with
        // level 5 and grade 3 is logged as "level_up", 12, 5, 3.
        if (response.character is { } hero) AnalyticsManager.Instance.LogCharacterLevelUp("level_up", hero.characterId, hero.level, hero.grade);
        // Must stay in the override. Without it the base class's handling of a success wouldn't
        // run for this response.
        base.Succeed(response, lobby);
    }
}

public class PromotionCharacterRequest : HttpResponse { public int characterId; }

public class PromotionCharacterResponse : HttpResponse { public ServerCharacterData? character; }

public sealed class PromotionCharacterResponseHandler
    : ResponseHandler<PromotionCharacterResponseHandler, PromotionCharacterResponse, IServerLobbyResponseObserver>
{
    private PromotionCharacterResponseHandler() : base((lobby, response) => lobby.OnPromotionCharacter(response)) { }

    protected override void Succeed(PromotionCharacterResponse response, IServerLobbyResponseObserver? lobby)
    {
        // Uses the same logging method as a level-up, so the first argument is what tells the two
        // events apart.
        if (response.character is { } hero) AnalyticsManager.Instance.LogCharacterLevelUp("promotion", hero.characterId, hero.level, hero.grade);
        base.Succeed(response, lobby);
    }
}

public class ResetCharacterExpRequest : HttpResponse { public int characterId; }

/// <summary>
/// Unlike level-up and promotion, the handler of this response logs no event.
/// </summary>
public class ResetCharacterExpResponse : HttpResponse { public ServerCharacterData? character; }

public sealed class ResetCharacterExpResponseHandler
    : ResponseHandler<ResetCharacterExpResponseHandler, ResetCharacterExpResponse, IServerLobbyResponseObserver>
{
    private ResetCharacterExpResponseHandler() : base((lobby, response) => lobby.OnResetCharacterExp(response)) { }
}

public class DiceCharacterStatusRequest : HttpResponse { public int characterId; }

public class DiceCharacterStatusResponse : HttpResponse
{
    /// <summary>
    /// A list because a hero can have several statuses, which ToggleLockCharacterDiceStatusRequest
    /// tells apart by order.
    /// </summary>
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
}

public sealed class DiceCharacterStatusResponseHandler
    : ResponseHandler<DiceCharacterStatusResponseHandler, DiceCharacterStatusResponse, IServerLobbyResponseObserver>
{
    private DiceCharacterStatusResponseHandler() : base((lobby, response) => lobby.OnDiceCharacterStatus(response)) { }

    /// <summary>
    /// Replaces the base version without calling it, so a refused roll gets only what
    /// OnFailDiceCharacterStatus does. With no lobby present, nothing happens.
    /// </summary>
    protected override void Refuse(DiceCharacterStatusResponse response, IServerLobbyResponseObserver? lobby) =>
        lobby?.OnFailDiceCharacterStatus(response);
}

public class ToggleLockCharacterDiceStatusRequest : HttpResponse { public int characterId, order; }

public class ToggleLockCharacterDiceStatusResponse : HttpResponse
{
    /// <summary>
    /// Only the toggled status is returned, so the observer has to put it in place of the old one
    /// and leave the others alone.
    /// </summary>
    public ServerCharacterDiceStatus? changedDiceStatus;
}

public sealed class ToggleLockCharacterDiceStatusResponseHandler
    : TypedResponseHandler<ToggleLockCharacterDiceStatusResponseHandler, ToggleLockCharacterDiceStatusResponse, IServerLobbyResponseObserver>
{
    private ToggleLockCharacterDiceStatusResponseHandler() : base((lobby, response) => lobby.OnToggleLockCharacterDiceStatus(response)) { }
}

public class EquipCharacterSkinRequest : HttpResponse { public int characterId, skinId; }

/// <summary>
/// Repeats both ids, so the observer can dress the right hero without keeping the request.
/// </summary>
public class EquipCharacterSkinResponse : HttpResponse { public int characterId, skinId; }

public sealed class EquipCharacterSkinResponseHandler
    : TypedResponseHandler<EquipCharacterSkinResponseHandler, EquipCharacterSkinResponse, IServerLobbyResponseObserver>
{
    private EquipCharacterSkinResponseHandler() : base((lobby, response) => lobby.OnEquipCharacterSkin(response)) { }
}

public class RewardCharacterStoryRequest : HttpResponse { public int characterId, grade; }

public class RewardCharacterStoryResponse : HttpResponse
{
    /// <summary>
    /// A single reward record, null if none is sent. GetAccountResponse has the whole list that it
    /// belongs in.
    /// </summary>
    public ServerCharacterStoryReward? characterStoryReward;
}

public sealed class RewardCharacterStoryResponseHandler
    : ResponseHandler<RewardCharacterStoryResponseHandler, RewardCharacterStoryResponse, IServerLobbyResponseObserver>
{
    private RewardCharacterStoryResponseHandler() : base((lobby, response) => lobby.OnRewardCharacterStory(response)) { }
}
