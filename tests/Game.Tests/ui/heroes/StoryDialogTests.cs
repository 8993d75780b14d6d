/*
 * Plays stories in the dialog window and checks how lines advance, when a reading is rewarded and
 * how portraits change. A line takes two clicks: the first completes the text that is being typed,
 * and the second goes on to the next line or ends the story. Animations move only when World.Step
 * is called, so a test can look at them halfway.
 */
using Engine;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class StoryDialogTests : ScreenTests
{
    private const int Quill = 16;
    private const int Story = 203; // A story with five lines.

    /// <summary>
    /// The second row is refused because the reward for this hero and grade is already in Store,
    /// and the third because hero 0 means that the story belongs to nobody.
    /// </summary>
    [Theory]
    [InlineData(Quill, false, true)]
    [InlineData(Quill, true, false)]
    [InlineData(0, false, false)]
    public void Only_the_first_reading_of_a_hero_story_is_rewarded(int hero, bool isClaimed, bool isRewarded)
    {
        if (isClaimed) Store.characterStoryRewards = [new() { characterId = hero, grade = 1 }];
        var (handler, calls) = CallRecorder.Of<IUICommonEventHandler>();
        var finished = 0;
        var dialog = Make<UIStoryDialogWindow>("Window/UIStoryDialogWindow");
        dialog.SetDataStore(handler, DataStore, null, default);
        (dialog.characterId, dialog.grade, dialog.dialogId, dialog.onFinishDialog) = (hero, 1, Story, () => finished++);
        dialog.OpenWindow();
        for (var line = 1; line <= 5; line++)
        {
            // A new line starts with one visible character, which proves that the previous click
            // moved on.
            Assert.Equal(1, dialog.dialogText.VisibleCharacters);
            var text = dialog.dialogText.Text;
            dialog.OnClick_Dialog();
            Assert.Equal((text, text.Length), (dialog.dialogText.Text, dialog.dialogText.VisibleCharacters));
            Assert.Equal(0, finished);
            Assert.DoesNotContain(calls, call => call.StartsWith("BackWindow"));
            dialog.OnClick_Dialog();
        }

        Assert.Equal(1, finished);
        Assert.Equal(isRewarded, calls.Contains($"OnReward_CharacterStory({hero}, 1)"));
        Assert.Contains(calls, call => call.StartsWith("BackWindow"));
    }

    [Fact]
    public void Story_portraits_fade_in_and_change_brightness_gradually()
    {
        const int Told = 101; // The first line of this story has no speaker.
        var dialog = Make<UIStoryDialogWindow>("Window/UIStoryDialogWindow");
        dialog.SetDataStore(null!, DataStore, null, default);
        dialog.dialogId = Told;
        dialog.OpenWindow();
        Settle();
        Assert.Equal((0, 0), (dialog.illustrateImageLeft.Alpha, dialog.illustrateImageRight.Alpha));
        // While the left portrait speaks, the colour of the right one is kept. The left portrait
        // must take on that same colour once the speaker changes.
        var silent = GoOn(it => it.illustrateImageLeft.Alpha).illustrateImageRight.Color;
        Assert.Equal(Color.White, dialog.illustrateImageLeft.Color);
        GoOn(it => it.illustrateImageLeft.Color.R);
        Assert.Equal((silent, Color.White), (dialog.illustrateImageLeft.Color, dialog.illustrateImageRight.Color));

        UIStoryDialogWindow GoOn(Func<UIStoryDialogWindow, float> light)
        {
            dialog.OnClick_Dialog();
            var before = light(dialog);
            dialog.OnClick_Dialog();
            World.Step(0.1f);
            var between = light(dialog);
            Settle();
            // After 0.1 seconds the value must be at least 0.1 away from both ends, so a sudden
            // jump fails, and so does a total change below 0.2.
            Assert.InRange(between, Math.Min(before, light(dialog)) + 0.1f, Math.Max(before, light(dialog)) - 0.1f);
            return dialog;
        }

        void Settle()
        {
            for (var i = 0; i < 4; i++) World.Step(0.1f);
        }
    }
}
