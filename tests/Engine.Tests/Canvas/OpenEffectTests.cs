using Engine.UI;

namespace Engine.Tests.Canvas;

public class OpenEffectTests : CanvasFixture
{
    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(true, 0, true)]
    [InlineData(true, 30, false)]
    public void A_panel_shown_again_while_it_fades_out_can_stay_open(bool stays, int framesAway, bool isOpen)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var effect = Add<OpenEffect>("lesson", 50, 30, 100, 60, setUp: it => it.Stays = stays);
        Step(30);
        effect.Object.IsActive = false;
        Step(framesAway);
        effect.Object.IsActive = true;
        Assert.Equal(isOpen, effect.IsOpen);
    }

    /// <summary>
    /// A panel that faded out after a resize would be drawn in the wrong place, and its glyphs have been replaced by those of the new size.
    /// </summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void Panels_do_not_fade_out_after_the_window_was_resized(bool isResizedBefore, bool isResizedAfter, bool fades)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var effect = Add<OpenEffect>("window", 50, 30, 100, 60);
        Step(30);
        if (isResizedBefore) World.Service<Screen>().Resize(1280, 720);
        effect.Object.IsActive = false;
        Step();
        if (isResizedAfter) World.Service<Screen>().Resize(1280, 720);
        Step();
        Assert.Equal(fades, Canvas.GetComponent<UI.Canvas>()!.FadesUntil > 0);
    }
}
