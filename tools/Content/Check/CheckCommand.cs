using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Check.Rules;
using Karvex.Tools.Content.Spawns;
using Karvex.Tools.Content.Tables;
using Karvex.UI.Window;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks all tables, texts, templates, pictures and tunes, and reports every error with its file and line.</summary>
internal static class CheckCommand
{
    private static readonly TableRules[] Tables =
    [
        .. HeroRules.All, .. SkillRules.All, .. ItemRules.All, .. BattleRules.All, .. ModeRules.All,
        .. ShopRules.All, .. QuestRules.All, .. FestivalRules.All, .. SystemRules.All,
    ];

    public static int Run(bool withWarnings)
    {
        var report = Check(Read);
        TuneRules.CheckAll(report);
        report.Print(withWarnings);
        return report.HasErrors ? 1 : 0;
    }

    /// <summary>Returns the text of a table or spawn layout, or an empty string if it doesn't exist.</summary>
    internal static string Read(string name)
    {
        var path = name.EndsWith("_Spawn", StringComparison.Ordinal) ? SpawnFile.PathOf(name) : Sheet.PathOf(name);
        return File.Exists(path) ? File.ReadAllText(path) : "";
    }

    /// <summary>Checks tables and templates, and whether everything that they refer to exists.</summary>
    /// <param name="textOf">Returns the text of a table or spawn layout by its name.</param>
    internal static Report Check(Func<string, string> textOf)
    {
        var checker = new Checker(Tables, textOf);
        foreach (var rules in Tables) rules.ReadWithGame(checker[rules.Name], checker.Report);
        if (checker.Report.HasErrors) return checker.Report; // An unreadable cell would cause misleading errors in everything that refers to its row.
        foreach (var rules in Tables) rules.Apply(checker[rules.Name], checker);
        if (LoadLikeTheGame(checker) is { Count: > 0 } texts)
        {
            TemplateCheck.Run(texts, checker.Report);
            HeroPowers.Check(checker);
        }

        PooledObjects.Check(checker.Assets, checker.Report);
        foreach (var (path, line, name) in checker.Sources.Assets.Where(asset => !checker.Assets.Know(asset.Name)))
            checker.Report.Error(path, line, $"\"{name}\", expected the name of a sprite, template or sound");
        ComposedNames.Check(checker.Assets, checker.Report);
        CompareWindows(checker);
        CompareGenerated(checker);
        WarnOfUnused(checker);
        return checker.Report;
    }

    /// <summary>Loads the tables as the game does. Reports errors, and tables for which this tool has no rules.</summary>
    /// <returns>The game's texts, or an empty list if loading fails before the text table.</returns>
    private static List<ClientTextData> LoadLikeTheGame(Checker checker)
    {
        var texts = new List<ClientTextData>();
        try
        {
            ClientDataStore.Instance.Load(key =>
            {
                var table = Path.GetFileNameWithoutExtension(key);
                if (Tables.Any(rules => rules.Name == table)) return new TextAsset(table, checker[table].Text);
                if (key.EndsWith(".csv", StringComparison.Ordinal)) checker.Report.Error(key, 1, "no rules, expected some in the content tool");
                if (checker.Assets.PathOf(key) is { } path) return new TextAsset(table, File.ReadAllText(path));
                checker.Report.Error(key, 1, "no file, expected one");
                return null;
            }, texts.AddRange);
        }
        catch (InvalidDataException fault)
        {
            // A table has a gap between its levels. Usually, the checks of this table have already reported the gap with the line number.
            if (!checker.Report.HasErrors) checker.Report.Error(Sheet.Folder, 0, fault.Message);
        }

        return texts;
    }

    /// <summary>Checks that window templates match the lists of windows in scenes, because a window without a scene would never open.</summary>
    private static void CompareWindows(Checker checker)
    {
        foreach (var key in SceneWindows.All.Distinct().Select(UIWindowController.KeyOf).Where(key => checker.Assets.PathOf(key) == null))
            checker.Report.Error(key, 0, "no template, expected a window that a scene shows");
        foreach (var key in checker.Assets.KeysBelow(UIWindowController.KeyOf("")[..^ContentKeys.Template.Length]))
            if (!checker.Sources.Mention(Path.GetFileNameWithoutExtension(key)))
                checker.Report.Error($"content/{key}", 1, "no scene shows it, expected its name in SceneWindows");
    }

    private static void CompareGenerated(Checker checker)
    {
        try
        {
            foreach (var (table, text, rule) in GeneratedTables.Texts())
                Compare(checker[table].Path, checker[table].Text, text, $"{rule} in tools/Content/Tables", checker.Report);
            foreach (var (path, text) in BattleWaves.Texts().Concat(BattleScenes.Texts()))
                Compare(path, File.Exists(path) ? File.ReadAllText(path) : "", text, "tools/Content/Spawns", checker.Report);
        }
        catch (Exception) when (checker.Report.HasErrors)
        {
            // Ignore the exception. Generated tables are made from the other tables, whose errors have already been reported.
        }
    }

    private static void Compare(string path, string written, string text, string rule, Report report)
    {
        if (written == text) return;
        var line = text.Split('\n').Zip(written.Split('\n')).TakeWhile(pair => pair.First == pair.Second).Count() + 1;
        report.Error(path, line, $"differs from its rule, {rule}. If you have changed this file, change the rule instead. "
            + "Then run: dotnet run --project tools/Content -- tables");
    }

    private static void WarnOfUnused(Checker checker)
    {
        foreach (var rules in Tables.Where(rules => rules.IsReferred))
            foreach (var row in checker[rules.Name].Rows.Where(row => !row.IsUsed && !checker.Sources.Mention(row[row.Table.Columns[0]])))
                checker.Report.Warn(row.Table.Path, row.Line, $"nothing uses {row[row.Table.Columns[0]]}");
        foreach (var (file, name) in checker.Assets.Unused().Where(asset => !checker.Sources.Mention(asset.Name)))
            checker.Report.Warn(file, 1, $"nothing uses {name}");
        var shown = InputSet.AllBelow("artifacts/content");
        var pictures = Directory.EnumerateFiles("content/art", "*.svg", SearchOption.AllDirectories).Select(InputSet.Normalise);
        foreach (var path in pictures.Where(path => !shown.Contains(path)))
            checker.Report.Warn(path, 1, "no recipe or figure shows it");
    }
}
