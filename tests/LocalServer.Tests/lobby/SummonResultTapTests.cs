using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks repeated clicks on the result of a summon, because the button that closes the result lies above the button that summons again.
/// </summary>
public sealed class SummonResultTapTests : LobbyVisit
{
    private int summons;

    /// <summary>
    /// Taps five times a second at the same or slightly different places until the player has seen that the result is closed. The places are those
    /// of a screen with 1920x1080 pixels.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(30)]
    public void Clicking_the_close_button_of_a_summon_result_repeatedly_does_not_summon_again(int slip)
    {
        var (result, closing) = Summon();
        for (int tap = 0, tooMany = 0; tap < 60 && tooMany < 5; tap++)
        {
            Tap(closing + new Vector2(15 + tap % 2 * slip, 0), seconds: 0.2);
            if (!result.IsOpened) tooMany++;
        }

        Assert.Equal((1, false), (summons, result.IsOpened));
    }

    [Fact]
    public void Players_can_summon_again_right_after_closing_a_summon_result()
    {
        var (result, closing) = Summon();
        for (var end = World.Clock.UnscaledTime + 6; World.Clock.UnscaledTime < end;) World.Step(0);
        Tap(closing, seconds: 0.35);
        Assert.False(result.IsOpened);
        Tap(Draws().MinBy(place => Vector2.Distance(place, closing)), seconds: 0.2);
        Assert.Equal(2, summons);
    }

    [Fact]
    public void The_first_click_on_a_summon_result_turns_over_all_cards()
    {
        var (result, closing) = Summon();
        Tap(closing, seconds: 0.6);
        Assert.All(result.Object.GetComponentsInChildren<UIDrawResultSlot>(), static card => Assert.True(card.IsFaceUp));
    }

    private (UICharacterDrawResultWindow Result, Vector2 Closing) Summon()
    {
        Log.Written += (_, text) => summons += text.StartsWith("Request..") && text.EndsWith("/lobby/draw/character") ? 1 : 0;
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_SummonWindowBtn());
        Do(_ => World.Service<Input>().Tap(Draws()[^1]));
        var result = Find<UICharacterDrawResultWindow>()!;
        World.StepUntil(() => result.IsOpened);
        return (result, Hand.MiddleOf(result.Object.GetComponentsInChildren<Button>().First(one => one.IsUsable && one.Object.GetComponentsInChildren<Label>().Count > 0)));
    }

    private List<Vector2> Draws() => Find<UISummonWindow>()!.Object.GetComponentsInChildren<UICommonDrawBtn>()
        .FindAll(static one => one.btn.Object.IsShown).ConvertAll(static one => Hand.MiddleOf(one.btn));

    private void Tap(Vector2 place, double seconds)
    {
        World.Service<Input>().Tap(place);
        for (var end = World.Clock.UnscaledTime + seconds; World.Clock.UnscaledTime < end;) World.Step(0);
    }
}
