/*
 * Opens and closes real windows and measures, frame by frame, how dark the screen behind them is.
 * Corner takes the place of the graphics and works out the light left at one point from the quads
 * drawn over it. The test lets the first windows settle, swaps one for another and checks that the
 * light stays within narrow limits in the frames that follow.
 */
using System.Numerics;
using Engine;
using Karvex.Data;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>Checks the dark background behind windows.</summary>
public class BackdropTests : ScreenTests
{
    private readonly UIWindowController windows = new();
    private readonly Corner corner = new();

    public BackdropTests() : base(step: 1 / 60f)
    {
        var (events, _) = EventRecorder.Create<IUILobbyEventHandler>();
        windows.InitCommon(events, DataStore, null, Canvas.GetComponent<Engine.UI.Canvas>()!);
        // Set before the window opens, so that it has a tutorial to show.
        windows.GetWindowType<UITutorialWindow>()!.tutorialId = ClientDataStore.Instance.GetTutorial(TutorialStartEventType.EnterLobby)!.Id;
        World.Service<Renderer>().Painter = new(corner);
    }

    [Theory]
    [InlineData(typeof(UISetNicknameWindow), null, typeof(UICommonMessageWindow))]
    [InlineData(typeof(UISetNicknameWindow), typeof(UICommonMessageWindow), null)]
    [InlineData(typeof(UISetNicknameWindow), typeof(UITutorialWindow), null)]
    [InlineData(null, typeof(UITutorialWindow), typeof(UISetNicknameWindow))]
    [InlineData(null, typeof(UISetNicknameWindow), typeof(UICommonMessageWindow))]
    public void The_screen_never_flickers_while_one_window_replaces_another(Type? below, Type? closing, Type? opening)
    {
        Open(below);
        Open(closing);
        // A third of a second, for the fade to finish.
        Step(20);
        // Tutorials darken the screen less than other windows.
        var lightest = closing == typeof(UITutorialWindow) ? 0.48f : 0.24f;
        var last = corner.Light;
        Assert.InRange(last, lightest - 0.04f, lightest);
        // One callback closes and opens, so that no frame is drawn between the two.
        World.MainThread.Post(() =>
        {
            if (closing != null) windows.CloseWindow(windows.GetWindowType(closing.Name)!);
            Open(opening);
        });
        for (var i = 0; i < 20; i++)
        {
            World.Step(0);
            // The light may rise by at most 0.02 a frame. The lower limit rules out two full
            // backdrops at once, which would let through only about 0.24 × 0.24 = 0.06.
            Assert.InRange(corner.Light, 0.2f, Math.Min(lightest, last + 0.02f));
            last = corner.Light;
        }

        Assert.InRange(last, 0.2f, 0.24f);
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++) World.Step(0);
    }

    private void Open(Type? window)
    {
        if (window != null) windows.OpenWindow(windows.GetWindowType(window.Name));
    }

    /// <summary>Measures the brightness in a corner of the screen that no panel covers.</summary>
    private sealed class Corner : IGraphics
    {
        /// <summary>The fraction of light that passes through everything drawn in the corner, from 0 to 1.</summary>
        public float Light { get; private set; }

        /// <summary>
        /// Each frame starts at full light; otherwise the layers of earlier frames would go on
        /// darkening the result.
        /// </summary>
        public void Clear(Color color) => Light = 1;

        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
        {
            // Only the first quads * 4 vertices are read, since the array may be longer.
            foreach (var quad in vertices.Take(quads * 4).Chunk(4))
            {
                var (min, max) = (Vector2.Min(quad[0].Position, quad[2].Position), Vector2.Max(quad[0].Position, quad[2].Position));
                // Counts a quad only if it covers the point (1, 1). Its alpha is the top byte of
                // the color: 128 lets through 1 - 128 / 255, about half.
                if (min is { X: < 1, Y: < 1 } && max is { X: > 1, Y: > 1 }) Light *= 1 - (quad[0].Color >> 24) / 255f;
            }
        }
    }
}
