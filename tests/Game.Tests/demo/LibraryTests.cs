/*
 * Tests the helpers that the demo builds on: the logger, Bezier curves, the camera scaler and the
 * screen fader. Most tests set up one component, run frames of the fixture's world and compare the
 * result with numbers that follow from the formula. The fader is a singleton reached through
 * SimpleFader.Instance, so a fader left over from one test would affect the next.
 */
using System.Numerics;
using Brenmoor.System;
using Brenmoor.Util;
using Engine;
using Engine.UI;
using LibraryMath = Brenmoor.System.Math;

namespace Karvex.Tests.Demo;

public class LibraryTests : DemoFixture
{
    /// <summary>
    /// A null level leaves the logger at its default, which lets messages through up to Info. Trace
    /// and Verbose messages have no level of their own in the engine log and appear there as Info.
    /// The level -1 lies below Error, so even errors are skipped.
    /// </summary>
    [Theory]
    [InlineData(null, "Error: [Demo] e, Warning: [Demo] w, Info: [Demo] i")]
    [InlineData(Logger.LogLevel.Warning, "Error: [Demo] e, Warning: [Demo] w")]
    [InlineData(Logger.LogLevel.Verbose, "Error: [Demo] e, Warning: [Demo] w, Info: [Demo] i, Info: [Demo] t, Info: [Demo] v")]
    [InlineData((Logger.LogLevel)(-1), "")]
    public void A_logger_skips_messages_that_are_more_detailed_than_its_log_level(Logger.LogLevel? level, string written)
    {
        var logger = new Logger("Demo");
        if (level is { } wanted) logger.SetLogLevel(wanted);
        logger.Error("e");
        logger.Warning("w");
        logger.Info("i");
        logger.Trace("t");
        logger.Verbose("v");
        Assert.Equal(written, string.Join(", ", Entries));
    }

    [Fact]
    public void A_Bezier_curve_starts_at_its_first_point_and_ends_at_its_last()
    {
        Vector3 a = new(1, 2, 3), b = new(4, 9, 0), c = new(-3, 5, 1), d = new(7, 7, 7);
        Assert.Equal((a, c), (LibraryMath.CalcBezierPoint(a, b, c, 0), LibraryMath.CalcBezierPoint(a, b, c, 1)));
        Assert.Equal((a, d), (LibraryMath.CalcBezierPoint(a, b, c, d, 0), LibraryMath.CalcBezierPoint(a, b, c, d, 1)));
        // At 0.5 the weights of the three points are 0.25, 0.5 and 0.25, so x = 0.5 * 1 + 0.25 * 2
        // = 1 and y = 0.5 * 1 = 0.5.
        Assert.Equal(new Vector2(1, 0.5f), LibraryMath.CalcBezierPoint(Vector2.Zero, new Vector2(1, 1), new Vector2(2, 0), 0.5f));
    }

    /// <summary>
    /// The sizes fit a reference area with a half height of 5.4 and a half width of 9.6. At 1080 x
    /// 2400 the aspect ratio is 0.45, so the width decides: 9.6 / 0.45 = 21.33. At 2400 x 1080 the
    /// width would need only 4.32, so the height decides and the size stays 5.4.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 21.33f)]
    [InlineData(2400, 1080, 5.4f)]
    [InlineData(1920, 1080, 5.4f)]
    public void The_camera_shows_at_least_the_reference_area_at_every_aspect_ratio(int width, int height, float size)
    {
        World.Service<Screen>().Resize(width, height);
        var camera = new SceneObject("camera").AddComponent<Camera>(c => c.IsMain = true);
        var scaler = camera.Object.AddComponent<OrthoCameraScaler>();
        World.Step(0);
        Assert.Equal(size, camera.OrthographicSize, 2);
        // The scaler switches itself off once it has set the size, so a later change of the screen
        // size would not reach the camera through it.
        Assert.False(scaler.Enabled);
    }

    [Fact]
    public void A_screen_fade_continues_while_the_game_is_paused()
    {
        var fader = AddFader();
        World.Clock.TimeScale = 0;
        var calls = 0;
        // The second argument is the exponent of the curve: halfway through the fade the alpha is
        // 0.5 squared, which is 0.25.
        fader.FadeOut(1, 2, () => calls++);
        Run(0.5);
        Assert.Equal(0.25f, fader.image.Alpha, 3);
        Run(1);
        Assert.Equal((1f, 1, true), (fader.image.Alpha, calls, fader.IsFadeOutComplete));

        fader.FadeIn(0.5f, 1, () => calls++);
        Run(1);
        // A completed fade-in also hides the object, whereas after a fade-out it has to stay
        // visible to cover the screen.
        Assert.Equal((0f, 2, true, false), (fader.image.Alpha, calls, fader.IsFadeInComplete, fader.Object.IsShown));
    }

    [Fact]
    public void A_screen_fade_with_a_duration_of_0_ends_immediately()
    {
        // With a step of 0 the clock stands still, so the fade can't rely on elapsed time to end.
        // The new world becomes the current one, and AddFader puts its objects there.
        var world = new World(new WorldOptions { FixedStep = 0, ThrowFaults = true });
        var fader = AddFader();
        var calls = 0;
        fader.FadeOut(0, 0.5f, () => calls++);
        for (var i = 0; i < 3; i++) world.Step(0);
        Assert.Equal((1f, 1), (fader.image.Alpha, calls));
        // Dispose of the fixture cleans up only its own world, so the fader in this one has to be
        // destroyed here to release the static instance.
        fader.Object.Destroy();
        world.Step(0);
    }

    [Fact]
    public void The_callback_of_a_screen_fade_can_start_the_next_fade()
    {
        var fader = AddFader();
        // The end of a fade-in hides the object, and the callback must not be undone by that: the
        // fade-out it starts has to leave the object shown.
        fader.FadeIn(0.1f, 1, () => fader.FadeOut(0.1f, 1, null));
        Run(0.5);
        Assert.True(fader.IsFadeOutComplete && fader.Object.IsShown);
    }

    [Fact]
    public void A_screen_fader_removes_itself_if_another_one_already_exists()
    {
        var first = AddFader();
        var second = AddFader();
        World.Step(0);
        Assert.Same(first, SimpleFader.Instance);
        // Only the surplus component goes; the object it sat on stays. It doesn't take over later
        // either, so the instance is null once the first fader is destroyed.
        Assert.True(second.IsDestroyed && second.Object.Exists());
        first.Object.Destroy();
        World.Step(0);
        Assert.Null(SimpleFader.Instance);
    }

    private static SimpleFader AddFader()
    {
        var image = new SceneObject("fader").AddComponent<Image>();
        return image.Object.AddComponent<SimpleFader>(fader => fader.image = image);
    }
}
