/*
 * Tests PathFollower on a PathGrid, with one walker whose callbacks write to reports. Search only
 * asks for a path; the search, the walking and the callbacks happen in later world steps. Most
 * tests therefore set a destination, search, step the world several times and compare the reports
 * or the walker's position.
 */
using System.Numerics;

namespace Engine.Tests;

public class PathTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly PathGrid grid;
    private readonly PathFollower follower;
    private readonly List<string> reports = [];

    public PathTests()
    {
        // Centred on (7, 3.5), the 14 by 7 grid starts at the origin, so cell (x, z) has its
        // middle at (x + 0.5, z + 0.5).
        grid = new SceneObject("grid").AddComponent<PathGrid>(g => (g.Width, g.Depth, g.Center) = (14, 7, new(7, 3.5f)));
        // Stands in the middle of cell (0, 0). At speed 4 and 0.1 s a frame it walks 0.4 units per
        // frame.
        follower = new SceneObject("walker") { Position = new(0.5f, 0.5f, 0) }.AddComponent<PathFollower>(f => f.Speed = 4);
        follower.SegmentBegan = (end, at, next) => reports.Add($"{(end ? "end " : "")}{at}>{next}");
        follower.Reached = () => reports.Add("reached");
        follower.Failed = () => reports.Add("failed");
    }

    [Fact]
    public void A_path_follower_walks_around_obstacles_and_reports_each_segment_once()
    {
        grid.NodeAt(1, 0)!.IsWalkable = false;
        // The walker's own cell is blocked too, which must not stop it from leaving. With (1, 0)
        // blocked, the way leads through row 1: four segments of 1 unit, about 10 frames.
        grid.NodeAt(0, 0)!.IsWalkable = false;
        follower.Destination = new(2.4f, 0.6f, 0);
        follower.Search();
        Assert.Empty(reports);
        for (var i = 0; i < 20; i++) world.Step(0);
        Assert.Equal(["(0, 0)>(0, 1)", "(0, 1)>(1, 1)", "(1, 1)>(2, 1)", "(2, 1)>(2, 0)", "reached"], reports);
        // The walk ends in the middle of the cell, (2.5, 0.5), not at the exact destination (2.4,
        // 0.6).
        Assert.Equal(grid.NodeAt(2, 0)!.Position, follower.Object.Position);
    }

    [Fact]
    public void An_unreachable_destination_is_reported_unless_the_path_search_was_cancelled()
    {
        grid.NodeAt(5, 5)!.IsWalkable = false;
        follower.Destination = new(5.5f, 5.5f, 0);
        follower.Search();
        follower.CancelSearch();
        world.Step(0);
        Assert.Empty(reports);
        // A disabled follower keeps its search waiting, so the failure is reported only after it
        // is enabled again, and just once.
        follower.Enabled = false;
        follower.Search();
        world.Step(0);
        Assert.Empty(reports);
        follower.Enabled = true;
        world.Step(0);
        world.Step(0);
        Assert.Equal(["failed"], reports);
    }

    [Fact]
    public void A_callback_may_clear_the_path_while_the_follower_is_walking()
    {
        follower.SegmentBegan = (_, at, _) =>
        {
            Assert.True(follower.HasPath);
            if (at.X == 1) follower.ClearPath();
        };
        follower.Destination = new(5.5f, 0.5f, 0);
        follower.Search();
        for (var i = 0; i < 20; i++) world.Step(0);
        // Steps of 0.4 lead from 0.5 over 0.9 and 1.3 to 1.7, past the cell's middle at 1.5. The
        // walker stops exactly there because the callback clears the path, and the rest of that
        // step is dropped.
        Assert.Equal(1.5f, follower.Object.Position.X);
        Assert.Empty(reports);
    }

    [Fact]
    public void A_path_follower_keeps_its_path_when_a_callback_disables_it()
    {
        // Moving is called before the position changes, so disabling the follower here leaves it
        // at 0.5.
        follower.Moving = _ => follower.Enabled = false;
        follower.Destination = new(5.5f, 0.5f, 0);
        follower.Search();
        for (var i = 0; i < 3; i++) world.Step(0);
        Assert.Equal(0.5f, follower.Object.Position.X);
        Assert.True(follower.HasPath);
    }

    [Fact]
    public void Scanning_the_path_grid_blocks_only_cells_with_obstacles()
    {
        var marked = grid.NodeAt(3, 3)!;
        marked.IsWalkable = false;
        new SceneObject("rock") { Layer = Layers.Obstacle, Position = new(8.5f, 2.5f, 0) }.AddComponent<BoxCollider>();
        grid.Scan();
        // A scan updates the existing nodes instead of replacing them, so references stay valid.
        // It also clears the cell that was blocked by hand.
        Assert.Same(marked, grid.NodeAt(3, 3));
        Assert.Equal((8, 2), Assert.Single(grid.Nodes, n => !n.IsWalkable) is var rock ? (rock.X, rock.Z) : default);
        Assert.Equal(new Vector2(3, 3), Vector2.Round(grid.ToGrid(new(3, 3, 0))));
        // A point beyond the edge gives the nearest cell, here the last column, 14 - 1 = 13.
        Assert.Equal(13, grid.Nearest(new(99, 3, 0))!.X);
    }
}
