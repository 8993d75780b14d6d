using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class InputControlTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly List<string> seen = [];
    private readonly InputControl control;

    public InputControlTests()
    {
        control = new(world)
        {
            targetCamera = new SceneObject("camera").AddComponent<Camera>(),
            onMouseDragStart = at => seen.Add($"start {at.X}"),
            onSingleInputUp = at => seen.Add($"tap {at.X}"),
            OnRealMouseDrag = (at, movement) => seen.Add($"drag {at.X} {movement.X:0.##}"),
            onInputDragUp = at => seen.Add($"drop {at.X}"),
            onTouchCountFour = () => seen.Add("four"),
        };
    }

    private Input Input => world.Service<Input>();

    [Fact]
    public void A_tap_is_reported_at_the_position_where_it_began()
    {
        Press(100);
        Release(100);
        Assert.Equal(["start 100", "tap 100"], seen);
    }

    [Fact]
    public void Dragging_a_finger_moves_the_view_in_the_opposite_direction()
    {
        Press(100);
        Move(292);
        Release(292);
        Assert.Equal(["start 100", "drag 292 -0.1", "drop 292"], seen);
    }

    [Theory]
    [InlineData(5, "")]
    [InlineData(0, "drag 292 -0.1")]
    public void The_view_can_be_dragged_from_an_empty_hero_slot_but_not_from_an_occupied_one(int hero, string expected)
    {
        var slot = new SceneObject("slot").AddComponent<Slot>(one => one.characterId = hero);
        Press(100);
        seen.Clear();
        world.Service<CanvasInput>().Select(slot.Object);
        Move(292);
        Assert.Equal(expected, string.Concat(seen));
    }

    [Fact]
    public void Disabling_the_input_cancels_the_current_gesture()
    {
        Press(100);
        control.Disable();
        Release(100);
        Assert.Equal(["start 100"], seen);
    }

    /// <summary>Without this rule, the next tap would be reported at the old position.</summary>
    [Fact]
    public void A_press_does_not_count_as_a_tap_if_the_window_loses_focus_before_the_release()
    {
        Press(100);
        Report(Input.LoseFocus);
        Press(300);
        Release(300);
        Assert.Equal(["start 100", "start 300", "tap 300"], seen);
    }

    private void Press(float x) => Report(() => Input.TouchDown(new Vector2(x, 50)));

    private void Move(float x) => Report(() => Input.TouchMove(new Vector2(x, 50)));

    private void Release(float x) => Report(() => Input.TouchUp(new Vector2(x, 50)));

    private void Report(Action what)
    {
        what();
        world.Step(0);
        control.Update();
    }

    public sealed class Slot : Component, IHeroSlot
    {
        public int characterId { get; set; }
    }
}
