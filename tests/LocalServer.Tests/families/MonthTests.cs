/*
 * Moves the clock across the end of a server month and checks what starts over and what the player
 * keeps. The clock begins five minutes before the change, so a test can act in the old month, set
 * Now to monthEnd and ask again. The small helpers at the end send one request each, and Lanterns
 * reads the event items that the client holds.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Events without an end begin anew with each month of the server.</summary>
public sealed class MonthTests : RichPlayer
{
    private const int Dungeon = 1, Lantern = (int)ItemType.EventItem, Voucher = 2004;
    private const GameEventType Type = GameEventType.BossDungeon;

    /// <summary>The server's midnight, in UTC.</summary>
    private static readonly DateTime monthEnd = new(2026, 3, 31, 15, 0, 0);

    protected override DateTime Now { get; set; } = monthEnd.AddMinutes(-5);

    private int Lanterns => Store.GetItemStackCount(Lantern);

    [Fact]
    public void Dungeons_begin_anew_and_what_they_paid_stays()
    {
        Win(Start(1), 1);
        var lanterns = Lanterns;
        Assert.Equal(1, Cleared());
        Now = monthEnd;
        // Cleared() is evaluated first, so the server has already answered in the new month when
        // the lanterns are counted.
        Assert.Equal((0, lanterns), (Cleared(), Lanterns));
        Win(Start(1), 1);
        Assert.True(Lanterns > lanterns);
        // Five days later it is still the same month, so the new clear must not be reset again.
        Now = monthEnd.AddDays(5);
        Assert.Equal(1, Cleared());
    }

    /// <summary>Whether it ends then or was interrupted and is taken up again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battle_of_the_last_month_pays_and_takes_the_new_one_no_further(bool isInterrupted)
    {
        Win(Start(1), 1);
        var battle = Start(2);
        var lanterns = Lanterns;
        Now = monthEnd;
        // Starting the step again returns the open battle, although the new month has no clear of
        // step 1 yet.
        if (isInterrupted) battle = Start(2);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(3, Type, Dungeon));
        Win(battle, 2);
        Assert.True(Lanterns > lanterns);
        Assert.Equal(0, Cleared());
        // The late win left the new month at 0, so step 2 is locked until step 1 is cleared again.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(2, Type, Dungeon));
    }

    [Fact]
    public void The_festival_starts_with_its_first_day_and_mails_what_was_not_collected()
    {
        // This is 01:00 on 30 March in server time, which leaves two festival days in the month.
        Now = monthEnd.AddDays(-2).AddHours(1);
        Server.Change(1, player => (player.Tasks.periodicStart, player.Tasks.periodicQuests) = (0, []));
        Assert.Equal(1, Festival().passedDay);
        var rows = ClientDataStore.Instance.GetPeriodicDailyQuest();
        Server.Change(1, player => player.Tasks.periodicQuests.ForEach(static quest => quest.progressCount = 1000));
        Get<RewardPeriodicDailyQuestResponse>(it => it.RewardPeriodicDailyQuest(rows[0].Id, false, 1));

        // On the second and last day nobody came. The third was never reached.
        Now = monthEnd.AddDays(3);
        // The first row was claimed above and is skipped. The rest of days 1 and 2 is owed, even
        // though nobody came on day 2.
        var owed = rows.FindAll(static row => row.Day <= 2)[1..];
        var mails = Get<GetMailResponse>(it => it.GetMail()).mails.FindAll(static mail => mail.titleNameKeys == "Mail_Festival");
        // Amounts are added up by reward type. ToDictionary throws on a repeated key, so there
        // must also be just one mail for each type.
        Assert.Equal(owed.GroupBy(static row => (int)row.ERewardType).ToDictionary(static kind => kind.Key, static kind => kind.Sum(row => row.RewardCount)),
            mails.ToDictionary(static mail => mail.rewardType, static mail => mail.rewardCount));
        var festival = Festival();
        // The new festival counts from the first visit, so it is on day 1 although the month is
        // three days old.
        Assert.Equal(1, festival.passedDay);
        Assert.All(festival.quests, static quest => Assert.Equal((0, false), (quest.progressCount, quest.IsRewarded)));
    }

    [Fact]
    public void The_stall_sells_its_rarity_once_a_month()
    {
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(Voucher, 1));
        Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(Voucher, 1));
        Now = monthEnd;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(Voucher, 1));
    }

    private GetPeriodicDailyQuestResponse Festival() => Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest());

    private int Cleared() =>
        Get<GetEventBossDungeonResponse>(it => it.GetEventBossDungeon(Type, Dungeon)).eventBossDungeon!.clearDifficulty;

    private ServerStageBattle Start(int step) =>
        Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(step, Type, Dungeon)).stageBattle!;

    private void Win(ServerStageBattle battle, int step) =>
        Get<FinishEventBossDungeonResponse>(it => it.FinishEventBossDungeon(battle, step, Type, Dungeon));
}
