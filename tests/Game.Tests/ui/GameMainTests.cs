/*
 * Runs the parts of GameMain that scenes share: tutorials, chat portraits, server notices and the
 * start of a tower battle. The nested Scene class is a minimal GameMain that Open connects to the
 * bench, whose connector records request paths and whose Step moves the world forward. Tests call
 * the scene as a window or a server response would, then step the bench and look at the windows,
 * the paths or the active scene. Durations are counted in steps, so the numbers in the notice
 * tests depend on each other.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Scenes;
using Karvex.Server.Data;
using Karvex.Tests.Data;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public sealed class GameMainTests : IDisposable
{
    private readonly ConnectorBench bench = new();
    private Scene scene;

    public GameMainTests()
    {
        GameTemplates.Connect(bench.World);
        scene = new SceneObject("scene").AddComponent<Scene>();
        scene.Open(bench);
    }

    /// <summary>
    /// Looks the window up in the current scene at each use, so it still works after a test has
    /// replaced the scene.
    /// </summary>
    private UIServerNoticeWindow Notice => scene.Windows.GetWindowType<UIServerNoticeWindow>()!;

    public void Dispose() => bench.Dispose();

    /// <summary>
    /// The option button is the one that skips everything. It is hidden for tutorial 101, where
    /// confirming reports the progress of that one tutorial instead. Either way exactly one request
    /// goes out, after a step.
    /// </summary>
    [Theory]
    [InlineData(101, false)]
    [InlineData(102, true)]
    public void Players_can_skip_all_tutorials_at_once_from_the_second_tutorial_on(int tutorialId, bool canSkipAll)
    {
        scene.OnClick_TutorialSkipBtn(tutorialId, 1);
        var question = scene.Windows.GetWindowType<UIOptionalConfirmWindow>()!;
        Assert.Equal(canSkipAll, question.optionBtnObj.IsActive);
        if (canSkipAll) question.OnClick_Option();
        else question.OnClick_Confirm();
        bench.Step();
        Assert.Equal([canSkipAll ? "/account/skipAllTutorial" : "/account/setTutorialProgress"], bench.Paths);
    }

    /// <summary>
    /// Both tutorials are in group 1, so the answer for 10 shows that the id is compared and not
    /// the group.
    /// </summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(10, true)]
    public void A_tutorial_closes_only_when_the_server_confirms_the_completion_of_that_tutorial(int tutorialId, bool isOpen)
    {
        TestTables.Load(("Tutorial.csv", "Id|Group|Order\n4|1|1\n10|1|1"));
        scene.Windows.OpenWindowType<UITutorialWindow>(window => window.tutorialId = 4);
        scene.OnSetTutorialProgress(new() { tutorialProgress = new() { tutorialId = tutorialId } });
        Assert.Equal(isOpen, scene.Windows.IsOpenedWindow<UITutorialWindow>());
    }

    /// <summary>
    /// The own account has the id 5, so the first click must open nothing.
    /// </summary>
    [Fact]
    public void Clicking_a_portrait_in_the_chat_opens_an_info_window_only_for_other_players()
    {
        ServerDataStore.Instance.account.id = 5;
        scene.OnClick_ChatUserPortraitImg(new ServerChatMessage { accountId = 5 });
        Assert.False(scene.Windows.IsOpenedWindow<UIChatUserInfoWindow>());
        scene.OnClick_ChatUserPortraitImg(new ServerChatMessage { accountId = 6 });
        Assert.True(scene.Windows.IsOpenedWindow<UIChatUserInfoWindow>());
    }

    /// <summary>
    /// "Two" arrives after 300 steps and is still visible 300 steps later, so it gets its own full
    /// time and not the rest of the first notice's time.
    /// </summary>
    [Fact]
    public void A_new_server_notice_replaces_the_previous_one()
    {
        scene.AddNotice("One");
        bench.Step(300);
        scene.AddNotice("Two");
        bench.Step(300);
        Assert.Equal("Two", scene.Windows.GetWindowType<UIServerNoticeWindow>()!.noticeText.Text);
        Assert.True(scene.Windows.IsOpenedWindow<UIServerNoticeWindow>());
        bench.Step(300);
        Assert.False(scene.Windows.IsOpenedWindow<UIServerNoticeWindow>());
    }

    /// <summary>
    /// A waiting notice shortens the time of the one before it: "One" gives way within 300 steps,
    /// though a notice with nothing behind it stays longer than that.
    /// </summary>
    [Fact]
    public void Server_notices_received_together_are_shown_one_after_the_other()
    {
        scene.AddNotice("One");
        scene.AddNotice("Two");
        bench.Step(60);
        Assert.Equal("One", scene.Windows.GetWindowType<UIServerNoticeWindow>()!.noticeText.Text);
        bench.Step(240);
        Assert.Equal("Two", scene.Windows.GetWindowType<UIServerNoticeWindow>()!.noticeText.Text);
        bench.Step(660);
        Assert.False(scene.Windows.IsOpenedWindow<UIServerNoticeWindow>());
    }

    /// <summary>
    /// A speed of 0 would freeze a timer that follows game time, and a speed of 2 would halve its
    /// duration. The same step counts must hold for both.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Server_notices_stay_visible_for_the_same_time_at_every_game_speed(float speed)
    {
        bench.World.Clock.TimeScale = speed;
        scene.AddNotice("One");
        scene.AddNotice("Two");
        bench.Step(150);
        Assert.Equal("One", Notice.noticeText.Text);
        bench.Step(500);
        Assert.Equal(("Two", true), (Notice.noticeText.Text, Notice.IsOpened));
        bench.Step(100);
        Assert.False(Notice.IsOpened);
    }

    /// <summary>
    /// After 300 steps "Two" has replaced "One", but for less than 150 steps, as "One" is still
    /// visible at step 150. "Two" is therefore repeated in the next scene and "One" is not.
    /// </summary>
    [Fact]
    public void Server_notices_that_were_shown_too_briefly_appear_again_in_the_next_scene()
    {
        scene.AddNotice("One");
        scene.AddNotice("Two");
        bench.Step(300);
        scene.Object.Destroy();
        bench.Step();
        // Added after the scene was destroyed, so waiting notices have to outlive the scene object
        // that received them.
        scene.AddNotice("Three");
        scene = new SceneObject("next").AddComponent<Scene>();
        scene.Open(bench);
        bench.Step(150);
        Assert.Equal("Two", Notice.noticeText.Text);
        bench.Step(200);
        Assert.Equal("Three", Notice.noticeText.Text);
    }

    /// <summary>
    /// The server names scene 3, "Roof", but the game must load "Tower", the first row of the type
    /// InfiniteTower. The floor comes from the response and is kept in the data store.
    /// </summary>
    [Fact]
    public void All_floors_of_the_infinite_tower_are_played_in_the_same_scene()
    {
        TestTables.Load(("BattleScene.csv", "Id|SceneName|SceneType\n1|Meadow|Stage\n2|Tower|InfiniteTower\n3|Roof|InfiniteTower"));
        bench.World.Scenes.Register(CodeHelper.EmptyScene, _ => { });
        bench.World.Scenes.Register("Tower.scene", _ => { });
        scene.OnStartInfiniteTower(new() { battleFloor = 9, stageBattle = new() { sceneId = 3 } });
        bench.Step(10);
        Assert.Equal("Tower", bench.World.Scenes.Active.Name);
        Assert.Equal(9, ServerDataStore.Instance.InfiniteTowerBattleFloor);
    }

    private sealed class Scene : GameMain
    {
        public UIWindowController Windows => windowController;

        /// <summary>
        /// The connector and the window controller have to be in place before ShowNotices, which
        /// may open a window at once.
        /// </summary>
        public void Open(ConnectorBench bench)
        {
            commonObject = CommonObject.FindOrCreate();
            commonObject.serverConnector = bench.Connector;
            var canvas = new SceneObject("canvas").AddComponent<Canvas>();
            windowController.InitCommon(this, new UICommonDataStore(), null, canvas);
            ShowNotices();
        }
    }
}
