using System.Diagnostics;
using Engine;
using Karvex.Desktop.Start;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Window;

/// <summary>Runs the world once per picture, at its target frame rate.</summary>
internal sealed class GameWindow : Game
{
    private readonly World world;
    private readonly Action afterFrame;
    private readonly Pacer pacer = new();
    private RealInput? input;
    private long last;

    public static StartFailure NoScreen => new("There is no screen to open a window on; --headless runs without one.");

    /// <param name="afterFrame">Runs when a frame has been drawn and not yet shown.</param>
    public GameWindow(World world, Size size, Action afterFrame)
    {
        if (!Sdl.HasScreen) throw NoScreen;
        this.world = world;
        this.afterFrame = afterFrame;
        // The game finds it among its services.
        _ = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = size.Width, PreferredBackBufferHeight = size.Height,
            SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = "Karvex";
        Window.AllowUserResizing = true;
        Window.ClientSizeChanged += (_, _) => FollowSize();
    }

    public void SaveScreenshot(string path)
    {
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
        FollowSize();
        input = new RealInput(world);
        world.Service<Renderer>().Painter = new Painter(new DeviceGraphics(GraphicsDevice));
        last = Stopwatch.GetTimestamp();
    }

    protected override void Draw(GameTime gameTime)
    {
        var now = Stopwatch.GetTimestamp();
        var elapsed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        world.Service<Renderer>().IsHidden = IsMinimised;
        world.Step(elapsed);
        input!.FollowTextField();
        afterFrame();
        if (world.Service<Application>().IsQuitRequested) Exit();
    }

    protected override void EndDraw()
    {
        if (!IsMinimised) base.EndDraw();
        pacer.Wait(world.Clock.TargetFrameRate);
    }

    private bool IsMinimised => world.Service<Application>().IsPaused;

    private void FollowSize() =>
        world.Service<Screen>().Resize(GraphicsDevice.Viewport.Width, GraphicsDevice.Viewport.Height);
}

internal readonly record struct Size(int Width, int Height);
