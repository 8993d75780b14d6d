using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void RewardAdvertisementReward(int adsId) =>
        Send("/lobby/rewardAdvertisement",
            new RewardAdvertisementRequest { adsId = adsId },
            RewardAdvertisementResponseHandler.Instance);
}
