using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class StoryDialogTests : ScreenTests
{
    private const int Quill = 16;
    private const int Story = 203; // Five lines.

    [Theory]
    [InlineData(Quill, false, true)]
    [InlineData(Quill, true, false)]
    [InlineData(0, false, false)]
    public void The_first_reading_is_rewarded(int hero, bool isClaimed, bool isRewarded)
    {
        if (isClaimed) Store.characterStoryRewards = [new() { characterId = hero, grade = 1 }];
        var (handler, heard) = Wishes.Of<IUICommonEventHandler>();
        var finished = 0;
        var dialog = Make<UIStoryDialogWindow>("Window/UIStoryDialogWindow");
        dialog.SetDataStore(handler, DataStore, null, default);
        (dialog.characterId, dialog.grade, dialog.dialogId, dialog.onFinishDialog) = (hero, 1, Story, () => finished++);
        dialog.OpenWindow();
        for (var line = 1; line <= 5; line++)
        {
            Assert.Equal(1, dialog.dialogText.VisibleCharacters);
            var text = dialog.dialogText.Text;
            dialog.OnClick_Dialog();
            Assert.Equal((text, text.Length), (dialog.dialogText.Text, dialog.dialogText.VisibleCharacters));
            Assert.Equal(0, finished);
            Assert.DoesNotContain(heard, wish => wish.StartsWith("BackWindow"));
            dialog.OnClick_Dialog();
        }

        Assert.Equal(1, finished);
        Assert.Equal(isRewarded, heard.Contains($"OnReward_CharacterStory({hero}, 1)"));
        Assert.Contains(heard, wish => wish.StartsWith("BackWindow"));
    }
}
