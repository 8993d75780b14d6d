using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Check;

/// <summary>
/// Checks the texts: unique keys, equal placeholders and numbers in all languages, characters that the fonts contain, and no missing keys.
/// </summary>
internal static partial class TextRules
{
    /// <summary>All columns with texts. New texts need all of them, even those for languages that players can't choose yet.</summary>
    private static readonly string[] Languages = ["KR", "EN", "CN_T", "CN_S", "DE", "FR", "TH", "JP", "VN"];

    /// <summary>The text keys of the time units. The game writes the texts of these keys directly after a number.</summary>
    private static readonly string[] TimeUnits = ["Day", "Hour", "Minute", "Second"];

    /// <summary>The languages whose script has its own font.</summary>
    private static readonly Dictionary<string, string> ScriptFonts =
        new() { ["CN_T"] = "NotoSansTC-Bold", ["CN_S"] = "NotoSansSC-Bold", ["TH"] = "NotoSansThai-SemiBold" };

    /// <summary>The languages that players can choose and that don't use the Latin script.</summary>
    private static readonly string[] OtherScripts = ["KR", "CN_T", "CN_S", "TH"];

    public static void Check(TableFile table, Checker checker)
    {
        foreach (var language in Languages) CheckLetters(table, language, checker);
        foreach (var (language, font) in ScriptFonts) CheckWords(table, language, font, checker);
        foreach (var row in table.Rows)
        {
            if (table.Find("Key", row["Key"])[0] != row) checker.Report.Error(row, "Key", "a key that no line before has");
            var (placeholders, numbers) = (Placeholders(row["EN"]), Numbers(row["EN"]));
            foreach (var language in Languages)
                if (row[language].Length == 0) checker.Report.Error(row, language, "a text");
                else if (OtherScripts.Contains(language) && English().IsMatch(Placeholder().Replace(row[language], "")))
                    checker.Report.Error(row, language, "a text in this language, not in English");
                else if (!Placeholders(row[language]).SetEquals(placeholders))
                    checker.Report.Error(row, language, $"the placeholders of EN: {string.Join(" ", placeholders)}");
                else if (!Numbers(row[language]).IsSupersetOf(numbers))
                    checker.Report.Error(row, language, $"the numbers of EN in digits: {string.Join(" ", numbers)}");
        }
        CheckTimeUnits(table, checker);
        foreach (var (key, reason) in FormedKeys().Concat(NewsKeys(table)))
            if (!checker.HasText(key)) checker.Report.Error(table.Path, 1, $"Key: no text \"{key}\", expected one for {reason}");
        foreach (var (path, line, key) in checker.Sources.Texts)
            if (!checker.HasText(key)) checker.Report.Error(path, line, $"\"{key}\", expected the key of a text");
    }

    /// <summary>Checks that the texts of time units begin with a space if the language writes one between a number and its unit.</summary>
    private static void CheckTimeUnits(TableFile table, Checker checker)
    {
        if (table.Find("Key", "Days_BeforeDesc") is not [var sentence, ..]) return;
        foreach (var unit in TimeUnits.SelectMany(key => table.Find("Key", key)))
            foreach (var language in Languages)
                if (unit[language].StartsWith(' ') != sentence[language].Contains("{0} ", StringComparison.Ordinal))
                    checker.Report.Error(unit, language, $"a space before it as in \"{sentence[language]}\", or none");
    }

    private static void CheckLetters(TableFile table, string language, Checker checker)
    {
        using var font = new SKFont(Lettering.Find(ScriptFonts.GetValueOrDefault(language, "")));
        foreach (var row in table.Rows)
            if (row[language].EnumerateRunes().Where(letter => font.GetGlyph(letter.Value) == 0).Distinct().ToList() is { Count: > 0 } missing)
                checker.Report.Error(row, language,
                    $"letters of the font {font.Typeface.FamilyName}, which lacks {string.Join(' ', missing)}. To add them, run: "
                    + "tools/art/fonts.py FOLDER (the comment at its top explains FOLDER)");
    }

    /// <summary>
    /// Checks that a font's word list, if it has one, was written after the last change to the texts. Changes to digits, punctuation and the order of
    /// the texts don't need a new list.
    /// </summary>
    private static void CheckWords(TableFile table, string language, string font, Checker checker)
    {
        var letters = table.Rows.SelectMany(row => Unspaced().Matches(row[language])).Select(match => match.Value)
            .Distinct().Order(StringComparer.Ordinal);
        var checksum = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', letters))))[..16];
        var list = $"content/Assets/Resources_moved/Object/Fonts/{font} SDF.txt";
        if (File.Exists(list) && File.ReadLines(list).First() != $"# {checksum}")
            checker.Report.Error(list, 1, $"older than the {language} texts. Run: "
                + "tools/art/words.mjs FOLDER (the comment at its top explains FOLDER)");
    }

    private static HashSet<string> Placeholders(string text) => [.. Placeholder().Matches(text).Select(match => match.Value)];

    /// <summary>Returns the numbers that a text contains as digits. Numbers that are written as words aren't included.</summary>
    private static HashSet<string> Numbers(string text) => [.. Number().Matches(Placeholder().Replace(text, "")).Select(match => match.Value)];

    /// <summary>Returns most text keys that the code builds from the names of enum members.</summary>
    private static IEnumerable<(string Key, string Reason)> FormedKeys()
    {
        (Type Type, string Form)[] forms =
        [
            (typeof(CharacterStatusType), "{0}"), (typeof(ServerErrorCode), "{0}"),
            (typeof(RewardType), "{0}_Name"), (typeof(RewardType), "{0}_Desc"),
            (typeof(WorldDifficulty), "Difficulty_{0}"), (typeof(AlchemistDifficultyType), "Difficulty_{0}"), (typeof(BattleMode), "{0}"),
            (typeof(BattleMode), "BattleMode_{0}_Desc"), (typeof(SoundVolumeType), "SoundVolume{0}"),
            (typeof(RuneGrade), "Rune_{0}_Drop_Text"), (typeof(AccessoryGrade), "Accessory_{0}_Drop_Text"),
            (typeof(MasteryEffectType), "{0}"), (typeof(MasteryCategory), "{0}"),
            (typeof(CharacterDiceGrade), "{0}"), (typeof(ContentsOpenType), "{0}"),
            (typeof(ContentsHelpType), "ContentsHelpType_{0}"), (typeof(AccountTitleCategory), "{0}"),
            (typeof(StageBattleMode), "{0}"), (typeof(CommonDrawType), "SummonTab{0}"),
            (typeof(CommonDrawType), "SummonCustomTab{0}"), (typeof(PvPType), "PvP_{0}_Name"),
            (typeof(PvPType), "PvP_{0}_Desc"), (typeof(GuildPositionType), "{0}"), (typeof(GuildJoinType), "{0}"),
            (typeof(CharacterClassType), "{0}"), (typeof(SystemLanguage), "{0}"), (typeof(CollectionCategory), "{0}"), (typeof(TermOfUseType), "{0}Title"),
            (typeof(CharacterIntroType), "{0}"),
        ];
        return
            from form in forms
            from member in Enum.GetNames(form.Type)
            where member != "None" || form.Type == typeof(CharacterStatusType) || form.Type == typeof(RewardType)
            select (string.Format(form.Form, member), $"{form.Type.Name}.{member}");
    }

    /// <summary>Returns the text keys of the news. The server only shows the news before the first gap in their numbers.</summary>
    private static IEnumerable<(string Key, string Reason)> NewsKeys(TableFile table)
    {
        var last = table.Rows.Select(row => NewsKey().Match(row["Key"])).Max(match => match.Success ? int.Parse(match.Groups[1].Value) : 0);
        return
            from number in Enumerable.Range(1, last)
            from part in new[] { "Title", "Content" }
            select ($"Notice{part}_{number}", $"news {number}: each number up to {last} needs a title and a text");
    }

    [GeneratedRegex(@"^Notice(?:Title|Content)_(\d+)$")]
    private static partial Regex NewsKey();

    [GeneratedRegex(@"\{\d\}|<\$[^>]+>")]
    private static partial Regex Placeholder();

    /// <summary>Matches texts that contain an English word, but no letters of other scripts. Names such as "Karvex" alone don't count.</summary>
    [GeneratedRegex(@"^[\p{IsBasicLatin}\p{IsGeneralPunctuation}]*\b[a-z]{2}[\p{IsBasicLatin}\p{IsGeneralPunctuation}]*$")]
    private static partial Regex English();

    /// <summary>Matches letters of the scripts that have no spaces between words. Uses the same ranges as tools/art/words.mjs.</summary>
    [GeneratedRegex(@"[\u0E00-\u0E7F\u4E00-\u9FFF]+")]
    private static partial Regex Unspaced();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
