/*
 * Checks the sizes and positions that anchors, grids, rows, the canvas scaler and scrolling lists
 * calculate. Most expected values follow from simple sums of sizes and gaps. Positions refer to
 * the centre of a widget, so half its size is part of them. Grids and rows are laid out by an
 * explicit Rebuild, while changes of the screen size take effect in the next Step. The recycling
 * list gets its rows from the nested class Rows, which counts the views that had to be created.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Canvas;

public class LayoutTests : CanvasFixture
{
    [Fact]
    public void Anchored_widgets_follow_the_size_of_their_parent_and_keep_their_offsets()
    {
        var panel = Add<Image>("panel", 500, 500, 400, 300).Rect;
        var child = new SceneObject("child", panel.Object).AddComponent<Image>().Rect;
        child.SetAnchors(Vector2.Zero, Vector2.One);
        child.Size = new(380, 280);
        panel.Size = new(600, 200);
        // With anchors in opposite corners, the child keeps its difference to the parent, 20 units
        // each way: 600 - 20 and 200 - 20.
        Assert.Equal(new Vector2(580, 180), child.Size);
        child.SetAnchors(Vector2.One, Vector2.One);
        child.AnchoredPosition = new(-50, -20);
        panel.Height = 400;
        // Measured from the centre of the 600 x 400 panel, the upper right corner is at (300,
        // 200), and the offset leads to (250, 180).
        Assert.Equal((new Vector2(-50, -20), new Vector3(250, 180, 0)), (child.AnchoredPosition, child.Object.LocalPosition));

        var place = child.Object.Position;
        child.Object.SetParent(Canvas);
        // A new parent changes neither the place on the screen nor the size.
        Assert.Equal(place.X, child.Object.Position.X, 4);
        Assert.Equal(new Vector2(580, 180), child.Size);
    }

    [Fact]
    public void A_grid_leaves_no_room_for_hidden_cells()
    {
        var grid = Add<Grid>("grid", 500, 500, 320, 100,
            setUp: it => (it.Columns, it.Cell, it.Gap, it.FitsHeight) = (3, new(100, 50), new(10, 5), true));
        var cells = Enumerable.Range(0, 5).Select(i => new SceneObject($"{i}", grid.Object).AddComponent<Image>().Rect).ToArray();
        cells[1].Object.IsActive = false;
        grid.Object.Rebuild();
        // Four visible cells in three columns need two rows: 50 + 5 + 50 = 105. The cell after the
        // hidden one moves up to the second column, at 100 + 10 + 50 = 160.
        Assert.Equal(105, grid.Rect.Height);
        Assert.Equal(new Vector2(160, -25), cells[2].AnchoredPosition);
        Assert.Equal(new Vector2(50, -80), cells[4].AnchoredPosition);

        // The negative gap puts all rows on top of each other.
        (grid.Gap, grid.FitsHeight) = (new(10, -50), false);
        grid.Object.Rebuild();
        Assert.Equal(new Vector2(50, -25), cells[4].AnchoredPosition);
    }

    /// <summary>Spare width is distributed evenly. Without spare width, the children lie side by side as usual.</summary>
    [Theory]
    [InlineData(500, 75, 325)]
    [InlineData(200, 0, 100)]
    public void A_row_layout_spreads_its_children_evenly_over_its_width(int width, float first, float second)
    {
        var row = Add<Row>("row", 500, 500, width, 100, setUp: it => it.Spreads = true);
        var cells = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", row.Object).AddComponent<Image>().Rect).ToArray();
        foreach (var cell in cells) cell.Size = new(100, 100);
        cells[1].Object.IsActive = false;
        row.Object.Rebuild();
        // Two visible cells leave 300 of 500 units, so each gets 75 on both sides. Their left
        // edges are at 75 and 75 + 100 + 150 = 325, and adding 50 gives the centres.
        Assert.Equal((first + 50, second + 50), (cells[0].AnchoredPosition.X, cells[2].AnchoredPosition.X));
    }

    [Theory]
    [InlineData(1920, 1080, 1, 1920, 1080)]
    [InlineData(2400, 1080, 1, 2400, 1080)]
    [InlineData(1024, 768, 0, 1920, 1440)]
    public void The_canvas_size_follows_the_screen(int width, int height, float match, float canvasWidth, float canvasHeight)
    {
        Canvas.GetComponent<CanvasScaler>()!.Match = match;
        World.Service<Screen>().Resize(width, height);
        Step();
        Assert.Equal(canvasWidth, Canvas.Rect!.Width, 2);
        Assert.Equal(canvasHeight, Canvas.Rect.Height, 2);
        // The canvas is 10 world units high whatever its size. A match of 1 keeps 1080 units of
        // height, and 0 keeps 1920 of width, so 1024 x 768 gives 768 * 1920 / 1024 = 1440.
        Assert.Equal(10 / canvasHeight, Canvas.LocalScale.X, 6);
    }

    [Theory]
    [InlineData(1920, 1080, 1.08f)]
    [InlineData(3000, 1080, 1.5f)]
    public void A_background_picture_covers_screens_of_any_aspect_ratio(int width, int height, float scale)
    {
        var landscape = Add<CoverParent>("landscape", 0, 0, 2000, 1000);
        World.Service<Screen>().Resize(width, height);
        Step();
        // The larger of the two ratios wins, so that no edge stays uncovered: 1080 / 1000 is more
        // than 1920 / 2000, but 3000 / 2000 is more than 1080 / 1000.
        Assert.Equal(scale, landscape.Object.LocalScale.X, 4);
    }

    [Fact]
    public void A_recycling_list_creates_row_views_only_for_visible_rows()
    {
        var list = Add<Clip>("list", 500, 500, 300, 500).Object;
        list.AddComponent<Scroll>();
        var rows = new Rows(World, 10000);
        var view = list.AddComponent<RecyclingList>();
        view.Source = rows;
        Assert.Equal(["Cell 0", "Cell 1", "Cell 2", "Cell 3", "Cell 4"], view.ShownViews.Select(row => row.Name));
        for (var i = 0; i < 300; i++)
        {
            // Steps of 73 do not match the row height of 100, so partly visible rows occur at both
            // ends.
            view.Scroll.Offset += new Vector2(0, 73);
            Step();
        }

        // Five rows fill the list and a partly scrolled one needs a sixth, so 300 frames of
        // scrolling must reuse views instead of creating more.
        Assert.InRange(rows.Made, 5, 7);
        view.JumpTo(5000);
        Assert.Equal("Cell 5000", view.ShownViews[0].Name);
        Assert.Equal(500000, view.Scroll.Offset.Y);
        view.ScrollPosition = 1;
        Step();
        Assert.Equal("Cell 9999", view.ShownViews[^1].Name);
        // The two scales run in opposite directions: at the end, ScrollPosition is 1 and
        // VerticalPosition is 0.
        Assert.Equal(0, view.Scroll.VerticalPosition, 4);

        rows.RowCount = 0;
        view.Reload();
        // Jumping and snapping in an empty list must not fail, although row 3 no longer exists.
        view.JumpTo(3);
        view.Snap();
        Assert.Empty(view.ShownViews);
    }

    [Fact]
    public void A_list_keeps_scrolling_after_a_flick_and_springs_back_at_its_end()
    {
        var scroll = Add<TouchArea>("list", 500, 500, 300, 500).Object.AddComponent<Scroll>();
        scroll.Content = Add<Image>("content", 0, 0, 300, 900, scroll.Object).Rect;
        Input.Drag(new(500, 400), new(500, 600), 5);
        while (!Input.IsIdle) Step();
        var released = scroll.Offset.Y;
        Step(5);
        Assert.True(scroll.Offset.Y > released);
        Step(200);
        // The content is 900 high and the list 500, so the last valid offset is 400.
        Assert.Equal(400, scroll.Offset.Y);
        scroll.VerticalPosition = float.NaN;
        Assert.Equal(new Vector2(0, 0), scroll.Position);
    }

    /// <summary>
    /// An offset of 200 shows 200 to 700. A part centred at 220 begins at 170, so the list moves
    /// there; one at 690 ends at 740 and needs 740 - 500 = 240.
    /// </summary>
    [Theory]
    [InlineData(200, 500, 200)] // The centre of the part is 500 below the top of the content, and visible already.
    [InlineData(200, 250, 200)]
    [InlineData(200, 220, 170)]
    [InlineData(200, 690, 240)]
    [InlineData(0, 890, 400)] // Scrolls no further than the end.
    public void Scrolling_a_list_item_into_view_moves_the_list_no_further_than_necessary(float from, float part, float expected)
    {
        var scroll = Add<TouchArea>("list", 500, 500, 300, 500).Object.AddComponent<Scroll>();
        scroll.Content = Add<Image>("content", 0, 0, 300, 900, scroll.Object).Rect;
        scroll.Offset = new(0, from);
        scroll.Reveal(Add<Image>("part", 150, 900 - part, 100, 100, scroll.Content.Object).Rect);
        Assert.Equal(expected, scroll.Offset.Y, 2);
    }

    private sealed class Rows : IListSource
    {
        private readonly Template template;

        public Rows(World world, int count)
        {
            RowCount = count;
            var templates = world.Service<Engine.Templates>();
            // Has to be set before Load, which gets its only prefab from this function instead of
            // from a file.
            templates.FindFile = key => key == "Row.prefab" ? (key, () => "<Node/>") : null;
            template = templates.Load("Row.prefab")!;
        }

        public int Made { get; private set; }

        public int RowCount { get; set; }

        public float RowSize(int row) => 100;

        public SceneObject RowView(RecyclingList list, int row)
        {
            var view = list.TakeView(template);
            // A new view still has the name of its prefab, whereas a reused one was renamed to its
            // row. Without the renaming below, reused views would be counted again.
            if (view.Name == "Row") Made++;
            view.Name = $"Cell {row}";
            return view;
        }
    }
}
