/*
 * Builds a world from the start options and drives it until the game quits. The constructor
 * prepares the world, its scenes and the optional script; Run then connects to a server if the
 * options call for one, loads the first scene and hands control to a window or to a plain loop.
 * Both are given EndFrame, which advances the script and checks whether the run is over. Quitting
 * is a request to the shared Application, so the current frame can still finish and the quit
 * callbacks run afterwards.
 */
using Engine;
using Karvex.Desktop.Gallery;
using Karvex.Desktop.Overlay;
using Karvex.Desktop.Script;
using Karvex.Desktop.Sound;
using Karvex.Desktop.Window;
using Karvex.Global;
using Karvex.Scenes;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Start;

/// <summary>One run of the game, from the first scene to the quit callbacks, with or without a window.</summary>
internal sealed class GameRun
{
    private const float HeadlessStep = 1 / 60f;
    private static readonly TimeSpan ShutdownTimeout = TimeSpan.FromSeconds(1);

    private readonly StartOptions options;
    private readonly Application application;
    private readonly ScriptPlayer? script;
    /// <summary>
    /// Stays null in headless runs, and until RunWindow creates it.
    /// </summary>
    private GameWindow? window;

    public GameRun(StartOptions options, string? dataFolder)
    {
        this.options = options;
        World = new World(new WorldOptions
        {
            Seed = options.Seed,
            FixedStep = options.Headless ? HeadlessStep : null,
            DataFolder = dataFolder,
        });
        application = World.Service<Application>();
        GameTemplates.Connect(World);
        // Reading the script here reports its mistakes before Run connects to a server or opens a
        // window. SaveScreenshot looks up the window only when it is called, so it can be passed
        // on already.
        if (options.Script is { } file) script = new ScriptPlayer(World, ScriptStep.Read(file), SaveScreenshot);
        BuiltInScenes.Register(World);
        GalleryScene.Register(World, options.Template);
    }

    public World World { get; }

    /// <summary>
    /// The quit callbacks run even if the loop throws, but the time limit at the end is set only
    /// after a normal run. The server is disposed after that, within the limit, and the signal
    /// handlers last.
    /// </summary>
    public void Run()
    {
        using var signals = new EndSignals(application.Quit);
        using var server = options.Demo || options.Gallery ? null : Servers.Connect(options, World);
        World.Scenes.Load(FirstScene());
        try
        {
            if (options.Headless) RunHeadless();
            else RunWindow();
        }
        finally
        {
            application.RunQuitCallbacks();
        }

        // Limit the time for stopping the server, which has already saved everything that it has confirmed.
        ProcessEnd.Within(ShutdownTimeout);
    }

    /// <summary>
    /// The order matters if both options are set: the demo wins over the gallery.
    /// </summary>
    private string FirstScene() => options switch
    {
        { Demo: true } => BuiltInScenes.Demo,
        { Gallery: true } => BuiltInScenes.Gallery,
        _ => BuiltInScenes.Title,
    };

    private void RunWindow()
    {
        // One of the two variables is enough, and an empty one counts as missing.
        if (OperatingSystem.IsLinux() && !IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY")) throw GameWindow.NoScreen;
        World.Service<Browser>().Launch = SystemBrowser.Open;
        DebugOverlay.Listen(World);
        try
        {
            // Don't close the sound device and the window before the process ends, because some drivers hang when closing them.
            SoundOutput.Start(World.Service<AudioSystem>().Mix);
            // Declare DPI awareness. Otherwise, Windows would scale up the picture on high-DPI screens, which blurs it.
            _ = Sdl.SDL_SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
            window = new GameWindow(World, options.Size, EndFrame);
            window.Run();
        }
        catch (NoSuitableGraphicsDeviceException)
        {
            // Program shows the message of a StartFailure without writing a crash report.
            throw new StartFailure("No window can be opened, because no OpenGL driver works on this screen. Install or update the graphics driver.");
        }
    }

    private void RunHeadless()
    {
        var size = options.Size ?? Size.Usual;
        World.Service<Screen>().Resize(size.Width, size.Height);
        while (!application.IsQuitRequested)
        {
            // This loop doesn't wait for real time: 600 passes advance the world by 10 s, however
            // long they take.
            World.Step(HeadlessStep);
            EndFrame();
        }

        Console.WriteLine(
            $"Ended in scene '{World.Scenes.Active.Name}' after {World.Clock.Frame} frames; next chance: {World.GameRandom.Below(0, 1000000)}.");
    }

    /// <summary>
    /// The script goes first, so that a quit step, like the time limit, still gets its last
    /// screenshot in the same frame.
    /// </summary>
    private void EndFrame()
    {
        try
        {
            script?.Play();
        }
        catch (StartFailure)
        {
            // Take the picture before the failure leaves the loop, so that it shows the screen on
            // which the step failed.
            SaveLastScreenshot();
            throw;
        }

        if (World.Clock.Time >= options.After) application.Quit();
        if (application.IsQuitRequested) SaveLastScreenshot();
    }

    private void SaveLastScreenshot()
    {
        if (options.Shot is { } file) SaveScreenshot(file);
    }

    private void SaveScreenshot(string file)
    {
        try
        {
            // Without a window, this does nothing, and only the line below is printed.
            window?.SaveScreenshot(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"The picture cannot be saved: {fault.Message}");
        }

        Console.WriteLine(window == null ? $"No picture {file} without a window." : $"Saved {file}");
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
