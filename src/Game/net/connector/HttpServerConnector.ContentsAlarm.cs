using Engine;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>Also reports the battle powers that have changed; if that fails they are reported again.</summary>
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
        // The cellar begins anew, and a battle in it ends.
        if (ClientDataStore.Instance.GetAdvertisementRewardData(adsId)?.ECategory == AdvertisementCategory.ResetAlchemistDungeon)
            SendAfterReport(Path, request, handler);
        else Send(Path, request, handler);
    }
}
