using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Counts and refills the player's daily attempts in the daily dungeons and the battleground.</summary>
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

    /// <summary>Uses up an attempt at the end of a battle.</summary>
    public static void UseAfter(Player player, DailyDungeonType type, OpenBattle battle)
    {
        var entries = Of(player, type);
        // Check this first, because the attempts may have been refilled during the battle, or used up on another device.
        if (!battle.isEntryGone && entries.entranceCount > 0) entries.entranceCount--;
    }

    /// <summary>Refills the attempts to the daily number on a new day. Players who have more attempts left keep them.</summary>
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
            // A battle that began before the refill doesn't use up a new attempt.
            if (call.Data.GetBattleScene(battle.sceneId)?.EDailyDungeonType == type) battle.isEntryGone = true;
        }
    }
}
