/*
 * Checks which key presses reach the game while an input method (IME) composes text. Each test
 * plays the part of the window: it passes composed text, offered keys and typed text to
 * OfferedKeys in the order of the events, then ends the frame. The results are read from the Input
 * service of a world without a window, after a step where strokes are expected.
 */
using Engine;
using Karvex.Desktop.Window;

namespace Karvex.Desktop.Tests;

public class OfferedKeysTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 1 });

    /// <summary>
    /// Enter counts as handled if it changes, deletes or confirms the composition. The finished "한"
    /// differs from the finished "ni hao": a Korean syllable is completed by a key that still has
    /// its own effect.
    /// </summary>
    [Theory]
    [InlineData("", "", false, true)]
    [InlineData("한", "", true, true)]
    [InlineData("한", "하", false, false)]
    [InlineData("ㅎ", "", false, false)]
    [InlineData("ni hao", "ni hao", false, false)]
    [InlineData("ni hao", "", true, false)]
    public void The_game_receives_only_key_presses_that_the_IME_does_not_handle(string before, string after, bool isFinished, bool isReported)
    {
        var keys = new OfferedKeys(world.Service<Input>());
        keys.Compose(before);
        keys.Offer(Key.Enter);
        keys.Compose(after);
        if (isFinished) keys.Type(before);
        keys.EndFrame();
        keys.EndFrame();
        world.Step(0);
        Assert.Equal(isReported, world.Service<Input>().WentDown(Key.Enter));
    }

    [Fact]
    public void The_key_that_completes_a_Korean_syllable_is_reported_after_that_syllable()
    {
        var input = world.Service<Input>();
        var keys = new OfferedKeys(input);
        keys.Compose("녕");
        Assert.False(keys.Holds(Key.Shift));
        Assert.True(keys.Holds(Key.Space));
        // The space arrives before the syllable it completes, yet the game must see the syllable
        // first.
        keys.Type(" ");
        keys.Type("녕");
        keys.Compose("");
        keys.EndFrame();
        List<(string?, Key)> seen = [];
        // Strokes can be spread over several steps, so they are gathered until none are waiting.
        while (!input.IsIdle)
        {
            world.Step(0);
            foreach (var stroke in input.Strokes) seen.Add((stroke.Text, stroke.Key));
        }

        Assert.Equal([("녕", Key.None), (null, Key.Space), (" ", Key.None)], seen);
    }

    /// <summary>
    /// A Latin letter decides by itself, so 'a' gives A wherever the key is. Other characters fall
    /// back on the place: 0x0E41 at 0x06 gives C, just as 'c' does there.
    /// </summary>
    [Theory]
    [InlineData('c', 0x06, Key.C)]
    [InlineData(0x0E41, 0x06, Key.C)] // Thai
    [InlineData(0x043C, 0x19, Key.V)] // Russian
    [InlineData('a', 0x14, Key.A)] // French, where A and Q are swapped
    [InlineData(0xE9, 0x1F, Key.D2)]
    [InlineData(0xFC, 0x2F, Key.None)]
    public void Keys_without_a_Latin_letter_are_identified_by_their_position_on_the_keyboard(int code, int place, Key key) =>
        Assert.Equal(key, Keys.Find(code, place));

    [Fact]
    public void A_keyboard_shortcut_types_no_text_and_keeps_the_text_being_composed()
    {
        var input = world.Service<Input>();
        var keys = new OfferedKeys(input);
        keys.Offer(Key.None);
        keys.Type("แ", isCommand: true);
        Assert.True(input.IsIdle);

        // This time the text equals the composition that was just cleared, so it must arrive
        // although it is marked as a command.
        keys.Compose("한");
        keys.Offer(Key.None);
        keys.Compose("");
        keys.Type("한", isCommand: true);
        world.Step(0);
        Assert.Equal("한", input.Strokes[0].Text);
    }

    [Fact]
    public void A_key_that_the_input_method_passes_on_is_reported_only_once()
    {
        var keys = new OfferedKeys(world.Service<Input>());
        keys.Offer(Key.Enter);
        // After this answer the window reports the key itself, so EndFrame must not add it again.
        Assert.False(keys.Holds(Key.Enter));
        keys.EndFrame();
        Assert.True(world.Service<Input>().IsIdle);
    }
}
