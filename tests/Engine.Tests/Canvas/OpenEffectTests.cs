/*
 * Checks how a panel fades out when its object is hidden, and what a quick reopening or a resize
 * does to that fade. The frames stepped between hiding and the next action decide the outcome.
 */
using Engine.UI;

namespace Engine.Tests.Canvas;

public class OpenEffectTests : CanvasFixture
{
    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(true, 0, true)]
    [InlineData(true, 30, false)]
    public void A_panel_reopened_while_fading_out_can_continue_from_its_current_transparency(bool stays, int framesAway, bool isOpen)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var effect = Add<OpenEffect>("tutorial", 50, 30, 100, 60, setUp: it => it.ResumesFade = stays);
        // At 0.02 seconds per frame, 30 frames are 0.6 seconds, enough to open the panel here and
        // to finish the fade in the last case.
        Step(30);
        effect.Object.IsActive = false;
        Step(framesAway);
        effect.Object.IsActive = true;
        // Read without a Step, so it is true only if the panel resumes its unfinished fade.
        Assert.Equal(isOpen, effect.IsOpen);
    }

    /// <summary>
    /// After a resize, a panel that is still fading out would be drawn in the wrong place and with wrong letters, because its glyphs have been
    /// replaced.
    /// </summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_panel_closes_without_fading_out_if_the_window_is_resized_at_the_same_time(bool isResizedBefore, bool isResizedAfter, bool fades)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var effect = Add<OpenEffect>("window", 50, 30, 100, 60);
        Step(30);
        if (isResizedBefore) World.Service<Screen>().Resize(1280, 720);
        effect.Object.IsActive = false;
        // Lets the fade begin, so that the later resize has to cancel a running one.
        Step();
        if (isResizedAfter) World.Service<Screen>().Resize(1280, 720);
        Step();
        Assert.Equal(fades, Canvas.GetComponent<UI.Canvas>()!.FadesUntil > 0);
    }
}
