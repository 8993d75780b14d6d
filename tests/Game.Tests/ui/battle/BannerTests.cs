/*
 * Checks the banners that appear during a battle and the settings window: how long they stay, what
 * they cover, what they report, and how they affect the speed of the fight. The base class
 * supplies the tools: Open creates a window and applies the given setup, Wait lets time pass, and
 * Reports lists the calls that reached the event handler. Values in Run describe the battle, and a
 * test sets them before the window reads them.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class BannerTests : BattleWindowTests
{
    /// <summary>
    /// The last value is the type that is reported. It equals the state except for
    /// StartNormalStage, which is reported as StartStageRound.
    /// </summary>
    [Theory]
    [InlineData(BattleUIState.Victory, 3, BattleUIState.Victory)]
    [InlineData(BattleUIState.StartBattleGroundRound, 3, BattleUIState.StartBattleGroundRound)]
    [InlineData(BattleUIState.StartNormalStage, 2, BattleUIState.StartStageRound)]
    [InlineData(BattleUIState.StartInfiniteTower, 2, BattleUIState.StartInfiniteTower)]
    [InlineData(BattleUIState.PvPTotalWarRoundLose, 2, BattleUIState.PvPTotalWarRoundLose)]
    public void A_battle_banner_closes_by_itself_and_passes_its_type_to_the_event_handler(BattleUIState state, int seconds, BattleUIState reported)
    {
        Open<UIBattleStateWindow>(window => window.state = state);
        // Looks 0.2 seconds before and after the expected moment. For 3 seconds, nothing may be
        // reported at 2.8, and everything must be at 3.2.
        Wait(seconds - 0.2f);
        Assert.Empty(Reports);
        Wait(0.4f);
        // The order matters: the window leaves the stack before its type is passed on. The
        // arguments of the first call are cut off because they are irrelevant here.
        Assert.Equal([nameof(IUIBattleEventHandler.CloseStackWindow), $"CloseBattleStateWindow({reported})"],
            Reports.Select(call => call.StartsWith("CloseStack") ? "CloseStackWindow" : call));
    }

    /// <summary>The board's lower edge is 378 units below the centre of the screen.</summary>
    [Theory]
    [InlineData(BattleUIState.Victory)]
    [InlineData(BattleUIState.Fail)]
    public void The_banner_at_the_end_of_a_round_does_not_cover_the_board(BattleUIState state)
    {
        var window = Open<UIBattleStateWindow>(it => it.state = state);
        Wait(1);
        // Each state shows only some of these parts, and hidden ones have no bearing on the board.
        foreach (var part in new[] { window.victory, window.titleTweenScale.Object, window.fail, window.gameLifeGrid }.Where(static it => it.IsShown))
        {
            var corners = new Vector3[4];
            part.GetComponent<RectNode>()!.GetWorldCorners(corners);
            // Takes the highest corner in the window's coordinates. If even that is at or below
            // -378, the entire part lies under the board.
            Assert.InRange(corners.Max(corner => window.Object.ToLocal(new Vector2(corner.X, corner.Y)).Y), -540, -378);
        }
    }

    /// <summary>The backdrop covers the whole screen, including the winners.</summary>
    [Fact]
    public void The_victory_banner_has_a_visible_backdrop_that_hardly_darkens_the_winners()
    {
        var window = Open<UIBattleStateWindow>(it => it.state = BattleUIState.Victory);
        Wait(1);
        Assert.True(window.blockerImage.Object.IsShown);
        Assert.InRange(window.blockerImage.Alpha, 0.15f, 0.25f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_victory_banner_hides_the_board_only_if_another_round_follows(bool isChanging)
    {
        var window = Open<UIBattleStateWindow>(it => (it.state, it.isBoardChanging) = (BattleUIState.Victory, isChanging));
        // The banner lasts 3 seconds, so this is just before it closes. By then the backdrop must
        // be fully opaque if the board is about to change, and must not be otherwise.
        Wait(2.9f);
        Assert.Equal(isChanging, window.blockerImage.Alpha == 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_banner_for_the_next_round_appears_only_when_the_board_is_visible_again(bool wasCovered)
    {
        var window = Open<UIBattleStateWindow>(it => (it.state, it.isBoardChanging) = (BattleUIState.Victory, wasCovered));
        Wait(3.1f);
        window.CloseWindow();
        (window.state, window.isBoardChanging) = (BattleUIState.StartStageRound, false);
        // The same window is used again, and isBoardChanging is already false. It must therefore
        // remember that its previous banner covered the board, and delay the new one.
        window.OpenWindow();
        Wait(0.2f);
        // After 0.2 seconds the delayed banner hasn't started to open, while the other one has.
        // After 0.8 seconds both are fully open.
        Assert.Equal(wasCovered, window.startRound.GetComponent<OpenCloseTween>()!.Point == 0);
        Wait(0.6f);
        Assert.Equal(1, window.startRound.GetComponent<OpenCloseTween>()!.Point);
    }

    [Fact]
    public void The_defeat_banner_shows_all_lives_and_crosses_out_the_lost_ones()
    {
        Run["GetBattleStageLifeCount"] = 2;
        var window = Open<UIBattleStateWindow>(it => it.state = BattleUIState.Fail);
        // Two lives remain and one was just lost, which makes three cells.
        Assert.Equal("..x", Lives(window));
        Run["GetBattleStageLifeCount"] = 3;
        window.OpenWindow();
        Assert.Equal("...x", Lives(window));
        Run["GetBattleStageLifeCount"] = 1;
        window.OpenWindow();
        // The row keeps the four cells from the previous opening instead of shrinking to one
        // remaining and one lost life, so three are crossed out.
        Assert.Equal(".xxx", Lives(window));
        Assert.Equal([false, false, true, true], CellsOf<UIBattleStateFailGameLifeSlot>(window).Select(slot => slot.lifeImage.IsGrey));
        // The life that was just lost, at index 1, is crossed out at once but turns grey only
        // during the animation.
        Wait(1);
        Assert.True(CellsOf<UIBattleStateFailGameLifeSlot>(window)[1].lifeImage.IsGrey);
    }

    [Fact]
    public void A_duel_starts_only_once_even_if_its_start_banner_is_refreshed()
    {
        var window = Open<UIPvPBattleVSWindow>(template: "UIBattlePvPVSWindow");
        Wait(2);
        // The refresh comes in the middle of the countdown. If it started a second one,
        // OnStartPvP_Battle would be reported twice.
        window.Refresh();
        Wait(2.5f);
        Assert.Empty(Reports);
        Wait(4);
        Assert.Equal(["OnStartPvP_Battle()"], Reports);
    }

    [Theory]
    [InlineData(SceneType.Stage, 0)]
    [InlineData(SceneType.GuildRaidBoss, 1.5f)]
    public void Opening_the_settings_pauses_the_fight_except_in_duels_and_guild_raids(SceneType scene, float during)
    {
        Run["GetCurrentSceneType"] = scene;
        var window = Open<UIBattleOptionWindow>(_ => World.Clock.TimeScale = 1.5f);
        // Opening the window again while the fight is paused must not store 0 as the speed to
        // return to, or closing it would leave the fight paused.
        window.OpenWindow();
        Assert.Equal(during, World.Clock.TimeScale);
        window.CloseWindow();
        Assert.Equal(1.5f, World.Clock.TimeScale);
    }

    [Theory]
    [InlineData(SceneType.Stage, "Retreat")]
    [InlineData(SceneType.GuildRaidBossFormation, "LeaveFormation")]
    public void The_exit_button_in_the_battle_settings_says_Retreat_unless_the_player_is_setting_up_a_formation(SceneType scene, string leave)
    {
        Run["GetCurrentSceneType"] = scene;
        Assert.Equal(TextManagerExtension.GetText(leave), Open<UIBattleOptionWindow>().leaveText.Text);
    }

    /// <summary>
    /// Gives one character per life cell, in display order: x for a crossed-out life and a dot for
    /// a remaining one.
    /// </summary>
    private static string Lives(UIBattleStateWindow window) =>
        string.Concat(CellsOf<UIBattleStateFailGameLifeSlot>(window).Select(slot => slot.xMark.Enabled ? 'x' : '.'));
}
