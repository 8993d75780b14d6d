namespace Karvex.Server.Protocol;

/// <summary>Receives the responses that battles handle.</summary>
public interface IServerBattleResponseObserver
{
    void OnClearStageBattle(ClearStageBattleResponse answer);
    void OnClearDailyDungeon(ClearDailyDungeonResponse answer);
    void OnSetPvPFormation(SetPvPFormationResponse answer);
    void OnFinishPvP(FinishPvPResponse answer);
    void OnFinishInfiniteTower(FinishInfiniteTowerResponse answer);
    void OnFinishBattleGround(FinishBattleGroundResponse answer);
    void OnSaveBattleFormation(SaveBattleFormationResponse answer);
    void OnLinkPlatform(LinkPlatformResponse answer);
    void OnFinishGuildRaid(FinishGuildRaidResponse answer);
    void OnFinishEventBossDungeon(FinishEventBossDungeonResponse answer);
    void OnFinishAlchemistDungeonDungeon(FinishAlchemistDungeonResponse answer);
    void OnFinishTrialDungeonDungeon(FinishTrialDungeonResponse answer);
    void OnFinishBattleSceneStory(FinishBattleSceneStoryResponse answer);
}
