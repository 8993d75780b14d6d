using System.Numerics;
using Engine;
using Karvex.UI;

namespace Karvex.LocalServer.Tests;

public sealed class ResizedWindowTests : ModeTests
{
    public ResizedWindowTests() : base("Window") { }

    /// <summary>The drawn board follows the window; figures and paths must still stand on its cells.</summary>
    [Theory]
    [InlineData(1280, 720, 1024, 768)]
    [InlineData(1024, 768, 2560, 1080)]
    public void Figures_stay_on_their_cells_when_the_window_changes(int width, int height, int newWidth, int newHeight)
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
        }
    }
}
