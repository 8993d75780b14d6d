/*
 * Turns the child elements of one theme text into lookup tables for colours, fonts, pictures and
 * styles, which other code then queries. Read passes each child to Add, which picks a table by the
 * element's name and converts values through the given ValueReader. An entry that can't be used is
 * added to the caller's problem list and left out, so loading goes on with the next one. Styles
 * are stored as unconverted elements.
 */
using Engine.UI;

namespace Engine;

/// <summary>
/// The common look of all templates, read from a single file: colours, fonts, pictures that texts can contain, and named styles.
/// </summary>
public sealed class Theme
{
    private const string DefaultName = "default";
    /// <summary>
    /// For is null when the style has no "for" and so suits all elements. Otherwise it can match an
    /// element name or a class name, because FindStyle looks up both in this position.
    /// </summary>
    private readonly Dictionary<(string Style, string? For), Element> styles = [];
    private readonly Dictionary<string, Font> fonts = [];
    private readonly Dictionary<int, Sprite> pictures = [];

    internal Dictionary<string, Color> Colors { get; } = [];

    /// <summary>
    /// Check this before DefaultFont, which throws if no font is named "default".
    /// </summary>
    public bool HasFont => fonts.ContainsKey(DefaultName);

    /// <summary>The font of labels that don't specify another font.</summary>
    public Font DefaultFont => fonts.TryGetValue(DefaultName, out var font)
        ? font
        : throw new InvalidDataException($"No text can be shown: there is no theme with a font '{DefaultName}'.");

    /// <summary>
    /// The root element is only a container: its own name isn't checked.
    /// </summary>
    internal static Theme Read(string text, string file, ValueReader values, List<ContentProblem> problems)
    {
        var theme = new Theme();
        foreach (var element in Element.Parse(text, file).Children) theme.Add(element, values, problems);
        return theme;
    }

    public Font? FindFont(string name) => fonts.GetValueOrDefault(name);

    /// <summary>Returns the picture that the tag "sprite=n" inserts into a text, or null.</summary>
    public Sprite? FindPicture(int number) => pictures.GetValueOrDefault(number);

    public Color? FindColor(string name) => Colors.TryGetValue(name, out var color) ? color : null;

    /// <summary>
    /// Returns the style with this name for the element, or else for a base class or for all elements. Null if there is none.
    /// </summary>
    internal Element? FindStyle(string name, string elementName, Type? type)
    {
        // The most specific match wins. If B derives from A and A from Widget, the order is the
        // element name, "B", "A", then null. The loop stops before Widget, and a null type skips
        // it.
        if (styles.TryGetValue((name, elementName), out var style)) return style;
        for (; type != null && type != typeof(Widget); type = type.BaseType)
            if (styles.TryGetValue((name, type.Name), out style)) return style;
        return styles.GetValueOrDefault((name, null));
    }

    internal IEnumerable<(string Style, string? For)> Styles => styles.Keys;

    private void Add(Element element, ValueReader values, List<ContentProblem> problems)
    {
        if (element.Take("name") is not { } name)
        {
            problems.Add(new(element.File, element.Line, $"<{element.Name}> has no name."));
            return;
        }

        switch (element.Name)
        {
            case "Color":
                // The indexer lets a later colour of the same name replace an earlier one. Fonts
                // and pictures behave alike, but styles don't.
                if (Read<Color>(element, values, problems) is { } color) Colors[name] = (Color)color;
                break;
            case "Font":
                if (Read<Font>(element, values, problems) is Font font) AddFont(name, font, element, values, problems);
                break;
            case "Picture":
                if (!int.TryParse(name, out var number))
                    problems.Add(new(element.File, element.Line, $"<Picture> is named '{name}'; expected a number."));
                else if (Read<Sprite>(element, values, problems) is Sprite sprite) pictures[number] = sprite;
                break;
            case "Style":
                var kind = element.Take("for");
                // TryAdd keeps the first style and reports the second. The same name with a
                // different "for" is a separate key.
                if (!styles.TryAdd((name, kind), element))
                    problems.Add(new(element.File, element.Line, $"There are two styles '{name}' for {kind ?? "all elements"}."));
                break;
            default:
                problems.Add(new(element.File, element.Line, $"A theme holds no <{element.Name}>; expected Color, Font, Picture or Style."));
                break;
        }
    }

    private void AddFont(string name, Font font, Element element, ValueReader values, List<ContentProblem> problems)
    {
        // The font is stored before its fallbacks are read, so a bad fallback doesn't cost the
        // theme the font itself.
        fonts[name] = font;
        if (element["fallbacks"] == null) return;
        // Read reports each fallback that fails and returns null, which OfType drops. If "b" fails
        // in "a, b", only "a" remains.
        var read = element["fallbacks"]!.Split(',', StringSplitOptions.TrimEntries)
            .Select(one => Read<Font>(element, values, problems, one)).OfType<Font>();
        font.Fallbacks = [.. read];
    }

    private static object? Read<T>(Element element, ValueReader values, List<ContentProblem> problems, string? text = null)
    {
        // Without an explicit text, the "value" attribute is read, and a missing one counts as an
        // empty string.
        text ??= element["value"] ?? "";
        if (values.TryRead(typeof(T), text, out var value, out var expected)) return value;
        problems.Add(new(element.File, element.Line, $"<{element.Name}> is '{text}'; expected {expected}."));
        return null;
    }
}
