using Karvex.Data;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The notification dots for drawing artifacts and for the rewards of hero stories.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>The lowest grade of an artifact. Each artifact has exactly one table row with this grade.</summary>
    private const int LowestArtifactGrade = 0;

    /// <summary>Whether there is an artifact left to draw and the player can pay for it.</summary>
    public bool CanDrawArtifact()
    {
        var data = ClientDataStore.Instance;
        var settings = ClientLocalDataStore.Instance;
        var held = settings.IsLastSelectedTrialPresetId() && settings.IsOpenEditSquadWindow ? trialArtifacts : artifacts;
        // The price rises with every artifact that the player owns.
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
