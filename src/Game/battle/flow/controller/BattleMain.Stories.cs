using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>What is told before a stage and after it.</summary>
public sealed partial class BattleMain
{
    /// <summary>Plays a story of the scene that the player has not seen yet; only the easiest difficulty tells it.</summary>
    /// <returns>False when there is none, and then nothing is called.</returns>
    private bool TryShowStory(int storyId, Action onFinished)
    {
        if (SceneType != SceneType.Stage || Difficulty != WorldDifficulty.Normal) return false;
        if (State.GetBattleSceneStory(storyId) != null || Data.GetCharacterStoryDialogs(storyId).Count == 0) return false;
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

    public void OnFinishBattleSceneStory(FinishBattleSceneStoryResponse answer)
    {
        State.SetBattleSceneStory(answer.story);
        Device.UnreportedStories = Device.UnreportedStories.FindAll(storyId => storyId != answer.story?.storyId);
    }
}
