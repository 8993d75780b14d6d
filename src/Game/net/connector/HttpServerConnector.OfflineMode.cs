/*
 * Starts offline mode and ends it in one of two ways, by claiming the reward or by cancelling. No
 * request carries a time or an amount.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void StartOfflineMode() =>
        Send("/lobby/startOfflineMode", new StartOfflineModeRequest(), StartOfflineModeResponseHandler.Instance);

    public void RewardOfflineMode() =>
        Send("/lobby/rewardOfflineMode", new RewardOfflineModeRequest(), RewardOfflineModeResponseHandler.Instance);

    public void CancelOfflineMode() =>
        Send("/lobby/cancelOfflineMode", new CancelOfflineModeRequest(), CancelOfflineModeResponseHandler.Instance);
}
