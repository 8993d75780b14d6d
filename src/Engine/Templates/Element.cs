using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The value of an attribute, and the file and line where it was written (those of the style, if the value comes from a style).
/// </summary>
internal readonly record struct Setting(string Text, string File, int Line);

/// <summary>An XML element of a template or theme.</summary>
internal sealed class Element(string name, string file, int line)
{
    /// <summary>
    /// The name of the parameter that contains the index of the copy, starting from 0, in elements with the "repeat" attribute.
    /// </summary>
    public const string Repeated = "i";

    public string Name { get; } = name;
    public string File { get; } = file;
    public int Line { get; } = line;
    public Dictionary<string, Setting> Settings { get; init; } = [];
    public List<Element> Children { get; init; } = [];

    /// <summary>Whether this is the root of an included template. Names inside that template don't set members outside it.</summary>
    public bool IsSealed { get; set; }

    public string? this[string key] => Settings.TryGetValue(key, out var setting) ? setting.Text : null;

    public static Element Parse(string text, string file)
    {
        using var reader = XmlReader.Create(new StringReader(text), new() { DtdProcessing = DtdProcessing.Prohibit });
        return From(XDocument.Load(reader, LoadOptions.SetLineInfo).Root!, file);
    }

    public string? Take(string key) => Settings.Remove(key, out var setting) ? setting.Text : null;

    public Element Copy() => new(Name, File, Line)
    {
        Settings = new(Settings),
        Children = [.. Children.Select(child => child.Copy())],
        IsSealed = IsSealed,
    };

    /// <summary>
    /// Replaces parameters such as "{title}" in this element and its descendants. Removes attributes that consist of a parameter without a
    /// value.
    /// </summary>
    public void FillParameters(IReadOnlyDictionary<string, Setting> values)
    {
        foreach (var (key, setting) in Settings.ToArray())
        {
            if (!setting.Text.Contains('{')) continue;
            if (setting.Text[0] == '{' && setting.Text[^1] == '}' && setting.Text.IndexOf('{', 1) < 0)
            {
                var parameter = setting.Text[1..^1];
                // Also take over the file and line of the value, so that later errors are reported where the value was written.
                if (values.TryGetValue(parameter, out var value)) Settings[key] = value;
                else if (parameter != Repeated) Settings.Remove(key);
                continue;
            }

            var filled = setting;
            foreach (var (name, value) in values)
            {
                var text = filled.Text.Replace($"{{{name}}}", value.Text);
                if (text != filled.Text) filled = (name == Repeated ? filled : value) with { Text = text };
            }

            Settings[key] = filled;
        }

        Children.RemoveAll(child => child.IsLeftOut(values));
        foreach (var child in Children) child.FillParameters(values);
    }

    /// <summary>Whether a descendant of this element uses the parameter.</summary>
    public bool UsesParameter(string parameter) =>
        Children.Exists(child => child.Settings.Values.Any(s => s.Text.Contains($"{{{parameter}}}")) || child.UsesParameter(parameter));

    /// <summary>
    /// Whether the element must be removed, because it has an attribute such as if="{icon}" and the parameter "icon" has no value.
    /// </summary>
    public bool IsLeftOut(IReadOnlyDictionary<string, Setting> values) =>
        this["if"]?.Trim('{', '}') is { } name && name != Repeated && (!values.TryGetValue(name, out var value) || value.Text.Length == 0);

    private static Element From(XElement source, string file)
    {
        var element = new Element(source.Name.LocalName, file, ((IXmlLineInfo)source).LineNumber);
        foreach (var attribute in source.Attributes())
            element.Settings[attribute.Name.LocalName] = new(attribute.Value, file, ((IXmlLineInfo)attribute).LineNumber);
        foreach (var child in source.Elements()) element.Children.Add(From(child, file));
        return element;
    }
}
