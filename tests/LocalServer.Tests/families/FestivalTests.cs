/*
 * Tests festivals by editing the event and quest tables that the running server reads. During puts
 * an extra festival into the tables, passes it to the test and restores the tables in the end. The
 * test then adds quests, sets the period with Move, rolls dice and moves Now, and finally compares
 * the progress or the mailed rewards. Quests must carry the festival's ID to belong to it.
 */
using System.Globalization;

namespace Karvex.LocalServer.Tests;

/// <summary>A festival replaces the endless one for a day. Its quests ask for two rolled dice.</summary>
public sealed class FestivalTests : RichPlayer
{
    private const int Id = 99, FirstQuest = 9001, SecondQuest = 9002;

    private List<ClientEventData> Events => Server.Realm.Data.GetEventData();
    private List<ClientPeriodicDailyQuest> Rows => Server.Realm.Data.GetPeriodicDailyQuest();

    [Fact]
    public void Progress_counts_from_the_beginning_of_a_festival_and_its_rewards_are_mailed_after_its_end() => During(festival =>
    {
        // Rolled before the festival begins, so it must not count for either quest.
        Roll();
        Move(festival, Now.AddMinutes(5));
        AddQuest(FirstQuest, 30);
        Now += TimeSpan.FromMinutes(5);
        Roll();
        // This quest joins after the second roll, so it counts only the third: 1 against 2 for the
        // first quest.
        AddQuest(SecondQuest, 40);
        Roll();
        Assert.Equal([(FirstQuest, 2), (SecondQuest, 1)], Progress());

        // The festival lasts exactly one day, so this is the moment at which it is over. Only the
        // first quest has reached its goal of 2, hence a single mail with 30 gems.
        Now += TimeSpan.FromDays(1);
        Roll();
        Assert.Equal([30], Mailed());
        Assert.DoesNotContain(Progress(), static quest => quest.Id == FirstQuest);
    });

    [Fact]
    public void Progress_in_an_earlier_festival_does_not_count_when_its_quests_are_used_again() => During(festival =>
    {
        AddQuest(FirstQuest, 30);
        // With a goal of 3, two rolls leave this quest unfinished, so only the first one earns a
        // reward.
        AddQuest(SecondQuest, 40, goal: 3);
        Move(festival, Now);
        Roll();
        Roll();
        Now += TimeSpan.FromDays(365);
        // The same festival and quest IDs return a year later. Progress must start at 0, yet the
        // reward earned the year before must still arrive.
        Move(festival, Now);
        Assert.Equal([(FirstQuest, 0), (SecondQuest, 0)], Progress());
        Assert.Equal([30], Mailed());
    });

    [Fact]
    public void Quests_keep_their_progress_if_the_first_one_is_deleted_during_the_festival() => During(festival =>
    {
        AddQuest(FirstQuest, 30);
        AddQuest(SecondQuest, 40);
        Move(festival, Now);
        Roll();
        Rows.RemoveAll(static row => row.Id == FirstQuest);
        // The deleted quest keeps its progress too, but moves behind the quest that is still in
        // the table.
        Assert.Equal([(SecondQuest, 1), (FirstQuest, 1)], Progress());
    });

    [Fact]
    public void Rewards_are_mailed_after_the_end_of_a_festival_even_if_no_other_one_follows() => During(festival =>
    {
        AddQuest(FirstQuest, 30);
        Move(festival, Now);
        Roll();
        Roll();
        // Removes the other periodic events too, so no festival is running after this one ends.
        var endless = Events.FindAll(static row => row.EGameEventType == GameEventType.PeriodicDailyQuest && row.Id != Id);
        Events.RemoveAll(endless.Contains);
        Now += TimeSpan.FromDays(1);
        Assert.False(Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).isProgressEvent);
        Assert.Equal([30], Mailed());
    });

    /// <summary>The player unlocks the quest of the second day, and then the clock is set back to a time before the festival.</summary>
    [Fact]
    public void Rewards_are_mailed_if_the_clock_is_set_back_to_a_time_before_the_festival() => During(festival =>
    {
        AddQuest(FirstQuest, 30);
        AddQuest(SecondQuest, 40, day: 2);
        Move(festival, Now);
        Roll();
        Now += TimeSpan.FromHours(12);
        Roll();
        Now = new DateTime(1970, 1, 1);
        Roll();
        // The 70 gems are 30 + 40 in a single mail, so both quests must have been completed.
        Assert.Equal([70], Mailed());
    });

    /// <summary>Runs a test with another festival in the tables, and restores the tables afterwards.</summary>
    private void During(Action<ClientEventData> test)
    {
        // ToList makes copies, which the calls of Clear below can't empty.
        var (events, quests) = (Events.ToList(), Rows.ToList());
        // The distant start date keeps the festival from running until the test calls Move.
        var festival = new ClientEventData { Id = Id, EventType = nameof(GameEventType.PeriodicDailyQuest), StartDate = "2099-01-01 00:00:00" };
        Events.Insert(0, festival);
        try
        {
            test(festival);
        }
        finally
        {
            // The lists are refilled in place because the server keeps using these same objects.
            // This happens even if the test fails, so later tests find the usual tables.
            Events.Clear();
            Events.AddRange(events);
            Rows.Clear();
            Rows.AddRange(quests);
        }
    }

    /// <summary>Lets the festival begin at this time in UTC, for a day.</summary>
    private static void Move(ClientEventData festival, DateTime start) => (festival.StartDate, festival.EndDate) = (Write(start), Write(start.AddDays(1)));

    /// <summary>
    /// The tables hold server time as text, so the offset is added first. The invariant culture
    /// keeps the format the same on each computer.
    /// </summary>
    private static string Write(DateTime utc) => (utc + CodeHelper.ServerTimeOffset).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private void AddQuest(int id, int gems, int goal = 2, int day = 1) => Rows.Add(new ClientPeriodicDailyQuest
    {
        Id = id, EventId = Id, Day = day, EventType = nameof(QuestEventType.DiceCharacterStatus), GoalCount = goal,
        RewardType = nameof(RewardType.Gem), RewardCount = gems, InitType = nameof(QuestInitType.Monthly),
    });

    private void Roll() => Get<DiceCharacterStatusResponse>(it => it.DiceCharacterStatus(1));

    private IEnumerable<(int Id, int Progress)> Progress() =>
        Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).quests.Select(static quest => (quest.id, quest.progressCount));

    /// <summary>
    /// Other mail is left out, so the result holds only the gems of festival rewards.
    /// </summary>
    private IEnumerable<int> Mailed() =>
        Get<GetMailResponse>(it => it.GetMail()).mails.Where(static mail => mail.titleNameKeys == "Mail_Festival").Select(static mail => mail.rewardCount);
}
