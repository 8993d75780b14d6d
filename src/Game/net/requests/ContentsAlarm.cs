using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetContentsAlarmRequest : HttpResponse
{
    public List<ServerBattlePowerInfo> battlePowerInfos = [];
    public int language; // That the server talks in from now on: the player may have changed it since the sign-in.
}

public class GetContentsAlarmResponse : HttpResponse
{
    public bool isAttendance; // The attendance windows are to be shown.
    public int attendanceDay;
    public List<ServerQuestData> quests = [];
    public List<ServerSeasonPassReward> seasonPassRewards = [];
    public List<ServerAttendanceReward> attendanceRewards = [];
    public ServerContentsAlarm? contentsAlarm;
    public int entrancePoint;
    public long entrancePointChargeTime; // Unix ms; the two entrance members count only when it is above 0.
}

public sealed class GetContentsAlarmResponseHandler
    : ResponseHandler<GetContentsAlarmResponseHandler, GetContentsAlarmResponse, IServerLobbyResponseObserver>
{
    private GetContentsAlarmResponseHandler() : base((lobby, answer) => lobby.OnGetContentsAlarm(answer)) { }
}

public class RewardAdvertisementRequest : HttpResponse { public int adsId; }

public class RewardAdvertisementResponse : HttpResponse
{
    public ServerAdvertisementReward? advertisementReward;
    public List<ServerDailyDungeon> dailyDungeon = []; // This and what follows: the contents that the advert refilled.
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public sealed class RewardAdvertisementResponseHandler
    : ResponseHandler<RewardAdvertisementResponseHandler, RewardAdvertisementResponse, IServerLobbyResponseObserver>
{
    private RewardAdvertisementResponseHandler() : base((lobby, answer) => lobby.OnRewardAdvertisement(answer)) { }
}
