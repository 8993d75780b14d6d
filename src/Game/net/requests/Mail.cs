/*
 * Carries the mailbox: one exchange reads the mails and the other claims the rewards of chosen
 * ones, and both replies go to the lobby observer.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetMailRequest : HttpResponse;

public class GetMailResponse : HttpResponse { public List<ServerMailData> mails = []; }

public sealed class GetMailResponseHandler
    : ResponseHandler<GetMailResponseHandler, GetMailResponse, IServerLobbyResponseObserver>
{
    private GetMailResponseHandler() : base((lobby, response) => lobby.OnGetMail(response)) { }
}

public class RewardMailRequest : HttpResponse { public List<int> mailIds = []; }

/// <summary>
/// These ids are long while those in the request are int, so the lists can't be swapped without
/// converting the elements.
/// </summary>
public class RewardMailResponse : HttpResponse { public List<long> mailIds = []; }

public sealed class RewardMailResponseHandler
    : ResponseHandler<RewardMailResponseHandler, RewardMailResponse, IServerLobbyResponseObserver>
{
    private RewardMailResponseHandler() : base((lobby, response) => lobby.OnRewardMail(response)) { }
}
