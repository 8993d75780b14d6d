using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class PresentationTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly Camera camera;
    private readonly RectNode canvas;

    public PresentationTests()
    {
        camera = new SceneObject("camera").AddComponent<Camera>();
        var root = new SceneObject("canvas");
        canvas = root.AddComponent<RectNode>();
        root.AddComponent<CanvasScaler>();
        root.AddComponent<Canvas>(c => c.Camera = camera);
    }

    [Theory]
    [InlineData(0, 0, TooltipAnchorType.TopCenter)]
    [InlineData(0, 500, TooltipAnchorType.BottomCenter)]
    [InlineData(900, 530, TooltipAnchorType.BottomLeft)]
    public void A_tooltip_is_placed_on_the_first_side_with_enough_room(float x, float y, TooltipAnchorType side)
    {
        var slot = MakeRect(canvas, new(100), new(x, y));
        var tooltip = MakeRect(slot, new(300, 60), default);
        CodeHelper.SetTooltipAnchorType(tooltip, camera, TooltipAnchorType.TopRight, 100, isAutoChangeAnchorType: true);
        var place = tooltip.AnchoredPosition;
        CodeHelper.SetTooltipAnchorType(tooltip, side, 100);
        Assert.Equal(tooltip.AnchoredPosition, place);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(960, 540)]
    public void A_tooltip_without_enough_room_is_pushed_back_onto_the_screen(int width, int height)
    {
        world.Service<Screen>().Resize(width, height);
        var tooltip = MakeRect(MakeRect(canvas, new(100), new(900, 0)), new(600, 60), default);
        CodeHelper.SetTooltipAnchorType(tooltip, camera, TooltipAnchorType.CenterRight, 100, isAutoChangeAnchorType: false);
        Assert.True(tooltip.GetOverRect(camera).Length() < 0.1f);
    }

    [Theory]
    [InlineData(2400, 1000, 0.4f)]
    [InlineData(2160, 1080, 1)]
    public void On_very_wide_screens_the_battle_canvas_scale_depends_on_both_width_and_height(int width, int height, float match)
    {
        world.Service<Screen>().Resize(width, height);
        var scaler = canvas.GetComponent<CanvasScaler>()!;
        CodeHelper.ChangeCanvasScaleLongWidth(scaler);
        Assert.Equal(match, scaler.Match);
    }

    [Theory]
    [InlineData(10, 3, 0, 1)]
    [InlineData(10, 3, 4, 2 / 3f)]
    [InlineData(10, 3, 9, 0)]
    [InlineData(3, 3, 2, 1)]
    public void A_list_scrolls_to_the_row_that_contains_a_given_cell(int count, int perRow, int cell, float position) =>
        Assert.Equal(position, CodeHelper.GetScrollPosition(count, perRow, cell));

    [Theory]
    [InlineData(0.5f, -1.25f, 1300)]
    [InlineData(-0.5f, 0, -50)]
    public void Units_lower_on_the_screen_are_drawn_in_front_of_others(float x, float y, int order) =>
        Assert.Equal(order, CodeHelper.GetBattleSpineSortOrder(new SceneObject("unit") { Position = new(x, y, 0) }));

    private static RectNode MakeRect(RectNode parent, Vector2 size, Vector2 place)
    {
        var rect = new SceneObject("rect", parent.Object).AddComponent<RectNode>();
        rect.Size = size;
        rect.AnchoredPosition = place;
        return rect;
    }
}
