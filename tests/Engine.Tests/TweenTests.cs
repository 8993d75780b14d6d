/*
 * Checks when tweens move their objects and report their end. The world advances by its fixed step
 * of 0.1 s, so five steps are 0.5 s of game time. With a time scale of 0, steps must neither
 * finish a tween nor call its callbacks.
 */
namespace Engine.Tests;

public class TweenTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    [Fact]
    public void The_callback_of_a_tween_runs_when_the_target_is_reached_and_can_replay_the_tween()
    {
        var ends = 0;
        var tween = new SceneObject("t").AddComponent<PositionTween>(t => (t.To, t.Duration) = (new(7, 0, 0), 0));
        tween.Finished = () =>
        {
            Assert.Equal(7, tween.Object.LocalPosition.X);
            // Replays just once, so four steps are enough for both runs, after which the tween
            // must have disabled itself.
            if (++ends == 1) tween.Play();
        };
        world.Clock.TimeScale = 0;
        world.Step(0);
        Assert.Equal(0, ends);
        world.Clock.TimeScale = 1;
        for (var i = 0; i < 4; i++) world.Step(0);
        Assert.Equal(2, ends);
        Assert.False(tween.Enabled);
    }

    [Fact]
    public void A_tween_moves_a_canvas_object_relative_to_its_anchors()
    {
        var canvas = new SceneObject("canvas").AddComponent<UI.RectNode>();
        canvas.Size = new(1000, 500);
        var panel = new SceneObject("panel", canvas.Object).AddComponent<UI.RectNode>();
        panel.SetAnchors(new(1, 0), new(1, 0));
        panel.Object.AddComponent<PositionTween>(tween => tween.From = new(50, 0, 0));
        // The right edge is 500 from the centre of the canvas, and 500 + 50 = 550 applies even
        // before the first step. Widening the canvas moves the edge to 1000, where the tween ends
        // without an offset.
        Assert.Equal(550, panel.Object.LocalPosition.X);
        canvas.Size = new(2000, 500);
        for (var i = 0; i < 5; i++) world.Step(0);
        Assert.Equal(1000, panel.Object.LocalPosition.X);
    }

    [Fact]
    public void A_sliding_panel_reports_once_when_it_has_opened_and_once_when_it_has_closed()
    {
        var notices = new List<string>();
        var tween = new SceneObject("t").AddComponent<OpenCloseTween>(t => (t.OpenPosition, t.Duration) = (new(1, 0, 0), 0.25f));
        tween.Opened = () => notices.Add("open");
        tween.Closed = () => notices.Add("closed");
        world.Step(0);
        tween.Open();
        world.Clock.TimeScale = 0;
        for (var i = 0; i < 5; i++) world.Step(0);
        Assert.Empty(notices);
        world.Clock.TimeScale = 1;
        for (var i = 0; i < 5; i++) world.Step(0);
        tween.Open();
        world.Step(0);
        tween.Toggle();
        // Neither NaN nor the jump to the middle may add a notice or spoil the final position.
        tween.JumpTo(float.NaN);
        tween.JumpTo(0.5f);
        tween.Close();
        for (var i = 0; i < 5; i++) world.Step(0);
        Assert.Equal(["open", "closed"], notices);
        Assert.Equal(0, tween.Object.LocalPosition.X);
    }
}
