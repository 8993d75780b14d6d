using System.Globalization;
using System.Xml.Linq;

namespace Karvex.Tools.Content.Check;

/// <summary>The waves of the spawn layouts. A round without a wave would count as won.</summary>
internal sealed class SpawnLayouts(AssetFiles assets)
{
    private const string Folder = "Assets/Prefabs/Battle/";

    private readonly Dictionary<string, List<XElement>?> layouts = [];

    /// <summary>The waves in which all the given fields have their values; nothing while the layout does not exist.</summary>
    public IReadOnlyList<XElement>? Find(string layout, params (string Field, int Value)[] fields) =>
        Read(layout)?.FindAll(wave => fields.All(field => Number(wave, field.Field) == field.Value));

    public void CheckUnits(string layout, Checker checker)
    {
        foreach (var unit in Read(layout)?.SelectMany(wave => wave.Descendants("BattleSpawnPlayer")) ?? [])
            if (!checker.Use("Character", "Id", unit.Attribute("characterId")?.Value ?? ""))
                checker.Report.Error(assets.PathOf(KeyOf(layout))!, ((System.Xml.IXmlLineInfo)unit).LineNumber,
                    $"characterId: \"{unit.Attribute("characterId")?.Value}\", expected the id of a row in Character");
    }

    private List<XElement>? Read(string layout)
    {
        if (layouts.TryGetValue(layout, out var waves)) return waves;
        if (assets.PathOf(KeyOf(layout)) is { } path)
            waves = [.. XDocument.Load(path, LoadOptions.SetLineInfo).Descendants("BattleSpawn")];
        layouts.Add(layout, waves);
        return waves;
    }

    private static string KeyOf(string layout) => $"{Folder}{layout}.prefab";

    private static int Number(XElement wave, string field) => wave.Attribute(field)?.Value switch
    {
        null => 0,
        "true" => 1,
        "false" => 0,
        var text => int.Parse(text, CultureInfo.InvariantCulture),
    };
}
