/*
 * Enters a stage as a new player and checks which window opens first, and that the first tutorial
 * leaves its target cells visible.
 */
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks how a new player's first battle starts: with either a banner or a tutorial.</summary>
public sealed class FirstBannerTests() : BattleTests(nameof(UITutorialWindow), nameof(UIBattleWaitingWindow), nameof(UIBattleStateWindow))
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_banner_at_the_start_of_a_battle_appears_only_if_no_tutorial_is_due(bool isKnown)
    {
        // The filter ignores the tutorial itself: true marks the whole list as known, false leaves
        // it empty.
        var tutorials = ClientDataStore.Instance.GetTutorials().FindAll(_ => isKnown);
        SkipTutorials(tutorials.Select(static step => step.Id));
        EnterStage(500);
        Assert.Equal((!isKnown, isKnown), (Find<UITutorialWindow>()!.IsOpened, Find<UIBattleStateWindow>()!.IsOpened));
    }

    [Fact]
    public void The_text_of_the_first_lesson_does_not_cover_the_cells_on_which_the_player_must_put_a_hero()
    {
        EnterStage(500);
        var window = Find<UITutorialWindow>()!;
        while (!window.battleDragCharacterEvent.IsActive) window.PlayNext();
        var (text, lit) = (window.dialog.Rect!, window.rectangleHole);
        // Compares the right edge of the lit area with the left edge of the text, each being the
        // centre plus or minus half the width.
        Assert.True(lit.AnchoredPosition.X + lit.Size.X / 2 < text.AnchoredPosition.X - text.Size.X / 2);
    }
}
