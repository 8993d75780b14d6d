/*
 * Tests the prize wheel from drawing eight prizes to handing one out. The window keeps a pool of
 * prizes and the list drawn from it for the wheel. Starting a spin picks the prize and takes it
 * out of the pool, and the animation only brings it under the pointer. Once the result is shown,
 * the prize is reported and the wheel is filled anew if the player can spin again. The made-up run
 * supplies the spins left and the gold, which decide whether that is so.
 */
using Engine.Tests;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class RouletteTests : BattleWindowTests
{
    /// <summary>
    /// Two spins and 100 gold allow a spin at any time, as one needs 5 gold. The run doesn't count
    /// down by itself, so the values stay until a test changes them.
    /// </summary>
    public RouletteTests() => (Run["GetPlayRouletteCount"], Run["GetBattleGold"]) = (2, 100);

    /// <summary>
    /// Reads the recorded object itself rather than its text, so tests can check its identity. It
    /// throws if no prize has been reported.
    /// </summary>
    private ClientBattleRoulette LastWon => ((CallRecorder)(object)Events).Arguments.OfType<ClientBattleRoulette>().Last();

    [Fact]
    public void The_roulette_has_eight_prizes_and_includes_the_grand_prize_until_it_is_won()
    {
        var window = Open<UIBattleRouletteWindow>();
        Assert.Equal(8, window.drawnRouletteData.Distinct().Count());
        var great = Assert.Single(window.drawnRouletteData, row => row.ItemId == 15);
        window.battleRoulettes.Remove(great);
        // Without this flag, opening the window again keeps the prizes already drawn.
        window.isRefreshData = true;
        window.OpenWindow();
        Assert.DoesNotContain(great, window.drawnRouletteData);
        Assert.Equal(8, window.drawnRouletteData.Count);
    }

    [Fact]
    public void The_prize_under_the_roulette_pointer_is_awarded_exactly_once()
    {
        var window = Open<UIBattleRouletteWindow>();
        var drawn = window.drawnRouletteData;
        window.OpenWindow();
        Assert.Same(drawn, window.drawnRouletteData);

        window.OnClick_WheelStart();
        var prize = window.selectedRouletteData!;
        Assert.Equal(RouletteDrawState.Started, window.drawState);
        // The prize leaves the pool when the spin starts, not when it is shown.
        Assert.DoesNotContain(prize, window.battleRoulettes);
        World.StepUntil(() => window.resultObj.IsActive);
        // The index refers to the list from before the spin, because the window has replaced its
        // own by now.
        var index = drawn.IndexOf(prize);
        Assert.Equal([$"OnClick_RouletteWheelStart({index})", $"OnDrawn_Roulette({prize})"], Reports);
        Assert.Same(prize, LastWon);
        // Eight wedges take 45 degrees each, and 22.5 more lead to the middle of one. Index 2
        // gives 112.5 degrees.
        Assert.Equal(index * 45 + 22.5f, window.wheel.spinAxis.LocalRotation, 0.01f);
        Assert.True(window.resultObj.IsActive);
        Assert.NotSame(drawn, window.drawnRouletteData);
    }

    [Theory]
    [InlineData(1, 5, true)]
    [InlineData(1, 4, false)]
    [InlineData(0, 100, false)]
    public void The_roulette_can_spin_again_while_spins_and_gold_are_left(int tries, int gold, bool expected)
    {
        var window = Open<UIBattleRouletteWindow>();
        window.OnClick_WheelStart();
        (Run["GetPlayRouletteCount"], Run["GetBattleGold"]) = (tries, gold);
        // Spins and gold were changed during the spin, so the window has to ask for them again
        // when it ends. Twelve seconds cover the whole animation.
        Wait(12);
        // Without another spin, the last prize stays under the pointer.
        Assert.Equal((expected, expected), (window.rouletteBtn.IsInteractable, window.wheel.spinAxis.LocalRotation == 0));
        if (!expected) return;
        window.OnClick_WheelStart();
        var next = window.selectedRouletteData;
        Assert.False(window.resultObj.IsActive);
        Wait(12);
        Assert.Same(next, LastWon);
    }

    /// <summary>A player looks at the wheel before paying for another spin, so it must show the next prizes already.</summary>
    [Fact]
    public void The_roulette_shows_its_new_prizes_before_the_next_spin()
    {
        var window = Open<UIBattleRouletteWindow>();
        window.OnClick_WheelStart();
        Wait(12);
        var offered = Prizes();
        window.OpenWindow();
        // Opening the window redraws the wedges from the list already drawn. Equal texts show that
        // the wheel displayed that list before.
        Assert.Equal(Prizes(), offered);

        string[] Prizes() =>
            [.. window.wheel.Object.GetComponentsInChildren<UIBattleRouletteWedge>().Select(wedge => $"{wedge.icon.Sprite?.Name} {wedge.count.Text}")];
    }

    [Fact]
    public void Skipping_the_roulette_animation_does_not_change_the_prize()
    {
        var window = Open<UIBattleRouletteWindow>();
        window.OnClick_WheelStart();
        var prize = window.selectedRouletteData;
        window.OnClick_SkipWheel();
        // Long enough for the result to appear, but too short for the button of the next spin to
        // return.
        Wait(1.3f);
        Assert.Same(prize, LastWon);

        // A late click on the skip button must not buy the next spin.
        Assert.Equal((true, false, false), (window.resultObj.IsActive, window.skipBtn.Object.IsActive, window.rouletteBtn.Object.IsActive));
        Wait(1.5f);
        Assert.Equal((true, true), (window.resultObj.IsActive, window.rouletteBtn.Object.IsActive));
    }

    [Fact]
    public void Each_roulette_prize_grows_to_its_full_size_when_it_appears()
    {
        var window = Open<UIBattleRouletteWindow>();
        for (var spin = 0; spin < 3; spin++)
        {
            window.OnClick_WheelStart();
            window.OnClick_SkipWheel();
            World.StepUntil(() => window.resultObj.IsActive);
            // The world stops at the first step that shows the result, so the growth has only
            // begun. Repeating the spin proves that the scale starts small again each time.
            Assert.True(window.resultObj.LocalScale.X < 1);
            Wait(1.5f);
            Assert.Equal(1, window.resultObj.LocalScale.X);
        }
    }

    [Fact]
    public void A_prize_won_after_resuming_a_battle_is_removed_from_the_prize_pool()
    {
        // Each call creates a new object, as loading a saved battle would. The drawn prize and its
        // twin in the pool are thus separate objects, and the removal has to go by their content.
        ClientBattleRoulette OneOf(int count) => new() { ItemType = "BattleGold", Count = count };
        var window = Open<UIBattleRouletteWindow>(it =>
            (it.battleRoulettes, it.drawnRouletteData, it.isRefreshData) = ([OneOf(1), OneOf(2)], [OneOf(2)], false));
        window.OnClick_WheelStart();
        Assert.Equal([1], window.battleRoulettes.Select(row => row.Count));
        // One prize was drawn, so one wedge is left besides the one that shows the result.
        Assert.Single(CellsOf<UIBattleRouletteWedge>(window), wedge => wedge != window.resultWedge);
    }

    [Theory]
    [InlineData(0, 100, false)]
    [InlineData(1, 4, false)]
    [InlineData(1, 5, true)]
    public void Leaving_the_roulette_requires_confirmation_only_while_the_player_can_still_spin(int tries, int gold, bool expected)
    {
        (Run["GetPlayRouletteCount"], Run["GetBattleGold"]) = (tries, gold);
        var window = Open<UIBattleRouletteWindow>();
        Assert.Equal(expected, window.rouletteBtn.IsInteractable);
        // The back key reports nothing while a spin is possible, whereas the exit button reports
        // that the player wants to leave.
        Assert.Equal(expected ? "" : "BackWindow", Answer(window.OnBackKey));
        Assert.Equal(expected ? "OnClick_LeaveRoulette" : "BackWindow", Answer(window.exitBtn.Submit));

        // In this mode, the wheel can be opened again, so leaving it needs no confirmation.
        Run["GetCurrentSceneType"] = SceneType.BattleGround;
        Assert.Equal("BackWindow", Answer(window.OnBackKey));
        Assert.Equal("BackWindow", Answer(window.exitBtn.Submit));

        string Answer(Action way)
        {
            // Earlier calls are removed, so each answer belongs to one way out. Only the name
            // before the bracket is returned, or an empty text if nothing was reported.
            Calls.Clear();
            way();
            return Reports.FirstOrDefault("").Split('(')[0];
        }
    }
}
