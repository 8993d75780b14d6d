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

    /// <summary>
    /// For a battle that began with an entry and pays with it at its end, if it is still there: it may have gone with its day, or to a sweep on
    /// another device.
    /// </summary>
    public static void UseAfter(Player player, DailyDungeonType type, OpenBattle battle)
    {
        var entries = Of(player, type);
        if (!battle.isEntryGone && entries.entranceCount > 0) entries.entranceCount--;
    }

    /// <summary>What is left of more than a day's entries stays. All others go with their day, also that of a battle which is still under way.</summary>
    public static void Renew(Call call)
    {
        var (dungeons, battle) = (call.Player.Modes.dailyDungeons, call.Player.Battle);
        foreach (var type in types)
        {
            var entries = dungeons.Find(one => one.entranceType == (int)type);
            if (entries == null) dungeons.Add(entries = new ServerDailyDungeon { entranceType = (int)type });
            entries.entranceCountMax = PerDay;
            if (entries.entranceCount > PerDay) continue;
            entries.entranceCount = PerDay;
            if (call.Data.GetBattleScene(battle.sceneId)?.EDailyDungeonType == type) battle.isEntryGone = true;
        }
    }
}
