using Karvex.Tools.Content.Check;
using Karvex.Tools.Content.Tables;

namespace Karvex.Content.Tests;

/// <summary>Spoils the real tables and expects the place of each fault.</summary>
public sealed class CheckTests
{
    static CheckTests()
    {
        Directory.SetCurrentDirectory(AppContext.BaseDirectory);
        while (!File.Exists("Karvex.slnx")) Directory.SetCurrentDirectory("..");
    }

    [Theory]
    [InlineData("StatusEffect", "101|Stun|", null, "Skill.csv", "expected the id of a row in StatusEffect")]
    [InlineData("TextData", "Skill_101_Name|", null, "Skill.csv", "NameKey: \"Skill_101_Name\", expected the key of a text")]
    [InlineData("TextData", "KICKING_ACCOUNT|", null, "TextData.csv", "expected one for ServerErrorCode.KICKING_ACCOUNT")]
    [InlineData("Achievement", "1|1|MonsterKill||||5000|", null, "Achievement.csv", "Step: \"3\", expected 2: no gap after 1")]
    [InlineData("CharacterStatusBase", "Knight|Monster|", null, "Character.csv", "expected a class with a Monster row in CharacterStatusBase")]
    [InlineData("PetGradeData", "1|", null, "PetGradeData.csv:2", "Grade: \"2\", expected 1")]
    [InlineData("DispatchBoxReward", "1|", "1|1|Gem|0|10", "DispatchBoxReward.csv:2", "Rate: \"1\", expected 10000 as the sum")]
    [InlineData("GuildRaid", "1|", "1|x", "GuildRaid.csv:2", "2 cells, expected 9")]
    [InlineData("DrawInfo", "Pet|", "Pet|one|3", "DrawInfo.csv:3", "MinCount: \"one\"")]
    public void A_spoiled_row_is_told_with_its_place(string table, string rowStart, string? newRow, string place, string text)
    {
        var isSpoiled = false;
        var report = CheckCommand.Check(name => name == table ? Spoil(name) : Read(name));

        Assert.True(isSpoiled);
        Assert.Contains(report.Errors, error => error.Contains(place) && error.Contains(text));

        string Spoil(string name)
        {
            var lines = Read(name).Split('\n').ToList();
            var line = lines.FindIndex(1, row => row.StartsWith(rowStart, StringComparison.Ordinal));
            isSpoiled = line > 0;
            if (newRow == null) lines.RemoveAt(line);
            else lines[line] = newRow;
            return string.Join('\n', lines);
        }
    }

    private static string Read(string table) => File.ReadAllText(Sheet.PathOf(table));
}
