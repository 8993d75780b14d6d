/*
 * Opens the window and drives the world from MonoGame's loop. LoadContent connects input, renderer
 * and screen size once the graphics device exists. After that, Draw advances the world by the real
 * time since the previous frame, and EndDraw shows the picture and waits. Fixed time steps and
 * vertical synchronization are off, so the frame rate rests on the Pacer.
 */
using System.Diagnostics;
using Engine;
using Karvex.Desktop.Start;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Window;

/// <summary>The window of the game. Runs and draws the frames at the target frame rate.</summary>
internal sealed class GameWindow : Game
{
    private readonly World world;
    private readonly Action afterFrame;
    private readonly Pacer pacer = new();
    /// <summary>
    /// Null until LoadContent, which MonoGame calls before the first Draw.
    /// </summary>
    private RealInput? input;
    private long last;

    public static StartFailure NoScreen => new("There is no screen to open a window on; --headless runs without one.");

    /// <param name="wanted">The size of the window, or null to fit the screen.</param>
    /// <param name="afterFrame">Called when a frame has been drawn but isn't visible yet.</param>
    public GameWindow(World world, Size? wanted, Action afterFrame)
    {
        if (!Sdl.HasScreen) throw NoScreen;
        if (OperatingSystem.IsLinux()) LostScreen.IgnoreErrors();
        this.world = world;
        this.afterFrame = afterFrame;
        var size = wanted ?? SizeForScreen();
        // The constructor registers the device manager as a service of the game.
        _ = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = size.Width, PreferredBackBufferHeight = size.Height,
            SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        // Otherwise MonoGame would sleep while the window is inactive, in addition to the wait in
        // EndDraw.
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = "Karvex";
        Window.AllowUserResizing = true;
        Window.ClientSizeChanged += (_, _) => FollowSize();
    }

    /// <summary>
    /// Reads the back buffer, so call it from afterFrame: the frame is drawn by then, but EndDraw
    /// hasn't presented it yet.
    /// </summary>
    public void SaveScreenshot(string path)
    {
        world.Service<Renderer>().Complete();
        var (width, height) = (GraphicsDevice.Viewport.Width, GraphicsDevice.Viewport.Height);
        var pixels = new Microsoft.Xna.Framework.Color[width * height];
        GraphicsDevice.GetBackBufferData(pixels);
        using var picture = new Texture2D(GraphicsDevice, width, height);
        picture.SetData(pixels);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        picture.SaveAsPng(file, width, height);
    }

    protected override void LoadContent()
    {
        if (OperatingSystem.IsLinux()) LostScreen.Watch();
        CrashLog.Graphics = GraphicsDevice.Adapter.Description;
        FollowSize();
        input = new RealInput(world);
        world.Service<Renderer>().Painter = new Painter(new DeviceGraphics(GraphicsDevice, world.Clock));
        // Starts the clock after loading, so that the first step doesn't include the loading time.
        last = Stopwatch.GetTimestamp();
    }

    protected override void Draw(GameTime gameTime)
    {
        var now = Stopwatch.GetTimestamp();
        var elapsed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        // Must be set before the step, because the step also draws the frame.
        world.Service<Renderer>().IsHidden = IsMinimised;
        world.Step(elapsed);
        input!.FollowTextField();
        afterFrame();
        if (world.Service<Application>().IsQuitRequested) Exit();
    }

    protected override void EndDraw()
    {
        // The base method presents the picture, which a minimised window doesn't need. The wait
        // still has to follow, or the loop would run without a pause.
        if (!IsMinimised) base.EndDraw();
        pacer.Wait(world.Clock.TargetFrameRate);
    }

    private bool IsMinimised => world.Service<Application>().IsPaused;

    /// <summary>
    /// SDL returns 0 on success; if it can't tell the bounds of the first display, the usual size
    /// is used.
    /// </summary>
    private static Size SizeForScreen() =>
        Sdl.SDL_GetDisplayUsableBounds(0, out var screen) == 0 ? Size.Within(screen.Width, screen.Height) : Size.Usual;

    private void FollowSize() =>
        world.Service<Screen>().Resize(GraphicsDevice.Viewport.Width, GraphicsDevice.Viewport.Height);
}

internal readonly record struct Size(int Width, int Height)
{
    public static readonly Size Usual = new(1280, 720);

    /// <summary>Returns a size with the usual aspect ratio that leaves some room on the screen for other programs.</summary>
    public static Size Within(int width, int height)
    {
        // The smaller ratio decides, so that both sides fit. A screen of 2560x1600 has the ratios
        // 2 and 2.22, which gives the scale 1.6 and a window of 2048x1152.
        var scale = 0.8f * Math.Min((float)width / Usual.Width, (float)height / Usual.Height);
        return new((int)(Usual.Width * scale), (int)(Usual.Height * scale));
    }
}
