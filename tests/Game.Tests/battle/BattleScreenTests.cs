/*
 * Checks what the player sees in a battle: the camera's view size, the sprites of the board and
 * the path of a flying effect. The first two tests load the game's real templates through
 * GameTemplates.Connect, while the last defines its own in a BattleStage. ResourceLoader takes no
 * world as an argument, so each test must create its world first.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.UI;

namespace Karvex.Tests.Battle;

public class BattleScreenTests
{
    /// <summary>
    /// The view size is half the visible height. From 16:9 upwards it stays 5; narrower windows
    /// need more, so that half the width remains 5 * 16 / 9 = 8.89. At 1440x1080, for example, 6.67
    /// * 1.333 = 8.89.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 5)]
    [InlineData(2560, 1080, 5)]
    [InlineData(1440, 1080, 5 / 0.75f)]
    [InlineData(800, 730, 5 * 1.6222f)]
    public void The_whole_board_is_visible_at_every_aspect_ratio_of_the_window(int width, int height, float viewSize)
    {
        var world = new World(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
        world.Service<Screen>().Resize(width, height);
        GameTemplates.Connect(world);
        world.Scenes.Load("BattleStage_01.scene");
        world.Step(0);
        world.Step(0);
        var board = ResourceLoader.Instantiate("Assets/Prefabs/UI/BattleUI.prefab")!.GetComponent<BattleUI>()!;
        Camera CameraOf(string name) => world.Scenes.FindObject(name)!.GetComponent<Camera>()!;

        board.SetCamera(CameraOf("uiCamera"), CameraOf("battleUICamera"), CameraOf("overUICamera"));
        Assert.Equal(viewSize, CameraOf("battleUICamera").OrthographicSize, 0.01f);
        Assert.Equal(1, board.GetScaleRate());
        Assert.Equal(board.battleCanvas.Object.LocalScale, board.boardCanvas.Object.LocalScale);
    }

    [Fact]
    public void The_enemys_half_of_the_board_has_the_colours_of_the_landscape()
    {
        var world = new World(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
        GameTemplates.Connect(world);
        var board = ResourceLoader.Instantiate("Assets/Prefabs/UI/BattleUI.prefab")!.GetComponent<BattleUI>()!;
        var own = SpritesOf(board.mapGrid);
        foreach (var landscape in new[] { "Snow", "Raid_1" })
        {
            board.SetBG($"BG_Battle_{landscape}", $"BG_Battle_{landscape}_Sub");
            // Distinct keeps the order of first appearance, so the light cell must come before the
            // dark one. The second landscape must replace the sprites of the first completely.
            Assert.Equal([$"battle_ui_cell_light_{landscape}", $"battle_ui_cell_dark_{landscape}"], SpritesOf(board.mapAllGrid));
            Assert.Equal($"battle_ui_floor_{landscape}", board.floor.Sprite?.Name);
        }

        Assert.Equal(own, SpritesOf(board.mapGrid));

        static List<string> SpritesOf(SceneObject cells) =>
            [.. cells.GetComponentsInChildren<Image>().Select(cell => cell.Sprite?.Name).OfType<string>().Distinct()];
    }

    [Fact]
    public void A_flying_visual_effect_moves_in_an_arc_and_then_returns_to_the_object_pool()
    {
        var stage = new BattleStage();
        stage.AddEffect("Trail", """<VisualEffect class="UIFlyEffect"/>""");
        var effect = VisualEffectFactory.Instance.CreateEffect("Trail", null, isPlay: false, isUIEffect: false)!;
        var flight = effect.GetComponent<UIFlyEffect>()!;
        flight.startBias = 1;
        flight.Init(Vector2.Zero, new(100, 0), unscaledTime: true, Curve.Linear);
        stage.Run(0.1f);
        var place = effect.Object.Rect!.AnchoredPosition;
        // After 0.1 s the effect has covered a third of the way, so the flight lasts 0.3 s. The
        // height follows the parabola 4t(1 - t), which is 8/9 at t = 1/3, with a peak of 145.
        Assert.Equal(100 / 3f, place.X, 0.1f);
        Assert.Equal((120 + 25) * 8 / 9f, place.Y, 0.1f);
        stage.Run(0.3f);
        Assert.Equal(new(100, 0), effect.Object.Rect.AnchoredPosition);
        Assert.True(effect.IsReturnedPool);
    }
}
