using Karvex.Data;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Whether an artifact can be drawn, or a hero has a story to reward.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>Every grade of an artifact has a row; the lowest stands for the artifact.</summary>
    private const int LowestArtifactGrade = 0;

    /// <summary>There is one left to draw, and its price, which grows with every artifact owned, can be paid.</summary>
    public bool CanDrawArtifact()
    {
        var data = ClientDataStore.Instance;
        var settings = ClientLocalDataStore.Instance;
        var held = settings.IsLastSelectedTrialPresetId() && settings.IsOpenEditSquadWindow ? trialArtifacts : artifacts;
        var price = new Prices(data).NextArtifact(artifacts.Count);
        return held.Count < data.GetArtifactAll().Count(row => row.Grade == LowestArtifactGrade)
            && GetItemStackCount(price.ItemId) >= price.Count;
    }

    public bool CheckCharacterStoryAlarm(int characterId) =>
        ClientDataStore.Instance.GetCharacterStoryInfos(characterId).Exists(story => CanRewardStory(characterId, story.Grade));

    public bool CheckCharacterStoryAlarm(int characterId, int grade) =>
        ClientDataStore.Instance.GetCharacterStoryInfo(characterId, grade) != null && CanRewardStory(characterId, grade);

    private bool CanRewardStory(int characterId, int grade) =>
        GetCharacter(characterId)?.grade >= grade && GetCharacterStoryReward(characterId, grade) == null;
}
