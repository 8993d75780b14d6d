using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>An attribute and the place where it was written, which may be a style in the theme.</summary>
internal readonly record struct Setting(string Text, string File, int Line);

/// <summary>An element of a template or theme, before and after its styles are applied.</summary>
internal sealed class Element(string name, string file, int line)
{
    /// <summary>The parameter that counts the copies of an element with "repeat", from 0.</summary>
    public const string Repeated = "i";

    public string Name { get; } = name;
    public string File { get; } = file;
    public int Line { get; } = line;
    public Dictionary<string, Setting> Settings { get; init; } = [];
    public List<Element> Children { get; init; } = [];

    /// <summary>The root of an included template: names inside it mean nothing outside.</summary>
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

    /// <summary>Writes the values of parameters such as "{title}" everywhere below this element. What is wrong with such a setting is
    /// told where the value was given. A setting that is nothing but a parameter without a value goes.</summary>
    public void FillParameters(IReadOnlyDictionary<string, Setting> values)
    {
        foreach (var (key, setting) in Settings.ToArray())
        {
            if (!setting.Text.Contains('{')) continue;
            if (setting.Text[0] == '{' && setting.Text[^1] == '}' && setting.Text.IndexOf('{', 1) < 0)
            {
                var parameter = setting.Text[1..^1];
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

    /// <summary>Whether a parameter of that name stands somewhere below this element.</summary>
    public bool Asks(string parameter) =>
        Children.Exists(child => child.Settings.Values.Any(s => s.Text.Contains($"{{{parameter}}}")) || child.Asks(parameter));

    /// <summary>An element with if="{icon}" is there only for users that give an icon.</summary>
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
