using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The entries of a day for daily dungeons and battle ground.</summary>
internal static class DailyEntries
{
    private const int PerDay = 3;

    private static readonly DailyDungeonType[] types =
        [DailyDungeonType.GoldDungeon, DailyDungeonType.CharacterDiceDungeon, DailyDungeonType.ExclusiveWeaponDungeon, DailyDungeonType.BattleGround];

    public static ServerDailyDungeon Of(Player player, DailyDungeonType type) =>
        player.Modes.dailyDungeons.Find(one => one.entranceType == (int)type) ?? throw new Refusal();

    public static void Use(Player player, DailyDungeonType type)
    {
        var entries = Of(player, type);
        Refusal.Unless(entries.entranceCount > 0, ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
        entries.entranceCount--;
    }

    /// <summary>What is left of more than a day's entries stays.</summary>
    public static void Renew(Player player)
    {
        foreach (var type in types)
        {
            var entries = player.Modes.dailyDungeons.Find(one => one.entranceType == (int)type);
            if (entries == null) player.Modes.dailyDungeons.Add(entries = new ServerDailyDungeon { entranceType = (int)type });
            entries.entranceCountMax = PerDay;
            entries.entranceCount = Math.Max(entries.entranceCount, PerDay);
        }
    }
}
