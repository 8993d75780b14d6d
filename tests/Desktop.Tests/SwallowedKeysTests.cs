/*
 * Checks that SwallowedKeys reports a key to the game if an input method took it without using it,
 * and stays silent if the key was used or arrived by itself.
 */
using Engine;
using Karvex.Desktop.Window;

namespace Karvex.Desktop.Tests;

public class SwallowedKeysTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 1 });

    [Theory]
    [InlineData("", "", false, true)]
    [InlineData("한", "", true, true)]
    [InlineData("한", "하", false, false)]
    [InlineData("ㅎ", "", false, false)]
    [InlineData("ni hao", "ni hao", false, false)]
    [InlineData("ni hao", "", true, false)]
    public void AKeyThatAnInputMethodTookWithoutUseIsReported(string before, string after, bool isFinished, bool isReported)
    {
        var keys = new SwallowedKeys(world.Service<Input>());
        keys.Compose(before);
        keys.Offer(Key.Enter);
        keys.Compose(after);
        // No text is passed here, so what was composed before must tell "한", after which Enter is
        // reported, from "ni hao", which Enter merely confirms.
        if (isFinished) keys.FinishText();
        keys.EndFrame();
        keys.EndFrame();
        world.Step(0);
        Assert.Equal(isReported ? [Key.Enter] : [], world.Service<Input>().Strokes.ToArray().Select(stroke => stroke.Key));
    }

    [Fact]
    public void AKeyThatArrivesIsNotReportedTwice()
    {
        var keys = new SwallowedKeys(world.Service<Input>());
        keys.Offer(Key.Enter);
        // The key has reached the game in the normal way, so EndFrame must not report it again.
        keys.Arrive();
        keys.EndFrame();
        Assert.True(world.Service<Input>().IsIdle);
    }
}
