/*
 * Drags the battle view with simulated fingers and checks that it comes to rest at one of its two
 * ends, 0 or 1, whatever happens during the drag. The tests compare two tweens, that of the
 * character camera and that of the waiting window, which have to arrive together. Other tests
 * watch the glow of the toggle button and the drop areas, which depend on the same movement. The
 * waits matter, because the tweens need time to settle before their points can be compared.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks what happens if something interrupts the player while dragging the view between the whole board and the area where heroes are bought.
/// </summary>
public sealed class ViewSwipeTests : ModeTests
{
    public ViewSwipeTests() : base("Window") => SkipTutorials();

    [Theory]
    [InlineData("the round is won")]
    [InlineData("the settings open")]
    [InlineData("a second finger comes")]
    public void An_interrupted_swipe_always_ends_at_one_of_the_two_views_of_the_board(string interruption)
    {
        var (input, size) = (Client.World.Service<Input>(), Client.World.Service<Screen>().Size);
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Wait(3);
        Prepare();
        PressStart();
        Wait(1);
        Assert.True(Board.IsStartBattle());
        input.TouchDown(size * new Vector2(0.3f, 0.8f));
        // Moves from 30% of the width to more than 70% in small steps and leaves the finger down.
        for (var x = 0.35f; x < 0.8f; x += 0.05f) input.TouchMove(size * new Vector2(x, 0.8f));
        Wait(1);
        var panel = Find<UIBattleWaitingWindow>()!.windowTween;
        // Makes sure that the view really is between its ends; otherwise the interruption would
        // test nothing.
        Assert.InRange(Battle.characterCameraTween.Point, 0.1f, 0.9f);

        if (interruption == "the round is won") Board.RemoveAllPlayers(TeamType.Red);
        else if (interruption == "the settings open")
        {
            Battle.OnClick_OptionBtn();
            Wait(1);
            Find<UIBattleOptionWindow>()!.OnBackKey();
        }
        else input.TouchDown(size / 2, finger: 1);
        Wait(1);
        // Both tweens must be at the same end: (0.5, 0.5) fails, and so does (0, 1).
        Assert.Contains((Battle.characterCameraTween.Point, panel.Point), new[] { (0f, 0f), (1f, 1f) });
        if (interruption != "the round is won") return;

        // The finger is still down when the next round begins.
        Wait(9);
        // The old touch must no longer drag the view, so both points have to stay at 1.
        input.TouchMove(size * new Vector2(0.5f, 0.8f));
        Wait(1);
        Assert.Equal((1, 1), (Battle.characterCameraTween.Point, panel.Point));
    }

    [Theory]
    [InlineData(TeamType.Red)]
    [InlineData(TeamType.Blue)]
    public void The_button_that_opens_the_panel_glows_only_while_the_player_keeps_the_panel_closed(TeamType loser)
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        var glow = Find<UIBattleWaitingWindow>()!.toggleWaitingGlow;
        StayDark(3);
        Battle.OnClick_ToggleWaitingBtn();
        Wait(1);
        Assert.True(glow.IsActive);

        // The panel is also closed during fights and banners, but it opens again by itself.
        Prepare();
        PressStart();
        StayDark(1);
        Board.RemoveAllPlayers(loser);
        // Covers the banner and the return to preparation, so the glow is watched while the panel
        // is closed and while it opens again.
        StayDark(9);
        Assert.True(Board.IsReady() && Battle.characterCameraTween.IsOpen);

        void StayDark(float seconds)
        {
            // Checks after each step, because a single check after a wait would miss a short glow.
            for (var end = Client.World.Clock.Time + seconds; Client.World.Clock.Time < end;)
            {
                Client.World.Step(0);
                Assert.False(glow.IsActive);
            }
        }
    }

    /// <summary>
    /// The areas must be where they would be if the view had moved there by itself, because heroes are also picked up there.
    /// </summary>
    [Fact]
    public void The_drop_areas_for_heroes_stay_aligned_with_their_cells_after_a_swipe_leaves_the_window()
    {
        var (input, size) = (Client.World.Service<Input>(), Client.World.Service<Screen>().Size);
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Wait(3);
        // Goes from 90% of the width to 20% beyond the left edge, and so ends at view 0. The swipe
        // below leaves on the right and ends at view 1.
        Swipe(0.9f, -0.2f);
        CheckPlaces(0);
        Swipe(0.1f, 1.2f);
        CheckPlaces(1);

        void Swipe(float from, float to)
        {
            input.TouchDown(size * new Vector2(from, 0.8f));
            // Divides the way into 20 equal steps: from 0.9 to -0.2, step 10 is at 0.35.
            for (var step = 1; step <= 20; step++) input.TouchMove(size * new Vector2(from + (to - from) * step / 20, 0.8f));
            Wait(0.2f);
            input.TouchUp(size * new Vector2(to, 0.8f));
            Wait(1);
        }

        void CheckPlaces(int end)
        {
            // Copies the positions, so that the movements below can't alter the remembered ones.
            List<Vector3> Places() => [.. Find<UIBattleWaitingWindow>()!.battleGroundSlotPos];
            Assert.Equal(end, Battle.characterCameraTween.Point);
            var places = Places();
            // Two clicks on the button lead to the other view and back, which gives the places
            // that the view reaches by itself.
            for (var turn = 0; turn < 2; turn++)
            {
                Battle.OnClick_ToggleWaitingBtn();
                Wait(1);
            }

            Assert.Equal(Places(), places, static (there, here) => Vector3.Distance(there, here) < 0.02f);
        }
    }
}
