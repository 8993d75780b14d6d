/*
 * Checks that the daily reward window both appears and ends up closed while the player taps one
 * spot at a steady pace. Each round looks for the window before tapping, because that tap may
 * close it.
 */
using System.Numerics;
using Engine;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class DailyRewardTapTests : ModeTests
{
    public DailyRewardTapTests() : base("Window") => SkipTutorials();

    [Theory]
    [InlineData(0.8f)]
    [InlineData(1f)]
    public void Daily_rewards_can_be_closed_even_if_the_player_keeps_clicking_after_the_title_screen(float pause)
    {
        var place = new Vector2(960, 400);
        Client.World.Service<Input>().Tap(place);
        CommonObject.FindOrCreate().LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
        var hasSeen = false;
        for (var tap = 0; tap < 10; tap++, Wait(pause))
        {
            hasSeen |= Find<UIRewardInfoWindow>() is { IsOpened: true };
            Client.World.Service<Input>().Tap(place);
        }

        // Both halves matter: without the first, a window that had not opened yet would pass as
        // closed.
        Assert.Equal((true, false), (hasSeen, Find<UIRewardInfoWindow>()!.IsOpened));
    }
}
