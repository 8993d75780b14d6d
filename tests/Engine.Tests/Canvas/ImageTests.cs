/*
 * Checks which geometry images produce for fill amounts and sprites with borders. Each test sets a
 * painter without graphics output, steps a frame so that the image builds its picture, and then
 * reads the mesh from LastPicture.
 */
using Engine.UI;

namespace Engine.Tests.Canvas;

public class ImageTests : CanvasFixture
{
    private static readonly Texture Page = new("page", 32, 32, () => new byte[32 * 32 * 4]);

    [Theory]
    [InlineData(ImageFill.LeftToRight, 0.25f, 0, 0, 25, 60)]
    [InlineData(ImageFill.RightToLeft, 0.25f, 75, 0, 100, 60)]
    [InlineData(ImageFill.BottomToTop, 0.5f, 0, 0, 100, 30)]
    [InlineData(ImageFill.TopToBottom, 0.5f, 0, 30, 100, 60)]
    [InlineData(ImageFill.Clock, 0.25f, 50, 30, 100, 60)]
    [InlineData(ImageFill.All, 0.25f, 0, 0, 100, 60)]
    public void A_partly_filled_image_is_drawn_only_up_to_its_fill_amount(ImageFill fill, float amount, float left, float bottom, float right, float top)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        // The bounds must be the same without a sprite, with a plain one and with borders, as each
        // case may build its mesh differently.
        Sprite?[] pictures = [null, new("plain", Page, 0, 0, 32, 32), new("framed", Page, 0, 0, 32, 32) { Borders = new(8, 8, 8, 8) }];
        foreach (var picture in pictures)
        {
            var image = Add<Image>("image", 50, 30, 100, 60, setUp: it => (it.Sprite, it.Fill, it.FillAmount) = (picture, fill, amount));
            Step();
            var run = Assert.Single(((IPictured)image).LastPicture.Mesh.Runs);
            // The image covers 0 to 100 by 0 to 60. A quarter of Clock fills the upper right part,
            // and All ignores the amount.
            Assert.Equal($"{left} {bottom} {right} {top}", $"{run.Min.X:0.##} {run.Min.Y:0.##} {run.Max.X:0.##} {run.Max.Y:0.##}");
            image.FillAmount = float.NaN;
            Assert.Equal(0, image.FillAmount);
        }
    }

    /// <summary>
    /// Squeezing the middle would make the graphics device use a smaller mipmap for the borders as well, which leaves notches in low buttons.
    /// </summary>
    [Theory]
    [InlineData(20, "8 14 18 24")]
    [InlineData(60, "8 24")]
    public void An_image_with_fixed_borders_crops_its_middle_instead_of_squeezing_it(float height, string ends)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var framed = new Sprite("framed", Page, 0, 0, 32, 32) { Borders = new(8, 8, 8, 8) };
        var image = Add<Image>("image", 50, 30, 100, height, setUp: it => it.Sprite = framed);
        Step();
        // Borders take 16 units. At height 20, the remaining 4 show only texture rows 14 to 18; at
        // 60, the middle stretches rows 8 to 24.
        var rows = ((IPictured)image).LastPicture.Mesh.VerticesOf(0).ToArray().Select(corner => corner.Texture.Y * 32);
        Assert.Equal($"0 {ends} 32", string.Join(' ', rows.Distinct().Order()));
    }
}
