/*
 * Carries changes to the nickname and portrait, and the listing, rewarding and setting of account
 * titles. The handlers forward their responses to the lobby observer and add no logic of their
 * own. Rewarding a title returns a list of titles, while setting one returns only an id, so the
 * observer needs different code for the two answers.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class ChangeNicknameRequest : HttpRequest { public string nickname = ""; }

/// <summary>
/// The observer receives this response but not the request, so the nickname it needs has to be in
/// here.
/// </summary>
public class ChangeNicknameResponse : HttpResponse { public string nickname = ""; }

public sealed class ChangeNicknameResponseHandler
    : ResponseHandler<ChangeNicknameResponseHandler, ChangeNicknameResponse, IServerLobbyResponseObserver>
{
    private ChangeNicknameResponseHandler() : base((lobby, response) => lobby.OnChangeNickname(response)) { }
}

public class ChangeProfilePortraitRequest : HttpRequest { public int portraitId; }

public class ChangeProfilePortraitResponse : HttpResponse { public int portraitId; }

public sealed class ChangeProfilePortraitResponseHandler
    : TypedResponseHandler<ChangeProfilePortraitResponseHandler, ChangeProfilePortraitResponse, IServerLobbyResponseObserver>
{
    private ChangeProfilePortraitResponseHandler() : base((lobby, response) => lobby.OnChangeProfilePortrait(response)) { }
}

public class GetAccountTitleRequest : HttpResponse;

public class GetAccountTitleResponse : HttpResponse
{
    /// <summary>
    /// The lists start empty, so code that loops over one that was never set finds no elements
    /// instead of hitting null.
    /// </summary>
    public List<ServerAccountTitle> accountTitles = [];
    public List<ServerFriendInfo> friends = [];
    public List<ServerAchievement> achievements = [];
    public List<ServerPrevPvPStatus> prevPvPStatuses = [];
    /// <summary>
    /// An int defaults to 0, so a rank of 0 can't be told apart from one that was never set.
    /// </summary>
    public int battlePowerRank;
}

public sealed class GetAccountTitleResponseHandler
    : ResponseHandler<GetAccountTitleResponseHandler, GetAccountTitleResponse, IServerLobbyResponseObserver>
{
    private GetAccountTitleResponseHandler() : base((lobby, response) => lobby.OnGetAccountTitle(response)) { }
}

public class RewardAccountTitleRequest : HttpResponse { public int id; }

public class RewardAccountTitleResponse : HttpResponse
{
    /// <summary>
    /// A list, although the request names one id, so the observer must be ready for zero, one or
    /// several titles.
    /// </summary>
    public List<ServerAccountTitle> accountTitles = [];
}

public sealed class RewardAccountTitleResponseHandler
    : ResponseHandler<RewardAccountTitleResponseHandler, RewardAccountTitleResponse, IServerLobbyResponseObserver>
{
    private RewardAccountTitleResponseHandler() : base((lobby, response) => lobby.OnRewardAccountTitle(response)) { }
}

public class SetAccountTitleRequest : HttpResponse { public int id; }

public class SetAccountTitleResponse : HttpResponse { public int accountTitleId; }

public sealed class SetAccountTitleResponseHandler
    : ResponseHandler<SetAccountTitleResponseHandler, SetAccountTitleResponse, IServerLobbyResponseObserver>
{
    private SetAccountTitleResponseHandler() : base((lobby, response) => lobby.OnSetAccountTitle(response)) { }
}
