using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// A rich player in the real lobby. Clicks take the same way as in the game, through the windows' event relay to the scene controller and the server.
/// </summary>
public abstract class LobbyVisit : RichPlayer, IDisposable
{
    private readonly List<string> exchanges = [];
    private string path = "";
    private bool isUnderWay;

    /// <summary>The parts of responses that the lobby hasn't stored.</summary>
    private readonly SortedSet<string> lostRecords = [];

    protected LobbyVisit()
    {
        GameTemplates.Connect(World);
        BuiltInScenes.Register(World);
        ChooseServer();
        ServerAddresses.Content = Server.Address;
        // The login scene turns off the log entries that this class reads.
        Log.Least = LogLevel.Info;
        Log.Written += NoteRequest;
    }

    protected World World => Client.World;

    protected LobbyMain Lobby { get; private set; } = null!;

    protected UIWindowController Windows => SceneParts.WindowsOf(Lobby);

    /// <summary>An event handler like the one that the lobby's windows use.</summary>
    protected IUILobbyEventHandler Events { get; private set; } = null!;

    public new void Dispose()
    {
        Log.Written -= NoteRequest;
        base.Dispose();
        // Every test checks that the lobby has stored all parts of the responses.
        lostRecords.MustBeNone();
    }

    /// <summary>The address that the game connects to. Derived classes can put a relay in front of the server.</summary>
    protected virtual string GameAddress => Server.Address;

    protected void ChooseServer() => ClientLocalDataStore.Instance.SetServerInfos([new()
    {
        kind = "live", servers = [new() { type = "global", gameserver = GameAddress, chatserver = Server.Address }],
    }]);

    protected void Enter()
    {
        CommonObject.FindOrCreate().LoadScene("Scene_Lobby", hideLoadingWindow: true);
        Follow();
    }

    /// <summary>Waits for the next lobby, even if the game opens it by itself, and connects this class to it.</summary>
    protected void Follow()
    {
        var common = CommonObject.FindOrCreate();
        World.StepUntil(() => World.Scenes.FindComponent<LobbyMain>() is { } next && next != Lobby);
        Lobby = World.Scenes.FindComponent<LobbyMain>()!;
        var relay = new UILobbyEventHandler();
        relay.AddObserver(Lobby);
        Events = relay;
        var show = common.serverConnector.onServerRespond;
        common.serverConnector.onServerRespond = code =>
        {
            exchanges.Add(code == 0 ? path : $"{path} {(ServerErrorCode)code}");
            show?.Invoke(code);
        };
        Rest();
        // The lobby may have started a battle by now.
        if (common.serverConnector.serverResponseObserver is LobbyMain heard)
            common.serverConnector.SetObserver(UnstoredResponseParts.Before(heard, lostRecords));
    }

    /// <summary>Marks all tutorials as done. Call this before the first visit.</summary>
    protected void LearnAll()
    {
        var tutorials = ClientDataStore.Instance.GetTutorials().Select(row => new ServerTutorialProgress { tutorialId = row.Id });
        Server.Change(1, player => player.Progress.tutorials = [.. tutorials]);
        Client.SignIn("rich");
    }

    /// <summary>Enters the lobby and closes everything that it shows by itself.</summary>
    protected void EnterAtRest()
    {
        ClientLocalDataStore.Instance.LastNoticeTime = World.Clock.UtcNow.ToLocalTime().Date;
        Enter();
        for (var i = 0; i < 20; i++) Rest();
        // Each of these windows waits until the previous one is closed.
        for (var i = 0; i < 40; i++)
        {
            if (i < 36) Windows.CloseAllWindow();
            Rest();
        }
    }

    /// <summary>Clicks, and confirms a question if one opens. Returns all sent requests, each followed by its error code if it was refused.</summary>
    protected List<string> Do(Action<IUILobbyEventHandler> action)
    {
        exchanges.Clear();
        using (World.Service<Input>().SetCausedByPlayer()) action(Events);
        if (Find<UICommonConfirmWindow>() is { IsOpened: true } question) question.OnClick_Confirm();
        if (Find<UIOptionalConfirmWindow>() is { IsOpened: true } choice) choice.OnClick_Confirm();
        if (Find<UICommonPurchaseConfirmWindow>() is { IsOpened: true } price) price.OnClick_Confirm();
        Rest();
        return [.. exchanges];
    }

    /// <summary>
    /// Makes several clicks. Fails with those whose request was refused or not sent, and with all differences between the lobby's state and the
    /// account.
    /// </summary>
    protected void DoAll(params (string Path, Action<IUILobbyEventHandler> LobbyAction)[] actions)
    {
        List<string> faults = [];
        foreach (var (path, action) in actions)
        {
            var got = Do(action);
            if (!got.Contains(path)) faults.Add($"{path}: {string.Join(", ", got)}");
            faults.AddRange(StoreText.Differences(Store, Client.FreshStore()).Select(line => $"{path}: {line}"));
        }

        faults.MustBeNone();
    }

    protected void Tap(Widget control) => World.Tap(control);

    protected T? Find<T>() where T : Component => World.Scenes.FindComponent<T>(includeHidden: true);

    /// <summary>Waits until the server has answered everything.</summary>
    protected void Rest()
    {
        for (var quiet = 0; quiet < 5; quiet++)
        {
            World.Step(0);
            if (!isUnderWay) continue;
            World.StepUntil(() => !isUnderWay);
            quiet = 0;
        }
    }

    private void NoteRequest(LogLevel level, string text)
    {
        if (text.StartsWith("Request..")) (isUnderWay, path) = (true, text[("Request..".Length + Server.Address.Length)..]);
        else if (text.StartsWith("Response..")) isUnderWay = false;
    }
}
