using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>A rich player in the real lobby, whose wishes go through the relay of the windows to the controller and the server.</summary>
public abstract class LobbyVisit : RichPlayer, IDisposable
{
    private readonly List<string> exchanges = [];
    private string path = "";
    private bool isUnderWay;

    /// <summary>Of answers that the lobby has not kept.</summary>
    private readonly SortedSet<string> lostRecords = [];

    protected LobbyVisit()
    {
        GameTemplates.Connect(World);
        BuiltInScenes.Register(World);
        ChooseServer();
        ServerAddresses.Content = Server.Address;
        // A visit to the sign-in silences what this test reads.
        Log.Least = LogLevel.Info;
        Log.Written += NoteRequest;
    }

    protected World World => Client.World;

    protected LobbyMain Lobby { get; private set; } = null!;

    protected UIWindowController Windows => SceneParts.WindowsOf(Lobby);

    /// <summary>What the windows of the lobby hold.</summary>
    protected IUILobbyEventHandler Events { get; private set; } = null!;

    public new void Dispose()
    {
        Log.Written -= NoteRequest;
        base.Dispose();
        // Whatever else a test wants to see.
        lostRecords.MustBeNone();
    }

    /// <summary>There may be a line in between.</summary>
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

    /// <summary>Into the next lobby, also when the game itself opens it.</summary>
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
        // A battle may have begun instead.
        if (common.serverConnector.serverResponseObserver is LobbyMain heard) common.serverConnector.SetObserver(AnswerWatch.Before(heard, lostRecords));
    }

    /// <summary>Before the first visit.</summary>
    protected void LearnAll()
    {
        var lessons = ClientDataStore.Instance.GetTutorials().Select(row => new ServerTutorialProgress { tutorialId = row.Id });
        Server.Change(1, player => player.Progress.tutorials = [.. lessons]);
        Client.SignIn("rich");
    }

    /// <summary>What the lobby had to say has been read.</summary>
    protected void EnterAtRest()
    {
        ClientLocalDataStore.Instance.LastNoticeTime = World.Clock.UtcNow.ToLocalTime().Date;
        Enter();
        for (var i = 0; i < 20; i++) Rest();
        // Each greeting waits until the one before is closed.
        for (var i = 0; i < 40; i++)
        {
            if (i < 36) Windows.CloseAllWindow();
            Rest();
        }
    }

    /// <summary>All exchanges that the wish leads to, each with the code if it was refused. Questions are answered with yes.</summary>
    protected List<string> Do(Action<IUILobbyEventHandler> wish)
    {
        exchanges.Clear();
        using (World.Service<Input>().Answer()) wish(Events);
        if (Find<UICommonConfirmWindow>() is { IsOpened: true } question) question.OnClick_Confirm();
        if (Find<UIOptionalConfirmWindow>() is { IsOpened: true } choice) choice.OnClick_Confirm();
        if (Find<UICommonPurchaseConfirmWindow>() is { IsOpened: true } price) price.OnClick_Confirm();
        Rest();
        return [.. exchanges];
    }

    /// <summary>Fails with all wishes that the server did not grant, or that did not reach it, and with what the lobby then holds of the account.</summary>
    protected void DoAll(params (string Path, Action<IUILobbyEventHandler> Wish)[] wishes)
    {
        List<string> faults = [];
        foreach (var (path, wish) in wishes)
        {
            var got = Do(wish);
            if (!got.Contains(path)) faults.Add($"{path}: {string.Join(", ", got)}");
            faults.AddRange(StoreText.Differences(Store, Client.FreshStore()).Select(line => $"{path}: {line}"));
        }

        faults.MustBeNone();
    }

    protected void Tap(Widget control) => World.Tap(control);

    protected T? Find<T>() where T : Component => World.Scenes.FindComponent<T>(includeHidden: true);

    /// <summary>Until the server has answered everything.</summary>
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
