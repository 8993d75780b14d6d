using Engine.UI;

namespace Engine;

/// <summary>The one file that says how everything looks: colours, and styles that templates use by name.</summary>
public sealed class Theme
{
    private readonly Dictionary<(string Style, string? For), Element> styles = [];

    internal Dictionary<string, Color> Colors { get; } = [];

    internal static Theme Read(string text, string file, List<ContentProblem> problems)
    {
        var theme = new Theme();
        foreach (var element in Element.Parse(text, file).Children) theme.Add(element, problems);
        return theme;
    }

    public Color? FindColor(string name) => Colors.TryGetValue(name, out var color) ? color : null;

    /// <summary>The style of that name for the element or for one of the classes it stands on, with all it is based on.</summary>
    internal Element? FindStyle(string name, string elementName, Type? type)
    {
        if (styles.TryGetValue((name, elementName), out var style)) return style;
        for (; type != null && type != typeof(Widget); type = type.BaseType)
            if (styles.TryGetValue((name, type.Name), out style)) return style;
        return styles.GetValueOrDefault((name, null));
    }

    internal IEnumerable<(string Style, string? For)> Styles => styles.Keys;

    private void Add(Element element, List<ContentProblem> problems)
    {
        if (element.Take("name") is not { } name)
        {
            problems.Add(new(element.File, element.Line, $"<{element.Name}> has no name."));
            return;
        }

        switch (element.Name)
        {
            case "Color" when Color.TryParse(element["value"], out var color):
                Colors[name] = color;
                break;
            case "Color":
                problems.Add(new(element.File, element.Line, $"Colour '{name}' is '{element["value"]}'; expected #RRGGBB or #RRGGBBAA."));
                break;
            case "Style":
                var kind = element.Take("for");
                if (!styles.TryAdd((name, kind), element))
                    problems.Add(new(element.File, element.Line, $"There are two styles '{name}' for {kind ?? "all elements"}."));
                break;
            default:
                problems.Add(new(element.File, element.Line, $"A theme holds no <{element.Name}>; expected Color or Style."));
                break;
        }
    }
}
