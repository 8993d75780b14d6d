/*
 * Loads the player's mail and claims the rewards of the listed mails with a single request.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetMail() =>
        Send("/lobby/getMails", new GetMailRequest(), GetMailResponseHandler.Instance);

    public void RewardMail(List<int> mailIds) =>
        Send("/lobby/rewardMail", new RewardMailRequest { mailIds = mailIds }, RewardMailResponseHandler.Instance);
}
