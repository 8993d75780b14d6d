using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The battle just fought, and what stages pay besides: rounds, missions and stories.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>The ticket that the request which ends the battle sends back.</summary>
    public ServerStageBattle StageBattle => stageBattle;

    public void SetStageBattle(ServerStageBattle? ticket) => stageBattle = ticket ?? new();

    public ServerStageClearInfo GetStageClearInfo() => stageClearInfo;

    public void SetStageClearInfo(int sceneId, int gold)
    {
        stageClearInfo.sceneId = sceneId;
        stageClearInfo.gold = gold;
    }

    public List<ServerStageRoundReward> GetServerStageRoundReward() => stageRoundRewards;

    /// <summary>A reward is claimed once.</summary>
    public void SetStageRoundReward(ServerStageRoundReward? reward)
    {
        if (reward != null && !IsStageRoundRewarded(reward.sceneId, reward.difficulty, reward.round)) stageRoundRewards.Add(reward);
    }

    public void ChangeStageRoundReward(List<ServerStageRoundReward> rewards) =>
        stageRoundRewards.UpsertAll(rewards, static one => (one.sceneId, one.difficulty, one.round));

    public List<ServerStageBattleMission> GetStageBattleMissions() => stageBattleMissions;

    public List<ServerStageBattleMission> GetStageBattleMissions(int sceneId, int worldDifficulty) =>
        stageBattleMissions.FindAll(mission => mission.sceneId == sceneId && mission.worldDifficulty == worldDifficulty);

    /// <summary>What the last answer changed.</summary>
    public List<ServerStageBattleMission> GetNewStageBattleMissions() => newStageBattleMissions;

    public void ChangeStageBattleMissions(List<ServerStageBattleMission> missions)
    {
        newStageBattleMissions = missions;
        stageBattleMissions.UpsertAll(missions, static one => (one.sceneId, one.worldDifficulty, one.order));
    }

    /// <summary>A story with a record has been seen.</summary>
    public ServerBattleSceneStory? GetBattleSceneStory(int storyId) => battleSceneStories.Find(story => story.storyId == storyId);

    public void SetBattleSceneStory(List<ServerBattleSceneStory> stories) => battleSceneStories = stories;

    public void SetBattleSceneStory(ServerBattleSceneStory? story) => battleSceneStories.Upsert(story, static one => one.storyId);

    private bool IsStageRoundRewarded(int sceneId, int difficulty, int round) => stageRoundRewards.Exists(
        reward => reward.sceneId == sceneId && reward.difficulty == difficulty && reward.round == round);
}
