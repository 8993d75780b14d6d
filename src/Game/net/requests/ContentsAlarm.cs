using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetContentsAlarmRequest : HttpResponse
{
    public List<ServerBattlePowerInfo> battlePowerInfos = [];
    public int language; // The language of all texts that the server sends from now on. The player may have changed it since the sign-in.
}

public class GetContentsAlarmResponse : HttpResponse
{
    public bool isAttendance; // Whether the response contains new attendance rewards.
    public int attendanceDay;
    public List<ServerQuestData> quests = [];
    public List<ServerSeasonPassReward> seasonPassRewards = [];
    public List<ServerAttendanceReward> attendanceRewards = [];
    public ServerContentsAlarm? contentsAlarm;
    public int entrancePoint;
    public long entrancePointChargeTime; // Unix time in ms. If 0, this member and entrancePoint are ignored.
}

public sealed class GetContentsAlarmResponseHandler
    : ResponseHandler<GetContentsAlarmResponseHandler, GetContentsAlarmResponse, IServerLobbyResponseObserver>
{
    private GetContentsAlarmResponseHandler() : base((lobby, response) => lobby.OnGetContentsAlarm(response)) { }
}

public class RewardAdvertisementRequest : HttpResponse { public int adsId; }

public class RewardAdvertisementResponse : HttpResponse
{
    public ServerAdvertisementReward? advertisementReward;
    // Only set if the advert has added an attempt.
    public List<ServerDailyDungeon> dailyDungeon = [];
    // The members from here on are only set if the advert has reset the alchemist's dungeon.
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public sealed class RewardAdvertisementResponseHandler
    : ResponseHandler<RewardAdvertisementResponseHandler, RewardAdvertisementResponse, IServerLobbyResponseObserver>
{
    private RewardAdvertisementResponseHandler() : base((lobby, response) => lobby.OnRewardAdvertisement(response)) { }
}
