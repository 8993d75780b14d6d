using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class ResizedWindowTests : ModeTests
{
    public ResizedWindowTests() : base("Window") { }

    /// <summary>
    /// The size of the drawn board changes with the window. Units and paths must stay on its cells, and heroes on the bench must stay on their seats.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1024, 768)]
    [InlineData(1024, 768, 2560, 1080)]
    public void Units_stay_on_their_cells_when_the_window_is_resized(int width, int height, int newWidth, int newHeight)
    {
        var screen = Client.World.Service<Screen>();
        screen.Resize(width, height);
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        foreach (var (w, h) in new[] { (width, height), (newWidth, newHeight), (width, height) })
        {
            screen.Resize(w, h);
            Wait(1);
            var drawn = Find<BattleUI>()!.mapAllGrid;
            var corner = Vector2.Transform(drawn.Rect!.Min, drawn.ToWorld);
            var cell = Battle.pathGrid.NodeAt(0, 0)!.Position;
            var half = Battle.pathGrid.NodeSize / 2;
            Assert.True(Vector2.Distance(corner, new(cell.X - half, cell.Y - half)) < 0.02f, $"{w}x{h}: {corner} and {cell}");
            Assert.Equal(DrawnSeats(), BenchPlaces(), static (seat, place) => Vector3.Distance(seat, place) < 0.02f);
        }
    }

    /// <summary>Heroes can also be placed while the view shows the whole board.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_drop_areas_for_heroes_stay_aligned_with_their_cells_when_the_window_is_resized(bool isBoardShown)
    {
        SkipTutorials();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        CloseBanner(BattleUIState.StartStageRound);
        if (isBoardShown) Battle.OnClick_ToggleWaitingBtn();
        Wait(1);
        Assert.Equal(isBoardShown ? 0 : 1, Battle.characterCameraTween.Point);
        Client.World.Service<Screen>().Resize(1024, 768);
        Wait(1);
        var places = Find<UIBattleWaitingWindow>()!.battleGroundSlotPos;
        for (var i = 0; i < places.Count; i++)
            Assert.Equal(Battle.GetBattleGroundPosition(i), CodeHelper.WorldToUIPosition(Battle.uiCamera, Battle.characterCamera, places[i]),
                static (cell, place) => Vector3.Distance(cell, place) < 0.02f);
    }

    /// <summary>In very wide windows, the panel is closer to the middle. In other windows, it would cover the pet there.</summary>
    [Theory]
    [InlineData(2560, 1000, 1280, 720)]
    [InlineData(1280, 720, 2560, 1000)]
    public void The_panel_for_preparing_a_battle_adapts_to_the_width_of_the_window(int width, int height, int newWidth, int newHeight)
    {
        var screen = Client.World.Service<Screen>();
        screen.Resize(width, height);
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        var board = Find<UIBattleWaitingWindow>()!;
        var before = board.uiArea.Rect!.AnchoredPosition.X;
        screen.Resize(newWidth, newHeight);
        Wait(1);
        Assert.Equal(newWidth > width, board.uiArea.Rect.AnchoredPosition.X < before);
        Assert.True(EndOf(board.petSkillSlotGrid.Rect!.Max, board.petSkillSlotGrid) < EndOf(board.uiArea.Rect.Min, board.uiArea));
        // The button outside the panel replaces the panel's own button when the panel closes.
        Assert.Equal(StartOf(board.startWaitingBattleBtn), StartOf(board.startBattleBtn), 0.02f);

        static float StartOf(Button button) => EndOf(button.Rect.Min, button.Object);

        static float EndOf(Vector2 corner, SceneObject node) => Vector2.Transform(corner, node.ToWorld).X;
    }

    private IEnumerable<Vector3> DrawnSeats() => Find<BattleUI>()!.bench.Object.GetComponentsInChildren<Image>()
        .Where(static image => image.Sprite?.Name == "battle_ui_seat").Select(static seat => seat.Object.Position);

    /// <summary>Returns the places of the heroes on the bench, in the world coordinates of the units.</summary>
    private IEnumerable<Vector3> BenchPlaces() => Find<UIBattleWaitingWindow>()!.battleWaitingSlotPos
        .Select(place => CodeHelper.WorldToUIPosition(Battle.uiCamera, Battle.characterCamera, place));
}
