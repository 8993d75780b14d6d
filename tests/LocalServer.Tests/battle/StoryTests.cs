/*
 * Checks when the stories of a stage are shown, when their pictures are loaded and how their
 * reading reaches the server. The tests click through the opening story, then either win by cheat,
 * lose through LoseAllLives, or enter the stage again after a lost connection. Graphics replaces
 * the real drawing target and records the textures prepared in advance.
 */
using Engine;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class StoryTests() : BattleTests(nameof(UIStoryDialogWindow))
{
    private const int FirstClearOffer = 2301;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_closing_story_of_a_stage_is_loaded_and_shown_only_after_a_victory(bool isWon)
    {
        EnterStage(1);
        var story = Find<UIStoryDialogWindow>()!;
        // The limit of 200 clicks keeps a story that never closes from blocking the test.
        for (var i = 0; i < 200 && story.IsOpened; i++) story.OnClick_Dialog();
        Wait(1);
        var graphics = new Graphics();
        // Installed after the opening story, so the recorded textures stem from the end of the
        // stage.
        Client.World.Service<Renderer>().Painter = new(graphics);
        if (isWon) Battle.SendCheat("ClearStage", []);
        else LoseAllLives();
        Assert.Equal((isWon, isWon), (story.IsOpened, graphics.LoadedAhead.Contains(story.bgImage.Sprite!.Texture)));
        for (var i = 0; i < 200 && story.IsOpened; i++) story.OnClick_Dialog();
        Wait(2);
        // The shop makes an offer for the first clear.
        Assert.Equal(isWon, TestClient.Store.GetShopOutbreakProduct(FirstClearOffer) != null);
    }

    /// <summary>
    /// Clearing round 19 by cheat leads to round 20, where a single bought hero has to lose each
    /// fight until the run is gone.
    /// </summary>
    private void LoseAllLives()
    {
        CloseBanner(BattleUIState.StartStageRound);
        Battle.SendCheat("SetBattleStageRound", ["19"]);
        Battle.SendCheat("ClearRound", []);
        CloseBanner(BattleUIState.StartStageRound);
        Battle.OnClick_SaleSlot(0, default);
        while (HasRun)
        {
            Battle.OnClick_BattleStart();
            Assert.Equal(BattleState.GameOver, Fight());
            CloseBanner(BattleUIState.Fail);
        }
    }

    [Fact]
    public void A_story_read_while_the_server_is_unreachable_is_not_shown_again()
    {
        EnterStage(1);
        var story = Find<UIStoryDialogWindow>()!;
        Assert.True(story.IsOpened);
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.SetIpAddress("http://127.0.0.1:1");
        for (var i = 0; i < 200 && story.IsOpened; i++) story.OnClick_Dialog();
        Wait(1);
        // The story was read, but the server's answer is missing, so the store must not list it
        // yet.
        Assert.Empty(TestClient.Store.battleSceneStories);

        connector.SetIpAddress(Server.Address);
        ForgetBattle();
        EnterStage(1);
        // Entering again must recognise the story as read and report it late: the store then lists
        // it once, and the device has nothing left to report.
        Assert.False(Find<UIStoryDialogWindow>()!.IsOpened);
        Assert.Equal(story.dialogId, Assert.Single(TestClient.Store.battleSceneStories).storyId);
        Assert.Empty(ClientLocalDataStore.Instance.UnreportedStories);
    }

    /// <summary>
    /// Drawing is ignored. Prepare returns true, so the renderer is told that the texture is ready.
    /// </summary>
    private sealed class Graphics : IGraphics
    {
        public List<Texture> LoadedAhead { get; } = [];

        public bool Prepare(Texture texture)
        {
            LoadedAhead.Add(texture);
            return true;
        }

        public void Clear(Color color) { }

        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads) { }
    }
}
