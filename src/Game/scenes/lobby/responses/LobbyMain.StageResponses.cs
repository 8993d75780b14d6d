using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>Does nothing, because <see cref="OnResponse"/> has already shown the rewards.</summary>
    public void OnSweepStageBattle(SweepStageBattleResponse answer) { }

    public void OnRewardStageRound(RewardStageRoundResponse answer)
    {
        State.SetStageRoundReward(answer.stageRoundReward);
        windowController.RefreshWindowType<UIStageInfoWindow>();
    }

    public void OnRewardStageBattleMission(RewardStageBattleMissionResponse answer)
    {
        State.ChangeStageBattleMissions(answer.stageBattleMissions);
        windowController.RefreshWindow<UIStageBattleMissionWindow>();
    }

    public void OnGetDailyDungeon(GetDailyDungeonResponse answer)
    {
        State.SetDailyDungeon(answer.dailyDungeon);
        State.SetAdvertisementReward(answer.advertisementRewards);
        State.SetSavedFormation(answer.formation);
        Show<UIDailyDungeonSelectWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenDailyDungeonWindow);
    }

    public void OnGetDailyDungeonFormation(GetDailyDungeonFormationResponse answer)
    {
        State.SetSavedFormation(answer.formation);
        Device.SelectedSceneType = SceneType.DailyDungeon;
        Device.SelectedDailyDungeonType = (DailyDungeonType)answer.dungeonType;
        windowController.OpenWindowType<UIStageInfoWindow>();
    }

    public void OnSweepDailyDungeon(SweepDailyDungeonResponse answer)
    {
        State.ChangeDailyDungeon(answer.dailyDungeon);
        windowController.RefreshWindowType<UIStageInfoWindow>();
    }
}
