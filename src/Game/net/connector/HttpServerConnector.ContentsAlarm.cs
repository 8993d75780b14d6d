using Engine;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>
    /// Requests the notification dots, and sends the changed battle powers of the presets. If the request fails, the next one sends them again.
    /// </summary>
    public void GetContentsAlarm()
    {
        var store = ServerDataStore.Instance;
        var request = new GetContentsAlarmRequest
        {
            battlePowerInfos = store.GetDirtyBattlePowerInfos(),
            language = (int)ClientLocalDataStore.Instance.SystemLanguage,
        };
        var body = GeneralJson.Write(request);
        Send(new HttpRequestQueueInfo(ipAddress + "/lobby/getContentsAlarm", body, GetContentsAlarmResponseHandler.Instance,
            onFailed: () => store.ForgetBattlePowerInfos(request.battlePowerInfos)));
    }

    public void RewardAdvertisementReward(int adsId)
    {
        const string Path = "/lobby/rewardAdvertisement";
        var (request, handler) = (new RewardAdvertisementRequest { adsId = adsId }, RewardAdvertisementResponseHandler.Instance);
        // If the advert resets the alchemist's dungeon, the server discards an open battle there. If a battle's report is still missing, send the
        // report instead of this request.
        if (ClientDataStore.Instance.GetAdvertisementRewardData(adsId)?.ECategory == AdvertisementCategory.ResetAlchemistDungeon)
            SendAfterReport(Path, request, handler);
        else Send(Path, request, handler);
    }
}
