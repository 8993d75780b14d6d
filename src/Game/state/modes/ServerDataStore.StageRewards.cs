using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The last battle, and the round rewards, missions and stories of all stages.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>The last battle that was started, except duels and guild raids. Most requests that end a battle must contain its token.</summary>
    public ServerStageBattle StageBattle => stageBattle;

    public void SetStageBattle(ServerStageBattle? ticket) => stageBattle = ticket ?? new();

    public ServerStageClearInfo GetStageClearInfo() => stageClearInfo;

    public void SetStageClearInfo(int sceneId, int gold)
    {
        stageClearInfo.sceneId = sceneId;
        stageClearInfo.gold = gold;
    }

    public List<ServerStageRoundReward> GetServerStageRoundReward() => stageRoundRewards;

    /// <summary>Adds a claimed reward, unless the list already contains it.</summary>
    public void SetStageRoundReward(ServerStageRoundReward? reward)
    {
        if (reward != null && !IsStageRoundRewarded(reward.sceneId, reward.difficulty, reward.round)) stageRoundRewards.Add(reward);
    }

    public void ChangeStageRoundReward(List<ServerStageRoundReward> rewards) =>
        stageRoundRewards.UpsertAll(rewards, static one => (one.sceneId, one.difficulty, one.round));

    public List<ServerStageBattleMission> GetStageBattleMissions() => stageBattleMissions;

    public List<ServerStageBattleMission> GetStageBattleMissions(int sceneId, int worldDifficulty) =>
        stageBattleMissions.FindAll(mission => mission.sceneId == sceneId && mission.worldDifficulty == worldDifficulty);

    /// <summary>Returns the missions that changed when the player last finished a stage or claimed mission rewards.</summary>
    public List<ServerStageBattleMission> GetNewStageBattleMissions() => newStageBattleMissions;

    public void ChangeStageBattleMissions(List<ServerStageBattleMission> missions)
    {
        newStageBattleMissions = missions;
        stageBattleMissions.UpsertAll(missions, static one => (one.sceneId, one.worldDifficulty, one.order));
    }

    /// <summary>Returns the record of a story, or null if the server doesn't know that the player has seen it.</summary>
    public ServerBattleSceneStory? GetBattleSceneStory(int storyId) => battleSceneStories.Find(story => story.storyId == storyId);

    public void SetBattleSceneStory(List<ServerBattleSceneStory> stories) => battleSceneStories = stories;

    public void SetBattleSceneStory(ServerBattleSceneStory? story) => battleSceneStories.Upsert(story, static one => one.storyId);

    private bool IsStageRoundRewarded(int sceneId, int difficulty, int round) => stageRoundRewards.Exists(
        reward => reward.sceneId == sceneId && reward.difficulty == difficulty && reward.round == round);
}
