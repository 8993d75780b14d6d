using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about what battles cost: entrance points, or attempts in the daily dungeons and the battleground.</summary>
public sealed partial class ServerDataStore
{
    public void SetAccountEntrancePoint(int entrancePoint, long entrancePointChargeTime)
    {
        account.entrancePoint = entrancePoint;
        account.entrancePointChargeTime = entrancePointChargeTime;
    }

    /// <summary>Adds recharged entrance points, and advances the time of the last recharge, so that the same time isn't counted twice.</summary>
    public void IncreaseEntrancePoint(int point)
    {
        account.entrancePoint += point;
        account.entrancePointChargeTime += point * ClientDataStore.Instance.GetGameConfigValueInt("EntrancePointChargePeriodSecond") * 1000L;
    }

    public bool IsMaxEntrancePoint() => account.entrancePoint >= account.entrancePointMax;

    public List<ServerDailyDungeon> GetDailyDungeon() => dailyDungeons;

    public ServerDailyDungeon? GetDailyDungeon(DailyDungeonType type) => dailyDungeons.Find(one => one.entranceType == (int)type);

    public void SetDailyDungeon(List<ServerDailyDungeon> dungeons) => dailyDungeons = dungeons;

    /// <summary>
    /// Clears the remaining attempts, which change when a new day begins. Until the new numbers arrive, the server's notification dot is used.
    /// </summary>
    public void ForgetEntries() => dailyDungeons = [];

    public void ChangeDailyDungeon(ServerDailyDungeon? dungeon) => dailyDungeons.Upsert(dungeon, static one => one.entranceType);

    /// <param name="entranceCount">The change in the number of attempts left; negative when attempts are spent.</param>
    public void ChangeDailyDungeonEntranceCount(DailyDungeonType type, int entranceCount)
    {
        if (GetDailyDungeon(type) is { } dungeon) dungeon.entranceCount += entranceCount;
    }
}
