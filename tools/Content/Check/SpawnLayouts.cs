using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Karvex.Tools.Content.Check;

/// <summary>One enemy of a wave, with its cell on the 14 x 7 board.</summary>
internal sealed record SpawnUnit(int Line, string CharacterId, int X, int Z);

/// <summary>The enemies of one wave. The attributes of the XML element, such as the round number, determine when the wave appears.</summary>
internal sealed record SpawnWave(int Line, XElement Element, IReadOnlyList<SpawnUnit> Units)
{
    public int this[string mark] => Element.Attribute(mark)?.Value switch
    {
        "true" => 1,
        var text => (int)SpawnLayouts.Number(text),
    };
}

/// <summary>Reads the waves of enemies from spawn layouts. Every round needs a wave. Otherwise, the run ends early and counts as won.</summary>
internal sealed class SpawnLayouts(Func<string, string> textOf)
{
    private readonly Dictionary<string, IReadOnlyList<SpawnWave>?> layouts = [];

    /// <summary>Returns the waves whose attributes have the given values, or null if the layout doesn't exist or is invalid XML.</summary>
    public IReadOnlyList<SpawnWave>? Find(string layout, params (string Name, int Value)[] marks) =>
        Read(layout) is { } waves ? [.. waves.Where(wave => marks.All(mark => wave[mark.Name] == mark.Value))] : null;

    private IReadOnlyList<SpawnWave>? Read(string layout)
    {
        if (layouts.TryGetValue(layout, out var waves)) return waves;
        if (textOf(layout) is { Length: > 0 } text)
            waves = TemplateCheck.ReadXml(text) is { } root ? [.. OfClass(root, "BattleSpawn").Select(ReadWave)] : null;
        layouts.Add(layout, waves);
        return waves;
    }

    private static SpawnWave ReadWave(XElement wave) => new(LineOf(wave), wave, [.. OfClass(wave, "BattleSpawnPlayer").Select(ReadUnit)]);

    private static SpawnUnit ReadUnit(XElement unit)
    {
        var place = (unit.Attribute("position")?.Value ?? "0 0").Split(' ').Select(Number).ToArray();
        return new(LineOf(unit), unit.Attribute("characterId")?.Value ?? "", (int)MathF.Floor(place[0] + 7),
            (int)MathF.Floor(place.ElementAtOrDefault(1) + 3.5f));
    }

    /// <summary>Returns the number, or 0 if the text isn't a number. Such errors are reported when the template is read.</summary>
    internal static float Number(string? text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static IEnumerable<XElement> OfClass(XElement below, string name) =>
        below.Descendants().Where(element => element.Attribute("class")?.Value.Split(' ').Contains(name) == true);

    private static int LineOf(XElement element) => ((IXmlLineInfo)element).LineNumber;
}
