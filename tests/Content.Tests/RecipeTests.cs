/*
 * Tests the content tool from the text of recipes and drawings to finished atlas files, with small
 * inputs written on the spot. The constructor puts two drawings into a temporary folder; tests add
 * others with WriteArt and hand recipe lines to Read, which returns the parsed plan. Draw renders
 * a sprite of that plan so that its pixels can be checked, while the atlas tests save a plan with
 * AtlasWriter and load the result again. A drawing must be written before a recipe that uses it is
 * read, because faults in drawings already surface while reading.
 */
using Engine;
using Karvex.Tools.Content;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Figures;
using SkiaSharp;
using Sprite = Karvex.Tools.Content.Atlases.Sprite;

namespace Karvex.Content.Tests;

public sealed class RecipeTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no test sees the files of
    /// another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("recipe").FullName;

    public RecipeTests()
    {
        // The fill is a variable with red as its fallback, so a recipe can recolour the square
        // with colour=..., and without that it stays red.
        WriteArt("square", """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><rect width="40" height="20" fill="var(--colour, #FF0000)"/></svg>""");
        // The included square covers only the lower half (y from 20 to 40), and turning the hue of
        // red by 120 degrees gives pure green.
        WriteArt("frame", """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><image href="square.svg" x="0" y="20" width="40" height="20" data-hue="120"/></svg>""");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Image_atlas_files_are_deleted_when_their_recipe_no_longer_exists()
    {
        // These must survive. "UI.Old.0.png" below must not, although it starts with the kept name
        // "out-UI" and a dot, so comparing prefixes alone would not be enough.
        string[] others = ["UI.0.png", "UI.atlas", "UI.New.12.png", "UI.New.stamp", "notes.txt"];
        foreach (var file in others.Concat(["UI_Old.atlas", "UI_Old.0.png", "UI_Old.stamp", "UI.Old.0.png"])) File.WriteAllText(Path.Combine(folder, "out-" + file), "");

        AtlasCommand.DeleteAllBut(["out-UI", "out-UI.New"], folder);

        // The pattern leaves out the drawings from the constructor, and [4..] cuts off "out-"
        // again.
        Assert.Equal(others.Order(), Directory.GetFiles(folder, "out-*").Select(static path => Path.GetFileName(path)[4..]).Order());
    }

    [Fact]
    public void A_sprite_definition_with_several_lists_of_options_creates_a_sprite_for_every_combination()
    {
        // ${1} stands for the option chosen from the first list: in grade_high_1 it becomes $high
        // and thus #0000FF. The last list varies fastest, so that sprite has index 2. Its green
        // layer comes first and the blue one covers it, which is why the pixel in the middle has
        // to be blue.
        var plan = Read("let tint(colour) = square colour=$colour", "let low = #00FF00", "let high = #0000FF",
            "grade_{low,high}_{1..2} 8x8 = tint($low) + tint(${1})");

        Assert.Equal(["grade_low_1", "grade_low_2", "grade_high_1", "grade_high_2"], plan.Sprites.Select(sprite => sprite.Name));
        Assert.Equal(SKColors.Blue, Draw(plan.Sprites[2]).GetPixel(4, 4));
    }

    [Fact]
    public void A_drawing_can_include_another_drawing_at_a_different_position_and_in_another_colour()
    {
        // With "size picture" the sprite takes its size from the drawing, here 40 x 40.
        var picture = Draw(Read("size picture", "one = frame").Sprites[0]);

        Assert.Equal((40, 40), (picture.Width, picture.Height));
        Assert.Equal(0, picture.GetPixel(20, 10).Alpha);
        Assert.Equal(new SKColor(0, 255, 0), picture.GetPixel(20, 30));
    }

    [Theory]
    [InlineData("GameBase-Bold")]
    [InlineData("A font nobody has")]
    public void Text_in_a_drawing_is_visible_even_if_its_font_or_font_weight_is_missing(string font)
    {
        WriteArt("letter", $"""<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><text x="4" y="36" font-family="{font}" font-weight="bold" font-size="40">M</text></svg>""");

        // The drawing has no background, so an opaque pixel can only come from the letter.
        Assert.Contains(Draw(Read("size picture", "one = letter").Sprites[0]).Pixels, pixel => pixel.Alpha == 255);
    }

    [Fact]
    public void All_errors_in_an_atlas_recipe_are_reported_with_their_line_numbers()
    {
        var fault = Assert.Throws<ContentException>(() =>
            Read("one = nothing", "two = square size=2", "three = $unknown", "four", "five = square", "five = square", "six = square colour=#GG0000"));

        Assert.Equal(["1", "2", "3", "4", "6", "7"], fault.Message.Split('\n').Select(static line => line.Split("test.recipe:")[1].Split(": ")[0]));
    }

    [Fact]
    public void An_error_that_affects_many_sprites_is_reported_once_with_the_line_that_causes_it()
    {
        WriteArt("broken", "<svg>\n<rect>\n</svg>");
        var fault = Assert.Throws<ContentException>(() =>
            Read("let red = colour=#FF000", "let wide = size=2", "a_{1..9} = square $red", "b_{1..9} = square $wide", "c_{1..9} = broken", "d = broken"));

        // The same exception is passed in twice to show that FaultsIn also merges faults that
        // several tasks report.
        Assert.Equal(["broken.svg:3", "test.recipe:1", "test.recipe:4"],
            ContentException.FaultsIn(new AggregateException(fault, fault)).Select(static line => Path.GetFileName(line.Split(": ")[0])));
    }

    [Theory]
    [InlineData("<path d='N0 0L9 9'/>")]
    [InlineData("<path d='M0 0L9 9' fill='#5D7CBX'/>")]
    [InlineData("<path d='M0 0L9 9' stroke='var(--rim, #12345)'/>")]
    public void Invalid_paths_and_colours_in_a_drawing_are_reported(string shape)
    {
        WriteArt("slip", $"<svg>\n{shape}\n</svg>");

        Assert.Contains("slip.svg:2: ", Assert.Throws<ContentException>(() => Read("one = slip")).Message);
    }

    [Fact]
    public void An_invalid_view_direction_in_a_character_drawing_is_reported()
    {
        // The second word is valid and matches the requested direction, but the misspelt first one
        // must be reported all the same.
        WriteArt("part", "<svg>\n<circle r='10' data-in='frnt side'/>\n</svg>");

        Assert.Contains("part.svg:2: facing 'frnt' is none of",
            Assert.Throws<ContentException>(() => PartReader.Read(Path.Combine(folder, "part.svg"), Facing.Side)).Message);
    }

    [Fact]
    public void Mirroring_a_group_in_a_character_drawing_mirrors_all_of_its_shapes()
    {
        WriteArt("part", "<svg><g data-mirror=''><g><circle cx='30' r='10'/></g><rect x='5' width='2' height='2'/></g><rect x='1' width='3' height='3'/></svg>");

        // A mirrored copy follows directly after its shape. The circle spans 20 to 40, so its copy
        // starts at -40; the rectangle from 5 to 7 gives -7. The last rectangle is outside the
        // group and appears once.
        Assert.Equal([20, -40, 5, -7, 1], PartReader.Read(Path.Combine(folder, "part.svg"), Facing.Front).Select(static shape => shape.Path.Bounds.Left));
    }

    [Fact]
    public void Errors_in_character_definitions_and_drawings_are_reported_with_line_numbers()
    {
        var list = Path.Combine(folder, "figures.json");
        File.WriteAllText(list, """
            { "figures": [
              { "name": "one", "who": "" },
              { "name": "two", "who": "", "like": "three" },
              { "name": "one", "who": "" } ] }
            """);
        // The radius ends with the letter O instead of a zero.
        WriteArt("part", "<svg>\n<g>\n<circle r='1O'/>\n</g>\n</svg>");
        var faults = Assert.Throws<ContentException>(() => FigureRecipe.ReadAll(list)).Message.Split('\n')
            .Append(Assert.Throws<ContentException>(() => PartReader.Read(Path.Combine(folder, "part.svg"), Facing.Front)).Message);

        Assert.Equal(["figures.json:3", "figures.json:4", "part.svg:3"], faults.Select(static fault => Path.GetFileName(fault.Split(": ")[0])));
    }

    [Theory]
    [InlineData("content/art/Icons.recipe:16: 'x' is no layer word", "content/art/Icons.recipe(16): error : 'x' is no layer word")]
    [InlineData("content/art/a b.svg: no drawable SVG", "content/art/a b.svg(1): error : no drawable SVG")]
    public void Content_build_errors_are_formatted_so_that_editors_link_them_to_the_file(string fault, string told) =>
        Assert.Equal(Path.GetFullPath(told), DrawCommand.ForEditors(fault));

    [Fact]
    public void The_atlas_index_contains_the_correct_position_of_each_sprite()
    {
        // The fixed seed gives the same sizes, from 4 to 89, in every run, so the number of pages
        // can be checked.
        var random = new Random(1);
        var sprites = Enumerable.Range(0, 300).Select(i => Dot(i, random.Next(4, 90), random.Next(4, 90))).Append(Dot(300, 600, 20)).ToList();

        AtlasWriter.Write(new AtlasPlan("many", 50, sprites, new InputSet()), folder);

        var atlas = AtlasFile.Load(Path.Combine(folder, "many.atlas"));
        var pages = atlas.Pages.Select(page => SKBitmap.Decode(Path.Combine(folder, page.File),
            new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul))).ToList();
        Assert.Equal(2, pages.Count);
        for (var i = 0; i < sprites.Count; i++)
        {
            var place = atlas.Sprites[$"s{i}"];
            var expected = new SKColor((byte)(i % 256), (byte)(i / 256), 100);
            // Checking two opposite corners reveals a wrong size as well as a wrong position,
            // because a neighbour has another colour.
            Assert.Equal(expected, pages[place.Page].GetPixel(place.X, place.Y));
            Assert.Equal(expected, pages[place.Page].GetPixel(place.X + place.Width - 1, place.Y + place.Height - 1));
        }
    }

    [Fact]
    public void The_parts_of_a_split_background_picture_add_up_to_the_whole_picture()
    {
        // Columns 100 to 2500 and 3550 to 3600 are painted; the gap of 1050 columns between them
        // is empty.
        WriteArt("wide", """<svg xmlns="http://www.w3.org/2000/svg" width="3600" height="600"><rect x="100" width="1100" height="300" fill="#FF0000"/><rect x="1200" width="1300" height="600" fill="#0000FF"/><rect x="3550" y="500" width="50" height="9" fill="#00FF00"/></svg>""");
        var plan = Read("size picture", "one pivot=0.25,0.5 world = wide");
        var whole = Draw(plan.Sprites[0]);

        AtlasWriter.Write(plan, folder);

        var atlas = AtlasFile.Load(Path.Combine(folder, "test.atlas"));
        var together = new SKBitmap(whole.Width, whole.Height);
        using var canvas = new SKCanvas(together);
        // The parts form a chain through Rest, which ends with null.
        for (var part = atlas.Sprites["one"]; part != null; part = part.Rest)
        {
            Assert.InRange(part.Width, 1, WorldPicture.MostWidth);
            using var page = SKBitmap.Decode(Path.Combine(folder, atlas.Pages[part.Page].File));
            // The pivot of the whole picture is at 0.25 * 3600 = 900. A part's PivotX is a
            // fraction of its own width and can lie outside of 0 to 1: for a part that starts at
            // 1200, PivotX * Width is -300, and 900 + 300 leads back to 1200.
            var left = (int)MathF.Round(0.25f * whole.Width - part.PivotX * part.Width);
            canvas.DrawBitmap(page, SKRect.Create(part.X, part.Y, part.Width, part.Height), SKRect.Create(left, 0, part.Width, part.Height),
                SKSamplingOptions.Default);
        }

        Assert.Equal(whole.Pixels, together.Pixels);
        // The painted columns add up to 1100 + 1300 + 50 = 2450, so the limit is only kept if the
        // wide gap isn't stored.
        Assert.True(atlas.Pages.Sum(static page => page.Width) < 2600);
    }

    [Fact]
    public void An_atlas_is_redrawn_only_after_one_of_its_sources_has_changed()
    {
        var (stamp, source) = (Path.Combine(folder, "stamp"), Path.Combine(folder, "square.svg"));
        // A missing stamp counts as out of date.
        Assert.False(InputSet.IsCurrent(stamp));
        Read("one = square").Inputs.WriteStamp(stamp);
        Assert.True(InputSet.IsCurrent(stamp));

        // The space doesn't alter the picture, but any change to the source has to count.
        File.AppendAllText(source, " ");

        Assert.False(InputSet.IsCurrent(stamp));
    }

    /// <summary>
    /// Returns a sprite filled with a colour that encodes its number: 300 becomes red 44 and green
    /// 1, because 300 = 256 + 44. This keeps all numbers below 65536 distinct.
    /// </summary>
    private static Sprite Dot(int number, int width, int height) =>
        new($"s{number}", width, height, canvas => canvas.Clear(new SKColor((byte)(number % 256), (byte)(number / 256), 100)));

    private static SKBitmap Draw(Sprite sprite)
    {
        var bitmap = new SKBitmap(sprite.Width, sprite.Height);
        using var canvas = new SKCanvas(bitmap);
        sprite.Draw(canvas);
        return bitmap;
    }

    private AtlasPlan Read(params string[] lines)
    {
        var path = Path.Combine(folder, "test.recipe");
        File.WriteAllLines(path, lines);
        return Recipe.Read(path, new ArtSources(folder));
    }

    private void WriteArt(string name, string svg) => File.WriteAllText(Path.Combine(folder, name + ".svg"), svg);
}
