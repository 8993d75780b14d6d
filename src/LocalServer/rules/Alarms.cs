using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The lobby's notification dots that the server calculates. Each is shown only while there is something to do or collect.</summary>
internal static class Alarms
{
    /// <summary>How long rewards from dispatched heroes or the offline mode stay unclaimed before a notification dot appears.</summary>
    private static readonly TimeSpan AlarmDelay = TimeSpan.FromHours(8);

    public static ServerContentsAlarm Check(Call call)
    {
        var (player, tasks) = (call.Player, call.Player.Tasks);
        var isWeekOpen = !ServerCalendar.IsCounting(call.Time);
        return new ServerContentsAlarm
        {
            isQuestAlarm = call.Data.GetQuestData().Exists(row => row.EQuestType is QuestType.Daily or QuestType.Weekly && call.Quests.IsWaiting(row)),
            isAchievementAlarm = tasks.achievements.Exists(one => Achievements.NextDone(call, one) != null),
            mailCount = Mailbox.Open(call).Count,
            isPvpEntrance = isWeekOpen && Stages.IsOpen(call, ContentsOpenType.PvP) && player.Modes.pvp.Exists(
                one => one.entranceCount > 0 && SavedFormations.Stands(player, (PvPType)one.pvpType)),
            isDailyDungeon = Stages.IsOpen(call, ContentsOpenType.DailyDungeon) && player.Modes.dailyDungeons.Exists(
                one => one.entranceCount > 0 && one.entranceType != (int)DailyDungeonType.BattleGround),
            isBattleGround = isWeekOpen && Stages.IsOpen(call, ContentsOpenType.BattleGround) && player.Modes.dailyDungeons.Exists(
                one => one.entranceCount > 0 && one.entranceType == (int)DailyDungeonType.BattleGround),
            isSeasonPassQuestAlarm = call.Data.GetSeasonPassQuest(SeasonPassType.Season).Exists(call.Quests.IsWaiting),
            isDispatchAlarm = CanSendTraveller(call)
                || (IsLongAgo(call, player.Modes.dispatch.lastReceivedTime) && player.Modes.dispatchCharacters.Exists(one => one.characterId != 0)),
            isOfflineMode = IsLongAgo(call, player.Account.offlineModeStartTime) && Stages.IsOpen(call, ContentsOpenType.OfflineMode)
                && HasClears(call),
            isShopAlarm = ShopGifts.Waiting(call.Data, player.Trade.buyCounts).Any(),
            isEventShop = call.Data.GetShopData().Exists(row => row.EDisplayDisplayCategory == ShopDisplayCategory.Event && CanBuy(call, row)),
            isPeriodicDailyQuest = PeriodicQuests.IsAnyWaiting(call),
            isGuildRaid = isWeekOpen && player.Account.guildId != 0
                && ServerCalendar.DayOf(player.Contacts.raided) != ServerCalendar.DayOf(call.Time),
            isAccountTitle = Titles.IsAnyWaiting(call),
        };
    }

    /// <summary>Whether the player has a free slot for a dispatched hero, and a hero to dispatch.</summary>
    private static bool CanSendTraveller(Call call)
    {
        var sent = call.Player.Modes.dispatchCharacters.Count(one => one.characterId != 0);
        return call.Data.GetDispatch(call.Player.Modes.dispatch.level)?.CharacterCount > sent
            && call.Player.Roster.characters.Count(one => one.grade > 0) > sent;
    }

    /// <summary>Whether offline mode has cleared any stages. False if the player has too few entrance points for a clear.</summary>
    private static bool HasClears(Call call) => Stages.Highest(call) is { } highest
        && OfflineClears.Of(call.Data, call.Player.Account, Stages.Find(call, highest.sceneId), call.Now).Count > 0;

    private static bool IsLongAgo(Call call, long time) => time > 0 && call.Time - time >= AlarmDelay.TotalMilliseconds;

    private static bool CanBuy(Call call, ClientShopData row) =>
        row.EPaymentMethodType == ShopPaymentMethodType.Item && call.Goods.CountOf(row.PaymentId) >= ShopOffers.PriceOf(row, 1)
        && ShopOffers.IsInSeason(row, call.Now)
        && ShopOffers.CountLeft(row, call.Player.Trade.buyCounts.Find(one => one.productId == row.Id)?.buyCount ?? 0) > 0;
}
