/*
 * Tests the data records exchanged with the server: how they are written and read as JSON, their
 * defaults, and the notices read from a CSV sheet. The notice tests start a world at a fixed time,
 * parse the same small sheet and ask each notice whether it is shown and which title it has.
 * Server time is 9 hours ahead of UTC.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Tests;

public class RecordTests
{
    [Fact]
    public void Server_records_are_written_with_inherited_fields_but_without_computed_properties()
    {
        // Inherited fields come first and zeros are written too. Below, IsRewarded and
        // QuestInitType are derived from rewarded and initType, so they can be read but must not
        // appear in the JSON.
        Assert.Equal("""{"formationId":0,"characterId":0,"presetId":3}""", RecordJson.Write(new ServerBattleSquad { presetId = 3 }));

        var quest = RecordJson.Read<ServerQuestData>("""{"id":1,"rewarded":2,"initType":2}""");
        Assert.True(quest.IsRewarded);
        Assert.Equal(QuestInitType.Weekly, quest.QuestInitType);
        Assert.Equal(
            """{"id":1,"progressCount":0,"rewarded":2,"initType":2,"adRewarded":0,"passRewarded":0}""", RecordJson.Write(quest));
    }

    /// <summary>
    /// A missing phase has to give 1, not the 0 that an int has by default.
    /// </summary>
    [Fact]
    public void A_hero_in_a_saved_formation_belongs_to_the_first_squad_by_default()
    {
        Assert.Equal(1, RecordJson.Read<ServerSavedFormationCharacter>("{}").phase);
        Assert.Equal(2, RecordJson.Read<ServerSavedFormationCharacter>("""{"phase":2}""").phase);
    }

    /// <summary>
    /// A new record has a start date of 0 ms, which is midnight UTC on 1 January 1970 and therefore
    /// 9:00 in server time.
    /// </summary>
    [Fact]
    public void Season_dates_are_converted_to_server_time() =>
        Assert.Equal(new DateTime(1970, 1, 1, 9, 0, 0), new ServerSeasonPassReward().StartDateServerTime);
}

public class ServerNoticeDataTests
{
    /// <summary>
    /// The rows cover the edge cases: the first ends and the third starts exactly at the time of
    /// the test world, and the second has a start date that can't be parsed. Empty titles lead to
    /// the fallback languages.
    /// </summary>
    private const string Sheet =
        "Index,FirstShow,StartDate,EndDate,Title_KR,Title_EN,Title_TH,Content_EN\n" +
        "1,0,2026-01-05 10:00,2026-01-05 12:00:00,K,E,,\"a\"\n" +
        "2,1,soon,2026-01-06 12:00,K,,,\"\n" +
        "3,0,2026-01-05 12:00,2026-01-06 12:00,K,,T,x";

    public ServerNoticeDataTests()
    {
        // This is 12:00 in server time.
        _ = new World(new WorldOptions { FixedStep = 0.1f, FixedStart = new DateTime(2026, 1, 5, 3, 0, 0, DateTimeKind.Utc) });
    }

    private static List<ServerNoticeData> Read(out int faults)
    {
        // A lambda can't capture an out parameter, so the faults are counted in a local variable
        // first.
        var count = 0;
        var notices = CSVParser.Read<ServerNoticeData>("notices", Sheet, ",", _ => count++);
        faults = count;
        return notices;
    }

    /// <summary>
    /// Both limits are exclusive. At exactly 12:00 the first notice has already ended and the third
    /// hasn't started; one frame of 0.1 s later the third is shown. The second stays hidden because
    /// of its invalid start date, which is also the single fault.
    /// </summary>
    [Fact]
    public void A_notice_is_shown_only_if_the_current_time_lies_between_its_valid_start_and_end_dates()
    {
        Assert.Equal([false, false, false], Read(out var faults).Select(notice => notice.IsShow()));
        Assert.Equal(1, faults);

        World.Current.Step(0);
        Assert.Equal([false, false, true], Read(out _).Select(notice => notice.IsShow()));
    }

    /// <summary>
    /// In Thai only the third row has its own title. The first falls back to English, and the
    /// second has no English title either and falls back to Korean. Japanese has no column, so each
    /// row uses a fallback.
    /// </summary>
    [Theory]
    [InlineData(SystemLanguage.Thai, "E K T")]
    [InlineData(SystemLanguage.Japanese, "E K K")]
    [InlineData(SystemLanguage.Korean, "K K K")]
    public void The_title_of_a_notice_falls_back_to_English_and_then_to_Korean(SystemLanguage language, string titles)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        Assert.Equal(titles, string.Join(' ', Read(out _).Select(notice => notice.GetTitle())));
    }

    /// <summary>
    /// Only a pair of marks is removed, and only one pair. A single mark is not taken as both the
    /// opening and the closing one, and a mark without a partner stays.
    /// </summary>
    [Theory]
    [InlineData("\"\"", "")]
    [InlineData("\"", "\"")]
    [InlineData("\"a", "\"a")]
    [InlineData("\"a\"\"", "a\"")]
    public void The_quotation_marks_around_the_title_and_the_text_of_a_notice_are_removed(string cell, string expected)
    {
        var notice = new ServerNoticeData { title_EN = cell, content_EN = cell };
        Assert.Equal((expected, expected), (notice.GetTitle(), notice.GetContent()));
    }
}
