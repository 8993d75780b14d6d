/*
 * Tests how the client store loads its tables and answers queries about them. Each test passes
 * short table texts to Load, mostly through TestTables, and then asks the store for rows or
 * derived values such as levels, tiers and active events. The store is a singleton and keeps its
 * tables between tests, so each test loads the ones that it needs. Rows are often unsorted or
 * mixed with other types on purpose, so that a lookup cannot succeed by position alone.
 */
using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Data;

public class ClientDataStoreTests
{
    private static ClientDataStore Store => ClientDataStore.Instance;

    [Fact]
    public void Reloading_reads_all_game_tables_into_new_lists()
    {
        var keys = new List<string>();
        // Stands in for the content system. Files other than CSV return null, which Load accepts.
        // The word list is separated by commas, so its last word needs an escaped comma, while the
        // other tables use a vertical bar.
        TextAsset? Read(string key)
        {
            keys.Add(key);
            var text = key.EndsWith("ProhibitedWords.csv") ? "Id,Language,Word\n1,English,darn\n2,Korean,\n3,English,a\\,b"
                : key.EndsWith(".csv") ? "Level|Exp|Other\n3|30|\n1|10|\n2|20|"
                : null;
            return text is null ? null : new TextAsset(key, text);
        }

        Store.Load(Read);
        var (old, words) = (Store.GetCharacterExp(), Store.GetProhibitedWords());
        Store.Load(Read);

        Assert.Equal(82, keys.Distinct().Count());
        // AccumulateExp is the sum of the lower levels: 0 for level 1, 10 for level 2 and 10 + 20
        // = 30 for level 3. The rows keep the order of the file, 3, 1, 2.
        Assert.Equal([30, 0, 10], Store.GetCharacterExp().Select(row => row.AccumulateExp));
        Assert.NotSame(old, Store.GetCharacterExp());
        // Unlike the experience table, the word list stays the same object. It must be cleared
        // before it is filled again, or each word would appear twice. The row with an empty word
        // is left out.
        Assert.Same(words, Store.GetProhibitedWords());
        Assert.Equal(["darn", "a,b"], words);
    }

    [Fact]
    public void Loading_fails_if_a_level_is_missing_from_the_experience_table()
    {
        TestTables.Load(("ItemData.csv", "Id\n1"));
        // Level 3 is missing between 2 and 4.
        Assert.Throws<InvalidDataException>(
            () => TestTables.Load(("Character.csv", "Id\n5"), ("CharacterExp.csv", "Level|Exp\n1|1\n2|1\n4|1")));
        // A failed load is not rolled back: the hero comes from the failed call, while the item is
        // still there from the call before.
        Assert.NotNull(Store.GetCharacterData(5));
        Assert.NotNull(Store.GetItemData(1));
    }

    [Fact]
    public void The_guest_id_is_never_written_to_the_log()
    {
        var lines = new List<string>();
        void Note(LogLevel level, string text) => lines.Add(text);
        // Log.Written is static, so the handler has to be removed again, or it would receive
        // messages from later tests.
        Log.Written += Note;
        // The id contains an escaped quote. A mask that ended at the first quote would leave the
        // rest of the id in the log.
        TestTables.Load(("GameInfo.json", """{ "GuestId" : "12\"34", "gameServer": "here", "more": 1 }"""));
        Log.Written -= Note;
        Assert.Equal(["""Preload gameInfo : { "GuestId" : "***", "gameServer": "here", "more": 1 }"""], lines);
        Assert.Equal("here", Store.GetGameServerIpAddress());
        Assert.ThrowsAny<Exception>(() => TestTables.Load(("GameInfo.json", "[]")));
    }

    [Fact]
    public void The_first_row_is_used_if_a_table_contains_the_same_key_twice()
    {
        // Without a grade the first row with the id is used, and with grade 2 the first row that
        // matches both. Spaces around a number are accepted. The text x causes an error only when
        // it is read as a number, not while loading, and config keys are case-sensitive.
        TestTables.Load(
            ("PetData.csv", "Id|Grade|NameKey\n1|1|a\n1|2|b\n1|2|c"),
            ("GameConfig.csv", "Key|Value\nMaxFriendCount| 50 \nMaxFriendCount|60\nMaxAttackSpeed|2.5\nBad|x"));
        Assert.Equal(("a", "b"), (Store.GetPetData(1)!.NameKey, Store.GetPetData(1, 2)!.NameKey));
        Assert.Null(Store.GetPetData(2));
        Assert.Equal((50, 2.5f), (Store.GetGameConfigValueInt("MaxFriendCount"), Store.GetGameConfigValueFloat("MaxAttackSpeed")));
        Assert.Throws<FormatException>(() => Store.GetGameConfigValueInt("Bad"));
        Assert.Throws<KeyNotFoundException>(() => Store.GetGameConfigValue("maxFriendCount"));
    }

    /// <summary>
    /// The tiers of Brave are 2, 4 and 6, so 3 heroes have reached 2 and aim for 4. At the last
    /// tier the next count stays 6. The Orc row would make one hero enough if types were mixed up,
    /// and a type without rows gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(1, 2, 0)]
    [InlineData(3, 4, 2)]
    [InlineData(6, 6, 6)]
    public void The_number_of_heroes_with_a_synergy_decides_its_active_tier(int count, int next, int reached)
    {
        TestTables.Load(("BattleSynergy.csv", "Type|NeedCount\nBrave|2\nOrc|1\nBrave|4\nBrave|6"));
        Assert.Equal(next, Store.GetSynergyNextCount(SynergyType.Brave, count));
        Assert.Equal(reached, Store.GetActivatedSynergyCount(SynergyType.Brave, count));
        Assert.Equal(6, Store.GetSynergyMaxCount(SynergyType.Brave));
        Assert.Equal(0, Store.GetSynergyMaxCount(SynergyType.Wild));
    }

    /// <summary>
    /// Negative experience still gives level 1, and 1000 does not go beyond the last row. The value
    /// 1 in the last account row must not lift anyone early: 50 gives level 2, not 3.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(49, 1, 1)]
    [InlineData(50, 2, 2)]
    [InlineData(150, 2, 3)]
    [InlineData(1000, 3, 3)]
    public void Account_and_guild_levels_are_calculated_from_experience(int exp, int account, int guild)
    {
        TestTables.Load(
            ("AccountExpData.csv", "Level|Exp\n1|50\n2|200\n3|1"),
            ("GuildExp.csv", "Level|NeedExp\n1|50\n2|100\n3|200"));
        Assert.Equal((account, guild), (Store.GetAccountLevel(exp), Store.GetGuildLevelByExp(exp)));
        Assert.Equal(0.5f, Store.GetGuildExpRatio(100));
    }

    /// <summary>
    /// The smallest ranking limit that includes the rank wins, so 60 falls under 100. Rank 150 is
    /// outside all limits, and the score decides: 1500 reaches silver, while 5 gets bronze although
    /// it is below 100. The TotalWar rows would be closer matches, so they show that the type is
    /// respected.
    /// </summary>
    [Theory]
    [InlineData(7, 0, "top10")]
    [InlineData(60, 0, "top100")]
    [InlineData(150, 1500, "silver")]
    [InlineData(150, 5, "bronze")]
    public void The_duel_tier_of_a_player_depends_on_rank_first_and_then_on_score(int rank, int score, string tier)
    {
        TestTables.Load(
            ("PvPWeekendRankingReward.csv", "Type|Ranking|TierIconName\nTotalWar|8|no\nNormal|100|top100\nNormal|10|top10\nNormal|50|top50"),
            ("PvPWeekendReward.csv", "Type|Score|TierIconName\nTotalWar|1400|no\nNormal|1000|silver\nNormal|100|bronze\nNormal|2000|gold"));
        Assert.Equal(tier, Store.GetPvpWeekendReward(PvPType.Normal, rank, score)!.TierIconName);
        Assert.Equal("gold", Store.GetPvPWeekendRewardNextTier(PvPType.Normal, 1500)!.TierIconName);
        Assert.Null(Store.GetPvPWeekendRewardScore(5, PvPType.None));
    }

    [Fact]
    public void The_game_tables_define_the_rounds_of_each_stage_and_which_stage_comes_next()
    {
        TestTables.Load(
            ("StageRound.csv", "SceneType|Round|Is10Round|RewardGold\nStage|1|0|5\nStage|1|1|6\nStage|2|0|7"),
            ("SceneBattleInfo.csv", "SceneType|Difficulty|MaxRoundCount\nStage|Hard|10"),
            ("BattleScene.csv", "Id|MaxRoundCount|NextSceneId\n1|15|2\n2|15|0"));
        Assert.Equal(6, Store.GetStageRound(SceneType.Stage, 1, is10Round: true)!.RewardGold);
        // Round 2 has no row for the 10-round mode, so its normal row is used.
        Assert.Equal(7, Store.GetStageRound(SceneType.Stage, 2, is10Round: true)!.RewardGold);
        // The 10 comes from SceneBattleInfo and the 15 from BattleScene. The 20 is in neither
        // table: it is the default for an unknown scene.
        Assert.Equal([10, 15, 20], new[] { (2, 1), (1, 1), (1, 9) }.Select(at => Store.GetSceneMaxRoundCount(SceneType.Stage, at.Item1, at.Item2)));
        Assert.Equal(2, Store.GetNextBattleScene(1)!.Id);
        Assert.Null(Store.GetNextBattleScene(2));
    }

    [Theory]
    [InlineData(-1, false, false)]
    [InlineData(0, true, true)]
    [InlineData(60, false, true)]
    [InlineData(61, false, false)]
    public void The_end_time_is_inclusive_for_attendance_events_and_exclusive_for_other_events(int minute, bool isEvent, bool isAttendance)
    {
        var start = new DateTime(2026, 3, 1, 10, 0, 0, DateTimeKind.Utc);
        // The world's clock stands at the start time plus the tested minutes, so the result does
        // not depend on the real time.
        _ = new World(new WorldOptions { FixedStep = 0.02f, FixedStart = start.AddMinutes(minute) });
        var local = start.ToLocalTime();
        // Event dates are written in local time but attendance dates in UTC. The two attendance
        // days have the same type and count as one event.
        TestTables.Load(
            ("EventData.csv", $"Id|EventType|SubId|StartDate|EndDate\n1|StageItemDrop|4|{local:s}|{local.AddHours(1):s}"),
            ("Attendance.csv",
                $"Type|Day|StartDate|EndDate\nOpenEvent|1|{start:s}|{start.AddHours(1):s}\nOpenEvent|2|{start:s}|{start.AddHours(1):s}"));
        Assert.Equal(isEvent, Store.IsProgressDropEvent(1));
        Assert.Equal(isEvent, Store.GetProgressEventData(GameEventType.StageItemDrop, 4) != null);
        Assert.Equal(isAttendance ? 1 : 0, Store.GetOpenedEventAttendances().Count);
    }
}
