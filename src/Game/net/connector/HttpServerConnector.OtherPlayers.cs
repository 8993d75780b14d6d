/*
 * Loads the ranking and the data of other players.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetRankingInfo() =>
        Send("/lobby/getRankingInfo", new GetRankingInfoRequest(), GetRankingInfoResponseHandler.Instance);

    /// <summary>
    /// The account id is sent as opponentId. It is a long here, but a ulong in GetOtherAccountInfo,
    /// so a caller of both may need a cast.
    /// </summary>
    public void GetOtherFormation(long accountId, int presetId) =>
        Send("/lobby/getOtherFormation",
            new GetOtherFormationRequest { opponentId = accountId, presetId = presetId },
            GetOtherFormationResponseHandler.Instance);

    public void GetOtherAccountInfo(ulong otherId) =>
        Send("/lobby/getOtherAccountInfo",
            new GetOtherAccountInfoRequest { otherId = otherId },
            GetOtherAccountInfoResponseHandler.Instance);
}
