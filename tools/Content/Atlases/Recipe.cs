using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>
/// Reads a recipe file, which defines how the sprites of one atlas are drawn. Each line is one of
///   size 128            the size of the sprites below; "size picture" takes it from the picture of the first layer
///   unit 108            pixels per unit of the game world
///   let name = text     a shorthand, see RecipeText
///   include FILE        shorthands that several recipes share
///   NAME [WIDTHxHEIGHT] [border=LEFT,TOP,RIGHT,BOTTOM] [pivot=X,Y] [world] = LAYER + LAYER ...
/// "world" is for large pictures that are only used in the world and not in widgets. They are stored in parts, without the empty space between them.
/// </summary>
public sealed partial class Recipe
{
    private readonly string path;
    private readonly ArtSources art;
    private readonly InputSet inputs = new();
    private readonly RecipeText text = new();
    private readonly List<Sprite> sprites = [];
    private readonly HashSet<string> names = [];
    private readonly List<(string Place, string Line, string Reason)> slips = [];
    private readonly List<string> faultsElsewhere = [];
    private float unit = 100;
    private SKSizeI? size = new SKSizeI(128, 128);

    private Recipe(string path, ArtSources art) => (this.path, this.art) = (path, art);

    public static AtlasPlan Read(string path, ArtSources art)
    {
        var recipe = new Recipe(path, art);
        recipe.ReadLines(path);
        if (recipe.Faults().ToList() is { Count: > 0 } faults) throw new ContentException(string.Join('\n', faults));
        return new AtlasPlan(Path.GetFileNameWithoutExtension(path), recipe.unit, recipe.sprites, recipe.inputs);
    }

    private void ReadLines(string path)
    {
        inputs.Add(path);
        var number = 0;
        foreach (var line in File.ReadLines(path))
        {
            number++;
            try
            {
                ReadLine(line.Trim());
            }
            catch (ContentException e)
            {
                faultsElsewhere.Add(e.Message);
            }
            catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException or FileNotFoundException)
            {
                slips.Add(($"{path}:{number}", line, e.Message));
            }
        }
    }

    /// <summary>Returns the error messages. Each is reported only once, because an error in a definition affects every sprite that uses it.</summary>
    private IEnumerable<string> Faults() => faultsElsewhere.Concat(
        from slip in slips
        group slip by slip.Reason into same
        let first = same.First()
        select $"{first.Place}: {same.Key} in '{first.Line}'{(same.Count() > 1 ? $" and {same.Count() - 1} more" : "")}");

    private void ReadLine(string line)
    {
        if (line.Length == 0 || line[0] == '#')
            return;
        if (line.StartsWith("include "))
            ReadLines(Path.Combine(art.Folder, line[8..]));
        else if (line.StartsWith("let "))
            text.Define(line[4..]);
        else if (line.StartsWith("unit "))
            unit = float.Parse(line[5..], CultureInfo.InvariantCulture);
        else if (line.StartsWith("size "))
            size = line[5..] == "picture" ? null : ParseSize(line[5..]);
        else
            ReadSprites(line);
        CheckColours(line);
    }

    private void ReadSprites(string line)
    {
        var halves = line.Split(" = ", 2);
        if (halves.Length != 2)
            throw new FormatException("expected: name = layers");
        var head = halves[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var (name, layers) in text.Expand(head[0], halves[1]))
        {
            if (!names.Add(name)) throw new FormatException($"sprite {name} is made twice");
            sprites.Add(MakeSprite(name, head.AsSpan(1), [.. layers.Split(" + ").Select(ParseLayer)]));
        }
    }

    /// <summary>Reports invalid colours in a line of the recipe, because SVG ignores them.</summary>
    private static void CheckColours(string line)
    {
        foreach (Match colour in Colour().Matches(line))
            if (!SKColor.TryParse(colour.Value, out _)) throw new FormatException($"'{colour.Value}' is no colour");
    }

    private Layer ParseLayer(string words)
    {
        var layer = Layer.Parse(words);
        layer.Check(art, inputs);
        return layer;
    }

    private Sprite MakeSprite(string name, ReadOnlySpan<string> words, Layer[] layers)
    {
        var ownSize = size;
        Borders border = default;
        var pivot = new SKPoint(.5f, .5f);
        var standsInWorld = false;
        foreach (var word in words)
        {
            if (word.StartsWith("border=") && Numbers(word[7..]) is [var left, var top, var right, var bottom])
                border = new Borders((int)left, (int)top, (int)right, (int)bottom);
            else if (word.StartsWith("pivot=") && Numbers(word[6..]) is [var x, var y])
                pivot = new SKPoint(x, y);
            else if (word == "world")
                standsInWorld = true;
            else
                ownSize = ParseSize(word);
        }
        var pixels = ownSize ?? layers[0].Measure(art, inputs).ToSizeI();
        return new Sprite(name, pixels.Width, pixels.Height, canvas => Draw(canvas, pixels, layers)) { Border = border, Pivot = pivot, StandsInWorld = standsInWorld };
    }

    private void Draw(SKCanvas canvas, SKSize pixels, Layer[] layers)
    {
        foreach (var layer in layers)
            layer.Draw(canvas, pixels, art, inputs);
    }

    private static SKSizeI ParseSize(string text)
    {
        var sides = text.Split('x');
        return new SKSizeI(int.Parse(sides[0]), int.Parse(sides[^1]));
    }

    private static float[] Numbers(string text) => [.. text.Split(',').Select(n => float.Parse(n, CultureInfo.InvariantCulture))];

    [GeneratedRegex(@"(?<=[=,])#\w*")]
    private static partial Regex Colour();
}
