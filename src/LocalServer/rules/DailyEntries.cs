using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The daily entries for daily dungeons and the battle ground.</summary>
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
    /// Takes the entry of a battle that pays with it at its end. There may be none left, because the day has ended or the player has swept the
    /// dungeon on another device.
    /// </summary>
    public static void UseAfter(Player player, DailyDungeonType type, OpenBattle battle)
    {
        var entries = Of(player, type);
        if (!battle.isEntryGone && entries.entranceCount > 0) entries.entranceCount--;
    }

    /// <summary>Renews the entries on a new day, unless more than a day's amount is left. The entry of an open battle expires, too.</summary>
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
