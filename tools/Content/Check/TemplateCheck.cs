using System.Xml;
using System.Xml.Linq;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>Reads all templates and scenes as the game does, without running their code. Checks that texts fit in every supported language.</summary>
internal static class TemplateCheck
{
    public static void Run(IReadOnlyCollection<TextData> texts, Report report)
    {
        var world = new World(new WorldOptions { FixedStep = 0.02f });
        var templates = world.Service<Templates>();
        GameTemplates.Register(templates);
        var keys = texts.Select(row => row.Key).ToHashSet(StringComparer.Ordinal);
        templates.FindText = key => keys.Contains(key) ? key : null;
        var faults = templates.CheckAll();
        foreach (var fault in faults) Add(fault, report);
        try
        {
            foreach (var language in Enum.GetValues<SystemLanguage>()) Try(language, texts, world, report);
        }
        catch (InvalidDataException) when (faults.Count > 0)
        {
            // Ignore the exception. Texts have no size if the theme is missing or invalid, and that fault has already been reported.
        }
    }

    /// <summary>Returns a template's root element, or null if the template is malformed. <see cref="Run"/> reports such templates.</summary>
    public static XElement? ReadXml(string text)
    {
        try
        {
            return XDocument.Parse(text, LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static void Try(SystemLanguage language, IReadOnlyCollection<TextData> texts, World world, Report report)
    {
        var inLanguage = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var row in texts) inLanguage.TryAdd(row.Key, (row.In(language) ?? row.Key).Replace("\\n", "\n"));
        var templates = world.Service<Templates>();
        templates.FindText = inLanguage.GetValueOrDefault;
        foreach (var key in world.Service<ContentSystem>().Index.Keys.Where(key => key.EndsWith(ContentKeys.Template, StringComparison.Ordinal)))
            foreach (var fault in templates.CheckTexts(key, language.ToString())) Add(fault, report);
        world.Step(0);
    }

    private static void Add(ContentProblem fault, Report report) =>
        report.Error(Path.GetRelativePath(Directory.GetCurrentDirectory(), fault.File), fault.Line, fault.Text);
}
