/*
 * Drives the input service through a real World. A test makes raw touch, mouse and key calls, then
 * calls Frame, which steps the world once and returns the current touches as text. Raw calls take
 * effect only in a step, and one step may use up just part of them, so several calls made together
 * can be spread over successive frames. With FixedStep set, a frame lasts 0.1 s although Frame
 * passes 0.
 */
using System.Numerics;

namespace Engine.Tests;

public class InputTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly Input input;

    public InputTests() => input = world.Service<Input>();

    [Fact]
    public void A_click_shorter_than_a_frame_begins_in_one_frame_and_ends_in_the_next()
    {
        input.TouchDown(new(5, 6));
        input.TouchMove(new(5, 6));
        input.TouchUp(new(5, 6));
        Assert.Equal("Began (5, 6)", Frame());
        Assert.Equal("Ended (5, 6)", Frame());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void All_touch_moves_within_a_frame_are_reported_as_one_move()
    {
        input.TouchDown(new(0, 0));
        input.TouchMove(new(1, 0));
        input.TouchMove(new(3, 0));
        // Movement is measured from the previous frame's position: 0 to 1 to 3 gives (3, 0), not
        // the last move's 2. The release waits for the frame after the move.
        input.TouchUp(new(3, 0));
        Assert.Equal("Began (0, 0)", Frame());
        Assert.Equal("Moved (3, 0)", Frame());
        Assert.Equal(new Vector2(3, 0), input.Touches[0].Movement);
        Assert.Equal("Ended (3, 0)", Frame());
    }

    [Fact]
    public void A_finger_that_does_not_move_is_reported_as_stationary()
    {
        input.TouchDown(new(1, 1));
        Frame();
        input.TouchMove(new(1, 1));
        Assert.Equal("Stationary (1, 1)", Frame());
    }

    [Fact]
    public void Holding_Control_makes_the_mouse_simulate_four_fingers()
    {
        input.KeyDown(Key.Control);
        // With frames: 1 the whole distance, 9 - 1 = 8, falls into a single Moved frame. All four
        // touches must move by the same vector.
        input.Drag(new(1, 1), new(9, 1), frames: 1);
        Frame();
        Frame();
        Assert.Equal(4, input.Touches.Length);
        Frame();
        foreach (var touch in input.Touches) Assert.Equal((TouchPhase.Moved, new Vector2(8, 0)), (touch.Phase, touch.Movement));
        Frame();
        Frame();
        Assert.Equal(0, input.Touches.Length);
    }

    [Fact]
    public void Losing_focus_cancels_touches_and_releases_keys()
    {
        input.TouchDown(new(1, 1));
        input.KeyDown(Key.Escape);
        Frame();
        Assert.True(input.WentDown(Key.Escape));
        input.LoseFocus();
        // The touch is already cancelled, so this late release must not add an Ended phase or a
        // further touch.
        input.TouchUp(new(1, 1));
        Assert.Equal("Cancelled (1, 1)", Frame());
        Assert.False(input.IsHeld(Key.Escape));
        Assert.Equal("", Frame());
    }

    [Fact]
    public void Key_presses_and_typed_text_keep_their_order_even_if_a_key_is_held()
    {
        input.Type("ab");
        input.KeyDown(Key.Backspace);
        // A second press without a release stands for a held key and gives a second stroke.
        input.KeyDown(Key.Backspace);
        input.KeyUp(Key.Backspace);
        input.Type("c");
        Frame();
        Assert.True(input.WentDown(Key.Backspace));
        // A null Text marks a key stroke. "c" was typed after the release, which cannot share a
        // frame with its press, so both wait for the next frame.
        Assert.Equal(["ab", null, null], input.Strokes.ToArray().Select(stroke => stroke.Text));
        Frame();
        Assert.False(input.WentDown(Key.Backspace) || input.IsHeld(Key.Backspace));
        Assert.Equal("c", input.Strokes[0].Text);
    }

    private string Frame()
    {
        world.Step(0);
        return string.Join(", ", input.Touches.ToArray().Select(t => $"{t.Phase} ({t.Position.X}, {t.Position.Y})"));
    }
}
