
/*
 * Parses small atlas files given as lines of text and checks the resulting pages and sprites, or
 * the place named in the error message.
 */
namespace Engine.Tests;

public class AtlasFileTests
{
    [Fact]
    public void Sprites_in_an_atlas_file_belong_to_the_page_listed_above_them()
    {
        var atlas = AtlasFile.Parse(["unit 108", "page a.png 64 32", "one 2 3 10 20 0.5 0 1 2 3 4",
            "page b.png 8 8", "two 0 0 8 8 0.5 0.5 0 0 0 0"], "a.atlas");

        Assert.Equal(108, atlas.PixelsPerUnit);
        Assert.Equal(new AtlasPage("a.png", 64, 32), atlas.Pages[0]);
        // After the name come position, size, pivot and the four borders; the 0 behind the name is
        // the index of the page.
        Assert.Equal(new AtlasSprite("one", 0, 2, 3, 10, 20, .5f, 0, new Borders(1, 2, 3, 4)), atlas.Sprites["one"]);
        Assert.Equal(1, atlas.Sprites["two"].Page);
        Assert.Equal(default, atlas.Sprites["two"].Border);
    }

    /// <summary>
    /// The second line is at fault each time: it has too few values, no page above it, or a word
    /// instead of a number.
    /// </summary>
    [Theory]
    [InlineData("page a.png 1 1", "one 2 3")]
    [InlineData("unit 1", "one 0 0 8 8 0.5 0.5 0 0 0 0")]
    [InlineData("page a.png 1 1", "one 0 0 x 8 0.5 0.5 0 0 0 0")]
    public void A_malformed_line_in_an_atlas_file_is_reported_with_file_name_and_line_number(string first, string second)
    {
        var fault = Assert.Throws<InvalidDataException>(() => AtlasFile.Parse([first, second], "a.atlas"));
        Assert.StartsWith("a.atlas:2: ", fault.Message);
    }
}
