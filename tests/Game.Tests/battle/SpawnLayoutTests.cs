/*
 * Loads the spawn layout of several battle scenes onto a grid of 14 by 7 cells and checks that a
 * path leads from each possible start cell to each enemy place. The layout is instantiated and the
 * world stepped before the grid is scanned, so that the scan can see the obstacles.
 */
using Engine;
using Karvex.Battle;
using Karvex.Global;

namespace Karvex.Tests.Battle;

public class SpawnLayoutTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });

    /// <summary>Checks the paths around obstacles and across areas with status effects.</summary>
    [Theory]
    [InlineData("BattleStage_01")]
    [InlineData("BattleStage_04")]
    [InlineData("BattleStage_07")]
    [InlineData("BattleStage_09")]
    public void Heroes_can_reach_every_enemy_from_every_cell_where_they_can_start(string scene)
    {
        world.Service<Templates>().Kinds.Add(typeof(BattleSpawn).Assembly);
        var grid = new SceneObject("grid").AddComponent<PathGrid>(it => (it.Width, it.Depth) = (14, 7));
        var layout = ResourceLoader.Instantiate($"Assets/Prefabs/Battle/{scene}_Spawn.prefab")!;
        world.Step(0);
        grid.Scan();

        var enemies = layout.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true);
        // Guards against a layout that loads empty, which would leave the loops below with nothing
        // to check.
        Assert.True(enemies.Count > 100);
        Assert.DoesNotContain(enemies, enemy => enemy.Object.IsShown);
        var path = new List<GridNode>();
        // Heroes start in columns 0 to 3. Enemies that share a nearest cell are tested once.
        foreach (var start in grid.Nodes.Where(node => node.X < 4))
            foreach (var place in enemies.Select(enemy => grid.Nearest(enemy.Object.Position)!).Distinct())
                Assert.True(grid.TryFindPath(start, place, path), $"{start} to {place}");
    }
}
