using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Karvex.Tools.Content.Atlases;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>One coloured shape in the drawing of a figure's part.</summary>
/// <param name="ColorName">The name by which recipes can replace the colour, or null if they can't.</param>
public sealed record PartShape(SKPath Path, SKColor Color, string? ColorName, Finish Finish, float Opacity);

/// <summary>Reads the drawing of a figure's part, such as a head. The drawing consists of plain SVG shapes with some additional attributes.</summary>
/// <remarks>
/// There are 100 units per board cell. The origin is the middle of the base. For effects and for objects in the hands, it is their bone.
/// Groups pass their attributes on to their shapes.
/// </remarks>
public sealed partial class PartReader(string file, Facing facing, Mood mood)
{
    private readonly List<PartShape> shapes = [];
    private XElement? current;

    /// <param name="mirrored">Whether to draw a mirror image, for a hand on the right side of the picture. The light isn't mirrored.</param>
    public static IReadOnlyList<PartShape> Read(string file, Facing facing, Mood mood = Mood.Calm, bool mirrored = false)
    {
        var reader = new PartReader(file, facing, mood);
        try
        {
            var root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
            foreach (var element in root.Elements())
                reader.Add(element, SKMatrix.CreateScale(mirrored ? -1 : 1, 1), new Look("#000000", null, 0, Finish.Soft, 1, false));
        }
        catch (XmlException fault)
        {
            throw new ContentException($"{file}:{fault.LineNumber}: {fault.Message}");
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            throw reader.Fault(reader.current!, fault.Message);
        }

        return reader.shapes;
    }

    private void Add(XElement element, SKMatrix place, Look look)
    {
        current = element;
        // data-in (such as "front side") and data-mood (such as "calm hurt") list the directions and moods in which the shape is visible.
        if (!IsAmong(facing, element, "data-in") || !IsAmong(mood, element, "data-mood")) return;
        // data-side="dx dy" moves the shape when the figure is seen from the side.
        if (facing == Facing.Side && Text(element, "data-side") is { } shift)
        {
            var numbers = Numbers(shift);
            place = place.PreConcat(SKMatrix.CreateTranslation(numbers[0], numbers.ElementAtOrDefault(1)));
        }

        if (Text(element, "transform") is { } transform) place = place.PreConcat(Transform(element, transform));
        look = look.With(element, this);
        if (element.Name.LocalName == "g")
        {
            foreach (var child in element.Elements()) Add(child, place, look);
            return;
        }

        AddShape(element, place, look);
        if (look.HasMirrorImage) AddShape(element, SKMatrix.CreateScale(-1, 1).PreConcat(place), look);
    }

    private void AddShape(XElement element, SKMatrix place, Look look)
    {
        using var outline = Outline(element);
        outline.Transform(place);
        if (look.Fill != "none") shapes.Add(Shape(element, new SKPath(outline), look.Fill, look));
        if (look.Stroke is not { } stroke) return;
        using var pen = new SKPaint
        {
            IsStroke = true, StrokeWidth = look.StrokeWidth, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        shapes.Add(Shape(element, pen.GetFillPath(outline)!, stroke, look));
    }

    private PartShape Shape(XElement element, SKPath path, string paint, Look look)
    {
        var named = ColorVariable().Match(paint);
        var text = named.Success ? named.Groups[2].Value.Trim() : paint;
        if (!SKColor.TryParse(text, out var color)) throw Fault(element, $"'{text}' is no colour");
        return new(path, color, named.Success ? named.Groups[1].Value : null, look.Finish, look.Opacity);
    }

    private SKPath Outline(XElement element)
    {
        if (element.Name.LocalName == "path") return SKPath.ParseSvgPathData(Text(element, "d")) ?? throw Fault(element, "cannot read the path");
        using var path = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "circle": path.AddCircle(Number(element, "cx"), Number(element, "cy"), Number(element, "r")); break;
            case "ellipse":
                float rx = Number(element, "rx"), ry = Number(element, "ry");
                path.AddOval(SKRect.Create(Number(element, "cx") - rx, Number(element, "cy") - ry, rx * 2, ry * 2));
                break;
            case "rect":
                var box = SKRect.Create(Number(element, "x"), Number(element, "y"), Number(element, "width"), Number(element, "height"));
                path.AddRoundRect(new SKRoundRect(box, Number(element, "rx")));
                break;
            default: throw Fault(element, $"<{element.Name.LocalName}> is none of path, circle, ellipse, rect and g");
        }

        return path.Detach();
    }

    private SKMatrix Transform(XElement element, string text)
    {
        var matrix = SKMatrix.Identity;
        foreach (Match call in TransformCall().Matches(text))
        {
            var n = Numbers(call.Groups[2].Value);
            matrix = matrix.PreConcat(call.Groups[1].Value switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.ElementAtOrDefault(1)),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0], n.ElementAtOrDefault(1), n.ElementAtOrDefault(2)),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                var other => throw Fault(element, $"transform '{other}' is none of translate, rotate and scale"),
            });
        }

        return matrix;
    }

    private bool IsAmong<T>(T one, XElement element, string attribute) where T : struct, Enum =>
        Text(element, attribute) is not { } names || names.Split(' ').Select(name => Named<T>(element, name)).ToList().Contains(one);

    private T Named<T>(XElement element, string name) where T : struct, Enum => Enum.TryParse<T>(name, true, out var known) ? known
        : throw Fault(element, $"{typeof(T).Name.ToLowerInvariant()} '{name}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    private ContentException Fault(XElement element, string message) => new($"{file}:{((IXmlLineInfo)element).LineNumber}: {message}");

    private static string? Text(XElement element, string name) => (string?)element.Attribute(name);

    private static float Number(XElement element, string name) => Text(element, name) is { } text ? Numbers(text)[0] : 0;

    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture))];

    [GeneratedRegex(@"var\(--([\w-]+),([^)]*)\)")]
    private static partial Regex ColorVariable();

    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex TransformCall();

    /// <summary>The attributes that a group passes on to its shapes.</summary>
    private sealed record Look(string Fill, string? Stroke, float StrokeWidth, Finish Finish, float Opacity, bool HasMirrorImage)
    {
        public Look With(XElement element, PartReader reader) => this with
        {
            Fill = Text(element, "fill") ?? Fill,
            Stroke = Text(element, "stroke") ?? Stroke,
            StrokeWidth = Text(element, "stroke-width") is { } width ? Numbers(width)[0] : StrokeWidth,
            Opacity = Text(element, "opacity") is { } opacity ? Opacity * Numbers(opacity)[0] : Opacity,
            // How the surface of the shape is drawn, for example as metal.
            Finish = Text(element, "data-finish") is { } finish ? reader.Named<Finish>(element, finish) : Finish,
            // data-mirror draws the shape a second time as a mirror image.
            HasMirrorImage = HasMirrorImage || element.Attribute("data-mirror") != null,
        };
    }
}
