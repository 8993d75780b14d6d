using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Plays the stories before and after a stage.</summary>
public sealed partial class BattleMain
{
    /// <summary>Whether the player hasn't seen a story yet. Stories are only told at the easiest difficulty.</summary>
    private bool IsUntold(int storyId) => SceneType == SceneType.Stage && Difficulty == WorldDifficulty.Normal
        && State.GetBattleSceneStory(storyId) == null && Data.GetCharacterStoryDialogs(storyId).Count > 0;

    /// <summary>Plays a story that the player hasn't seen yet.</summary>
    /// <returns>True if <paramref name="onFinished"/> has been called or will be called after the story.</returns>
    private bool TryShowStory(int storyId, Action onFinished)
    {
        if (!IsUntold(storyId)) return false;
        if (Device.UnreportedStories.Contains(storyId))
        {
            FinishStory(storyId, onFinished);
            return true;
        }

        World.Clock.TimeScale = 1;
        return null != windowController.OpenWindowType<UIStoryDialogWindow>(window =>
        {
            (window.characterId, window.grade, window.dialogId) = (0, 0, storyId);
            window.onFinishDialog = () => FinishStory(storyId, onFinished);
        });
    }

    private void FinishStory(int storyId, Action onFinished)
    {
        onFinished();
        Device.UnreportedStories = [.. Device.UnreportedStories.Union([storyId])];
        Server.FinishBattleSceneDialog(storyId);
    }

    public void OnFinishBattleSceneStory(FinishBattleSceneStoryResponse response)
    {
        State.SetBattleSceneStory(response.story);
        Device.UnreportedStories = Device.UnreportedStories.FindAll(storyId => storyId != response.story?.storyId);
    }
}
