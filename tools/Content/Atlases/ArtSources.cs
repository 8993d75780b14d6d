using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Karvex.Tools.Content.Figures;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>
/// Loads pictures by name: SVG files in content/art, and figures, such as figure/hero_01 (seen from the front) or figure/hero_01/side.
/// </summary>
/// <remarks>An image element includes another file. Its attributes data-hue, data-saturation and data-lightness recolour that file.</remarks>
public sealed partial class ArtSources(string folder)
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly ConcurrentDictionary<string, string> texts = new();
    private int insertions;

    public string Folder => folder;

    /// <summary>Loads a picture. Its name is the path of the file, relative to the folder and without the extension.</summary>
    public SKPicture Load(string name, Recolour recolour, IReadOnlyDictionary<string, string> variables, InputSet inputs)
    {
        if (FigurePicture.IsName(name)) return FigurePicture.Record(name, inputs);
        var text = recolour.Apply(SetVariables(Compose(name, inputs), variables));
        try
        {
            return SvgPicture.Read(text);
        }
        catch (Exception fault)
        {
            throw new ContentException($"{PathOf(name)}: cannot be drawn: {fault.Message}");
        }
    }

    /// <summary>Returns the SVG text of a file, with all included files inserted.</summary>
    public string Compose(string name, InputSet inputs)
    {
        if (FigurePicture.IsName(name)) return FigurePicture.Check(name, inputs);
        var path = PathOf(name);
        inputs.Add(path);
        var text = texts.GetOrAdd(path, Read);
        Lettering.AddTo(inputs, text);
        if (!text.Contains("<image"))
            return text;
        var root = XElement.Parse(text);
        foreach (var image in root.Descendants(Svg + "image").ToList())
            image.ReplaceWith(Insert(image, name, inputs));
        return root.ToString(SaveOptions.DisableFormatting);
    }

    private static string Read(string path)
    {
        if (!File.Exists(path)) throw new FormatException($"there is no picture {path}");
        var text = File.ReadAllText(path);
        try
        {
            foreach (var element in XElement.Parse(text, LoadOptions.SetLineInfo).DescendantsAndSelf())
                if (FaultOf(element) is { } fault) throw new ContentException($"{path}:{((IXmlLineInfo)element).LineNumber}: {fault}");
            return text;
        }
        catch (XmlException fault)
        {
            throw new ContentException($"{path}:{fault.LineNumber}: {fault.Message}");
        }
    }

    /// <summary>
    /// Returns an error message if the element contains an invalid path or colour, because the renderer would silently ignore them.
    /// </summary>
    private static string? FaultOf(XElement element)
    {
        if ((string?)element.Attribute("d") is { } data)
        {
            using var outline = SKPath.ParseSvgPathData(Variable().Replace(data, "$1"));
            if (outline == null) return "cannot read the path";
        }

        return element.Attributes().Where(static one => one.Name.LocalName is "fill" or "stroke" or "stop-color" or "flood-color")
            .Select(static one => Variable().Replace(one.Value, "$1").Trim())
            .Where(static colour => colour.StartsWith('#') && !SKColor.TryParse(colour, out _))
            .Select(static colour => $"'{colour}' is no colour").FirstOrDefault();
    }

    private string PathOf(string name) => Path.Combine(folder, name + ".svg");

    private XElement Insert(XElement image, string owner, InputSet inputs)
    {
        var target = Path.Combine(Path.GetDirectoryName(owner)!, (string)image.Attribute("href")!);
        var name = Path.GetRelativePath(folder, Path.GetFullPath(target, Path.GetFullPath(folder)))[..^".svg".Length];
        var recolour = new Recolour(Number(image, "data-hue", 0), Number(image, "data-saturation", 1), Number(image, "data-lightness", 1));
        var text = Compose(name, inputs);
        if (recolour != Recolour.None)
            text = recolour.Apply(Variable().Replace(text, "$1"));
        // Two pictures may use the same ids, so each inserted picture gets its own prefix.
        var prefix = $"i{Interlocked.Increment(ref insertions)}-";
        var inner = XElement.Parse(Ids().Replace(text, m => m.Groups[1].Value + prefix));

        var box = ViewBox(inner);
        float width = Number(image, "width", box.Width), height = Number(image, "height", box.Height);
        var scale = Math.Min(width / box.Width, height / box.Height);
        var x = Number(image, "x", 0) + (width - (box.Width * scale)) / 2 - box.Left * scale;
        var y = Number(image, "y", 0) + (height - (box.Height * scale)) / 2 - box.Top * scale;
        var place = string.Create(CultureInfo.InvariantCulture, $"{(string?)image.Attribute("transform")} translate({x} {y}) scale({scale})");
        return new XElement(Svg + "g", image.Attribute("opacity"), new XAttribute("transform", place.Trim()), inner.Attribute("fill"), inner.Nodes());
    }

    private static SKRect ViewBox(XElement svg)
    {
        var words = ((string?)svg.Attribute("viewBox"))?.Split(' ');
        return words is null
            ? SKRect.Create(Number(svg, "width", 0), Number(svg, "height", 0))
            : SKRect.Create(Real(words[0]), Real(words[1]), Real(words[2]), Real(words[3]));
    }

    /// <summary>Replaces each var(--name, default) in the SVG text with the variable's value, or with the default if there is no value.</summary>
    private string SetVariables(string text, IReadOnlyDictionary<string, string> variables)
    {
        foreach (var (key, value) in variables)
            text = Regex.Replace(text, $@"var\(--{key},[^)]*\)", value);
        return Variable().Replace(text, "$1");
    }

    private static float Number(XElement element, string attribute, float fallback) =>
        element.Attribute(attribute) is { } found ? Real(found.Value) : fallback;

    private static float Real(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"var\(--[\w-]+,\s*([^)]*)\)")]
    private static partial Regex Variable();

    [GeneratedRegex("""(\bid="|url\(#|href="#)""")]
    private static partial Regex Ids();
}
