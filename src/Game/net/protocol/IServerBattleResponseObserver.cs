/*
 * Gives a battle one typed callback for each response it can handle, mostly those that end a
 * battle. The matching starts, such as OnStartStageBattle, belong to IServerResponseObserver,
 * which this interface doesn't extend.
 */
namespace Karvex.Server.Protocol;

/// <summary>Receives the responses that battles handle.</summary>
public interface IServerBattleResponseObserver
{
    void OnClearStageBattle(ClearStageBattleResponse response);
    void OnClearDailyDungeon(ClearDailyDungeonResponse response);
    void OnSetPvPFormation(SetPvPFormationResponse response);
    void OnFinishPvP(FinishPvPResponse response);
    void OnFinishInfiniteTower(FinishInfiniteTowerResponse response);
    void OnFinishBattleGround(FinishBattleGroundResponse response);
    void OnSaveBattleFormation(SaveBattleFormationResponse response);
    /// <summary>
    /// IServerResponseObserver declares the same method, so a class that implements both interfaces
    /// can serve them with one public method.
    /// </summary>
    void OnLinkPlatform(LinkPlatformResponse response);
    void OnFinishGuildRaid(FinishGuildRaidResponse response);
    void OnFinishEventBossDungeon(FinishEventBossDungeonResponse response);
    void OnFinishAlchemistDungeonDungeon(FinishAlchemistDungeonResponse response);
    void OnFinishTrialDungeonDungeon(FinishTrialDungeonResponse response);
    void OnFinishBattleSceneStory(FinishBattleSceneStoryResponse response);
}
