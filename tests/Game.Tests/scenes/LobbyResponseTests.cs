/*
 * Calls the response handlers of a lobby directly and checks the resulting store data, windows,
 * scene changes and follow-up requests. The constructor builds a world with stub scenes and an
 * inactive lobby, and points the shared connector at a local host that records each request and
 * rejects it. A test usually loads small tables, calls a handler, then steps the world so that
 * requests and scene changes can complete. Sent turns the recorded requests into a list of numbers
 * for comparison.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Scenes;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.Tests.Data;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.Scenes;

/// <summary>Checks what responses change in the store, and which requests the lobby sends next.</summary>
public sealed class LobbyResponseTests : IDisposable
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly ConcurrentQueue<string> requests = [];
    private readonly TestHost host;
    private readonly LobbyMain lobby;

    public LobbyResponseTests()
    {
        GameTemplates.Connect(world);
        BuiltInScenes.Register(world);
        // These scenes are registered with empty content, so a test can check that the game
        // switches to them without building them.
        foreach (var name in new[] { "Scene_Login", "Duel.scene" }) world.Scenes.Register(name, _ => { });
        world.Service<HttpService>().HoldsFrames = true;
        host = new TestHost(request =>
        {
            requests.Enqueue(request.Path + request.Body);
            return """{"isSuccess":false}""";
        });
        // The scene is hidden so that it doesn't start, because no player has signed in.
        lobby = new SceneObject("Lobby") { IsActive = false }
            .AddComponent<LobbyMain>(it => it.uiCanvas = new SceneObject("canvas").AddComponent<Canvas>());
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(host.Address);
    }

    private static ServerDataStore Store => ServerDataStore.Instance;

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_reward_window_is_not_shown_if_a_response_contains_more_than_rewards()
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        canvas.Object.AddComponent<CanvasScaler>();
        var windows = Windows(lobby);
        var (events, _) = UI.EventRecorder.Create<IUILobbyEventHandler>();
        windows.InitCommon(events, new UICommonDataStore(), null, canvas);
        // The window must be added to the controller before it can be initialised, and the common
        // setup comes before both.
        windows.InitLobbyWindow(windows.AddLobbyWindow(nameof(UIRewardInfoWindow), canvas)!, new UICommonDataStore(), events);

        lobby.OnResponse(new());
        Assert.False(windows.IsOpenedWindow<UIRewardInfoWindow>());
        lobby.OnResponse(new() { changeHavingResults = [new() { received = true }] });
        Assert.True(windows.IsOpenedTopWindow<UIRewardInfoWindow>());
        // The window is still open from the previous response, so this also proves that a response
        // with one received reward and one other change leaves it closed.
        lobby.OnResponse(new() { changeHavingResults = [new(), new() { received = true }] });
        Assert.False(windows.IsOpenedWindow<UIRewardInfoWindow>());
        // A received reward that also clears a shop chapter is announced by a toast message and
        // not by the reward window.
        lobby.OnResponse(new() { changeHavingResults = [new() { received = true, shopClearChapter = true }] });
        Assert.False(windows.IsOpenedWindow<UIRewardInfoWindow>());
        Assert.True(windows.IsOpenedWindow<UIToastMessageWindow>());
    }

    [Fact]
    public void The_last_tutorial_in_the_table_starts_if_several_are_due()
    {
        // At first only 101 is due: the second row of 103 has no prerequisite, but it is step 2 of
        // its tutorial and must not start it. After 101 is done, both 102 and 103 are due and 103
        // wins because it comes later. 105 waits for another event.
        TestTables.Load(("Tutorial.csv", """
            Id|Group|Order|StartEventType|PrerequisiteId
            101|1|1|EnterLobby|0
            102|1|1|EnterLobby|101
            103|1|1|EnterLobby|101
            103|1|2|EnterLobby|0
            104|1|1|EnterLobby|103
            105|1|1|OpenPvPWindow|0
            """));
        lobby.SetTutorialEvent(TutorialStartEventType.EnterLobby);
        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = 101 });
        lobby.SetTutorialEvent(TutorialStartEventType.EnterLobby);
        // Now the prerequisite of 104 is met, but 104 itself is done as well, so no third request
        // may follow.
        Store.SetTutorialProgress([new() { tutorialId = 101 }, new() { tutorialId = 102 }, new() { tutorialId = 103 }, new() { tutorialId = 104 }]);
        lobby.SetTutorialEvent(TutorialStartEventType.EnterLobby);
        Assert.Equal([101, 103], Sent("tutorialId"));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(11, 2)]
    [InlineData(5, null)]
    [InlineData(17, null)] // This offer has been registered before.
    public void Promoting_a_hero_to_certain_grades_triggers_a_special_offer(int grade, int? product)
    {
        // For hero 7, grade 1 must pick product 1: row 8 belongs to hero 6, and row 9 is left out
        // because of its package id. Grade 11 picks product 2, and grade 5 has no matching type.
        TestTables.Load(("ShopData.csv", """
            Id|OutbreakType|OutbreakId|PackageId
            8|FirstPromotion|6|0
            9|FirstPromotion|7|1
            1|FirstPromotion|7|0
            2|ElevenPromotion|7|0
            3|SeventeenPromotion|7|0
            """));
        // Product 3 is the offer for grade 17. As it is already in the store, it must not be
        // requested again.
        Store.AddShopOutbreakProduct(new() { productId = 3 });
        lobby.OnPromotionCharacter(new() { character = new() { characterId = 7, grade = grade } });
        Assert.Equal(product == null ? [] : [product.Value], Sent("productId"));
        // The store had no hero 7 before, so the response must add the hero, whether or not an
        // offer follows.
        Assert.Equal(grade, Store.GetCharacter(7)?.grade);
    }

    [Fact]
    public void A_summon_updates_only_the_heroes_listed_in_the_server_response()
    {
        Store.characters = [new() { characterId = 1, card = 4 }, new() { characterId = 2 }];
        // Hero 1 is missing from the response and keeps card 4, hero 2 is overwritten with card 9,
        // and hero 3 is appended.
        lobby.OnDrawCharacter(new() { characters = [new() { characterId = 2, card = 9 }, new() { characterId = 3 }] });
        Assert.Equal([(1, 4), (2, 9), (3, 0)], Store.characters.Select(one => (one.characterId, one.card)));
    }

    [Fact]
    public void A_player_who_was_removed_from_a_guild_no_longer_belongs_to_one()
    {
        lobby.OnCreateGuild(new() { guild = new() { id = 5 }, guildMembers = [new()] });
        Assert.Equal((true, 5), (Store.HasGuild(), Store.account.guildId));
        // A guild with id 0 means that the player has none. The account's guild id and the member
        // list must be reset with it, while the recommended guilds are still stored.
        lobby.OnGetGuild(new() { guild = new(), recommendGuilds = [new() { id = 6 }] });
        Assert.Equal((false, 0, 0, 1), (Store.HasGuild(), Store.account.guildId, Store.guildMembers.Count, Store.recommendGuilds.Count));
    }

    [Theory]
    [InlineData(PvPType.Normal, "Duel")]
    [InlineData(PvPType.None, null)]
    public void Each_type_of_duel_starts_in_its_own_scene(PvPType type, string? scene)
    {
        // The total war row comes first, so simply taking the first row would open the wrong
        // scene. PvPType.None matches no row and must leave the active scene as it is.
        TestTables.Load(("BattleScene.csv", "Id|SceneType|SceneName\n1|PvPBattleTotalWar|War\n2|PvPBattleNormal|Duel"));
        var before = world.Scenes.Active.Name;
        lobby.OnPvPMatchmaking(new() { pvpType = type, opponent = new() });
        Assert.NotNull(Store.pvpOpponent);
        // A scene change takes several frames to complete; steps of zero length run them without
        // letting game time pass.
        for (var i = 0; i < 6; i++) world.Step(0);
        Assert.Equal(scene ?? before, world.Scenes.Active.Name);
    }

    [Fact]
    public void No_sign_in_data_remains_on_the_device_after_an_account_is_deleted()
    {
        // The settings are filled with values that differ from the expected ones, so the check
        // below can't pass by default.
        var device = ClientLocalDataStore.Instance;
        (device.IsAutoLogin, device.LastLoginPlatformType, device.LastLoginGuestId) = (true, PlatformType.GUEST, "secret");
        Store.account.id = 7;
        Store.platformLinks = [new() { platformId = "secret" }];
        lobby.OnDeleteAccount(new DeleteAccountResponse());
        Assert.Equal((false, PlatformType.NONE, ""), (device.IsAutoLogin, device.LastLoginPlatformType, device.LastLoginGuestId));
        Assert.False(Store.IsAlreadyLogin());
        for (var i = 0; i < 6; i++) world.Step(0);
        Assert.Equal(CommonObject.LoginScene, world.Scenes.Active.Name);
    }

    /// <summary>
    /// Gives access to a private field without reflection. The name must match the field exactly,
    /// and the parameter type must be the class that declares it, or the call fails at run time.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "windowController")]
    private static extern ref readonly UIWindowController Windows(GameMain scene);

    /// <summary>Returns the value that the given field has in each request sent so far.</summary>
    private List<int> Sent(string field)
    {
        for (var i = 0; i < 12; i++) world.Step(0);
        // A body with "tutorialId":101, gives 101: the text after the field name is cut at the
        // next comma or closing brace. A request without the field throws, so a test that uses
        // this also fails on unrelated requests.
        return [.. requests.Select(request => int.Parse(request.Split($"\"{field}\":")[1].Split(',', '}')[0]))];
    }
}
