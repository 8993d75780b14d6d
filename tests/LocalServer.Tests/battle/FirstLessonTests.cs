/*
 * Enters the first stage with either no tutorial known or the whole list known, and checks that
 * just one of tutorial and banner is open.
 */
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>How a guest's first battle begins, with its banner.</summary>
public sealed class FirstLessonTests() : BattleTests(nameof(UITutorialWindow), nameof(UIBattleWaitingWindow), nameof(UIBattleStateWindow))
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_banner_comes_only_when_no_lesson_has_led_to_the_shop(bool isKnown)
    {
        // Yields the whole list or an empty one, because the filter returns isKnown whatever the
        // tutorial is.
        var lessons = ClientDataStore.Instance.GetTutorials().FindAll(_ => isKnown);
        KnowLessons(lessons.Select(static step => step.Id));
        EnterStage(500);
        Assert.Equal((!isKnown, isKnown), (Find<UITutorialWindow>()!.IsOpened, Find<UIBattleStateWindow>()!.IsOpened));
    }
}
