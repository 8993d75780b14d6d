using Engine;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// The base class for tests of battles in their real scenes, with a new player, all rules and the real server, but by default with hardly any windows.
/// The tests themselves send the events that the missing windows would send.
/// </summary>
public abstract class BattleTests : IDisposable
{
    private const string Windows = "Assets/Prefabs/UI/Window/";

    private static readonly List<string> shownWindows =
        [nameof(UIAccountLevelUpWindow), nameof(UICommonConfirmWindow), nameof(UIOptionalConfirmWindow)];

    /// <param name="shown">The names of further windows that the battle has.</param>
    protected BattleTests(params string[] shown)
    {
        ForgetBattle();
        Server = GameServer.Start(new GameServerOptions { Seed = 1, Clock = () => Now, HasSpeakers = false });
        Client = new TestClient(Server, DataFolder, Seed);
        Client.Begin("fighter", "Robin");
        Client.Connector.Object.KeepAcrossScenes();
        GameTemplates.Connect(World);
        BuiltInScenes.Register(World);
        ChooseServer();
        ServerAddresses.Content = Server.Address;
        CommonObject.FindOrCreate();
        var templates = World.Service<Templates>();
        var find = templates.FindFile;
        templates.FindFile = key => key.StartsWith(Windows) && !shownWindows.Concat(shown).Any(key.Contains) ? null : find(key);
    }

    /// <summary>The time in UTC: a Wednesday, afternoon on the server.</summary>
    protected DateTime Now { get; set; } = new(2026, 3, 4, 5, 0, 0);

    /// <summary>The folder of the saved settings, or null to save nothing.</summary>
    protected virtual string? DataFolder => null;

    /// <summary>The seed of the game's random numbers, or null for different ones each time.</summary>
    protected virtual long? Seed => null;

    protected GameServer Server { get; }
    internal TestClient Client { get; }
    protected BattleMain Battle { get; set; } = null!;
    protected static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>The saved run, as the game would find it after a crash.</summary>
    protected static StoredBattleData Run => GeneralJson.Read<StoredBattleData>(ClientLocalDataStore.Instance.GetBattleDataStr());

    protected static bool HasRun => ClientLocalDataStore.Instance.GetBattleDataStr().Length > 0;

    private World World => Client.World;

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Server.Dispose();
    }

    /// <param name="line">The relay between the game and its server, or null for none.</param>
    private protected void ChooseServer(Relay? line = null) => ClientLocalDataStore.Instance.SetServerInfos([new()
    {
        kind = "live", servers = [new() { type = "global", gameserver = line?.Address ?? Server.Address, chatserver = Server.Address }],
    }]);

    /// <summary>Discards the state of the battle, as the end of the program does.</summary>
    internal static void ForgetBattle()
    {
        BattleMapManager.Destroy();
        BattleIdIssuer.Destroy();
        BattleObjectPool.Destroy();
    }

    /// <summary>Enters the lobby and makes the player's clicks one after another. The last one usually leads into a battle.</summary>
    protected void Start(params Action<LobbyMain>[] actions)
    {
        CommonObject.FindOrCreate().LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
        Wait(1);
        foreach (var action in actions)
        {
            action(World.Scenes.FindComponent<LobbyMain>()!);
            Wait(1);
        }

        Battle = World.Scenes.FindComponent<BattleMain>()!;
    }

    protected void Enter(string scene)
    {
        CommonObject.FindOrCreate().LoadScene(scene, hideLoadingWindow: false);
        Wait(1);
        Battle = World.Scenes.FindComponent<BattleMain>()!;
    }

    /// <summary>Raises all heroes to level 60, for battles that must be won whatever the random numbers are.</summary>
    protected void Train()
    {
        Server.Change(1, static player => player.Roster.characters.ForEach(static hero => hero.level = 60));
        foreach (var hero in TestClient.Store.characters) hero.level = 60;
    }

    protected void SkipTutorials(IEnumerable<int> ids) =>
        Server.Change(1, player => player.Progress.tutorials = [.. ids.Select(static id => new ServerTutorialProgress { tutorialId = id })]);

    protected void EnterStage(int sceneId)
    {
        TestClient.Store.SetStageBattle(Client.Get<StartStageBattleResponse>(it => it.StartStageBattle(sceneId, false, false)).stageBattle!);
        Enter(ClientDataStore.Instance.GetBattleScene(sceneId)!.SceneName);
        CloseBanner(BattleUIState.StartStageRound);
    }

    protected void CloseBanner(BattleUIState banner)
    {
        Battle.CloseBattleStateWindow(banner);
        Wait(1);
    }

    protected T? Find<T>() where T : Component => World.Scenes.FindComponent<T>(includeHidden: true);

    protected void SayYes()
    {
        World.Scenes.FindComponent<UICommonConfirmWindow>()!.OnClick_Confirm();
        Wait(1);
    }

    /// <summary>Waits until the round is decided and the pause after it is over.</summary>
    protected BattleState Fight()
    {
        Assert.True(Board.IsStartBattle());
        for (var i = 0; i < 5000 && Board.IsStartBattle(); i++) World.Step(0);
        var result = Board.BattleState;
        Wait(3);
        return result;
    }

    protected void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 20; i++) World.Step(0);
    }

    /// <summary>Prepares a round with a simple plan: buys and merges all heroes, fills the squad, and equips unused items.</summary>
    protected void Prepare()
    {
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_AutoCharacterUpgrade();
        Battle.OnClick_ExpandFormation();
        if (!HasRun) return; // The rest needs the saved run, which some modes don't have.
        foreach (var hero in Run.battleCharacters.FindAll(hero => hero.place == BattleCharacterPlace.WaitingRoom))
            Battle.OnDragged_BattleGroundSlot(hero.waitingPositionIndex, FreeCell());
        DressAll();
    }

    protected void DressAll()
    {
        foreach (var item in Run.items.FindAll(item => item.ownerId == 0))
            if (Run.battleCharacters.Find(hero => hero.groundPositionIndex >= 0 && hero.equipItems.Count == 0) is { } hero)
                Battle.OnItemDragEndOverGroundSlot(item.uid, hero.groundPositionIndex);
    }

    private static int FreeCell() => Enumerable.Range(0, 28).First(cell => !Run.battleCharacters.Exists(hero => hero.groundPositionIndex == cell));
}
