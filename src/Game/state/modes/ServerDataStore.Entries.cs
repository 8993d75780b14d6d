using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>What battles cost: entrance points, and the entries of a day.</summary>
public sealed partial class ServerDataStore
{
    public void SetAccountEntrancePoint(int entrancePoint, long entrancePointChargeTime)
    {
        account.entrancePoint = entrancePoint;
        account.entrancePointChargeTime = entrancePointChargeTime;
    }

    /// <summary>The lobby recharges them by itself between two answers, and a charged period counts once.</summary>
    public void IncreaseEntrancePoint(int point)
    {
        account.entrancePoint += point;
        account.entrancePointChargeTime += point * ClientDataStore.Instance.GetGameConfigValueInt("EntrancePointChargePeriodSecond") * 1000L;
    }

    public bool IsMaxEntrancePoint() => account.entrancePoint >= account.entrancePointMax;

    public List<ServerDailyDungeon> GetDailyDungeon() => dailyDungeons;

    public ServerDailyDungeon? GetDailyDungeon(DailyDungeonType type) => dailyDungeons.Find(one => one.entranceType == (int)type);

    public void SetDailyDungeon(List<ServerDailyDungeon> dungeons) => dailyDungeons = dungeons;

    /// <summary>Yesterday's. Until they are told anew, the server's alarm says whether there are any.</summary>
    public void ForgetEntries() => dailyDungeons = [];

    public void ChangeDailyDungeon(ServerDailyDungeon? dungeon) => dailyDungeons.Upsert(dungeon, static one => one.entranceType);

    /// <param name="entranceCount">Added to the entries left; below 0 it takes some away.</param>
    public void ChangeDailyDungeonEntranceCount(DailyDungeonType type, int entranceCount)
    {
        if (GetDailyDungeon(type) is { } dungeon) dungeon.entranceCount += entranceCount;
    }
}
