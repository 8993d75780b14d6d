using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Global;
using Karvex.LocalServer;
using Karvex.Scenes;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Tests.Play;

/// <summary>Runs the complete game from its first scene on, with its own server but without a window.</summary>
public sealed class ProgramRun : IDisposable
{
    /// <param name="version">The version of the game, or null for the version that the server supports.</param>
    /// <param name="step">The length of each frame in seconds, or null to use real time.</param>
    /// <param name="seed">The seed of all random numbers. The same seed gives the same results.</param>
    /// <param name="sharesTime">Whether the server uses the clock of the game world instead of the system clock.</param>
    public ProgramRun(string folder, string? version = null, Func<GameServer, string>? contentHost = null, float? step = 0.05f,
        int? seed = null, bool sharesTime = false)
    {
        World = new World(new WorldOptions
        {
            FixedStep = step, ThrowFaults = true, DataFolder = folder, Seed = seed ?? Environment.TickCount64, Library = SharedContent.Library,
        });
        var options = new GameServerOptions { DataFolder = Path.Combine(folder, "server"), Seed = seed ?? 1, HasSpeakers = false };
        Server = GameServer.Start(sharesTime ? options with { Clock = () => World.Clock.UtcNow } : options);
        ServerAddresses.GameServer = ServerAddresses.ChatServer = Server.Address;
        ServerAddresses.Content = contentHost?.Invoke(Server) ?? Server.Address;
        World.Provide(new BundleStore(World, Path.Combine(folder, "bundles")));
        if (version != null) World.Service<Application>().Version = version;
        GameTemplates.Connect(World);
        BuiltInScenes.Register(World);
        World.Scenes.Load(BuiltInScenes.Title);
    }

    public GameServer Server { get; }
    public World World { get; }
    public static ServerDataStore Store => ServerDataStore.Instance;

    public T? Find<T>() where T : Component => World.Scenes.FindComponent<T>();

    public T WaitFor<T>() where T : UIWindowBase
    {
        World.StepUntil(() => Find<T>() != null);
        return Find<T>()!;
    }

    /// <summary>Presses the button with this object name or text key in the given window.</summary>
    public void Press<T>(string key) where T : UIWindowBase
    {
        var text = TextManagerExtension.GetText(key);
        var buttons = WaitFor<T>().Object.GetComponentsInChildren<Button>();
        buttons.Find(button => button.Object.Name == key || button.Object.GetComponentInChildren<Label>()?.Text == text)!.Submit();
    }

    /// <summary>Signs in as a new guest. Goes from the first scene to the screen where a touch opens the lobby.</summary>
    public void BeginAsGuest(string name)
    {
        Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        Press<UISelectPlatformWindow>("LoginGUEST");
        Press<UICommonConfirmWindow>("Confirm");
        WaitFor<UISetNicknameWindow>().inputField.Text = name;
        Press<UISetNicknameWindow>("Confirm");
        World.StepUntil(() => Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
    }

    public void EnterLobby()
    {
        Find<UILoginMainWindow>()!.OnClick_TouchToScreen();
        WaitForLobby();
    }

    public void WaitForLobby()
    {
        World.StepUntil(() => Find<LobbyMain>() != null);
        // Let the lobby finish the requests that it sends when it opens.
        for (var i = 0; i < 40; i++) World.Step(0);
    }

    public void Dispose()
    {
        World.Service<Application>().RunQuitCallbacks();
        Server.Dispose();
        Log.Least = LogLevel.Info;
    }
}
