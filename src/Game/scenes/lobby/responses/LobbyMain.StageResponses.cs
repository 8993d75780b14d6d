/*
 * Stores the server's answers about stages and daily dungeons in State, then opens or refreshes
 * the window concerned. Daily dungeons take two steps: the first response opens the selection, and
 * the second opens the stage information for one dungeon type.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>Does nothing, because <see cref="OnResponse"/> has already shown the rewards.</summary>
    public void OnSweepStageBattle(SweepStageBattleResponse response) { }

    public void OnRewardStageRound(RewardStageRoundResponse response)
    {
        State.SetStageRoundReward(response.stageRoundReward);
        windowController.RefreshWindowType<UIStageInfoWindow>();
    }

    public void OnRewardStageBattleMission(RewardStageBattleMissionResponse response)
    {
        State.ChangeStageBattleMissions(response.stageBattleMissions);
        windowController.RefreshWindow<UIStageBattleMissionWindow>();
    }

    public void OnGetDailyDungeon(GetDailyDungeonResponse response)
    {
        State.SetDailyDungeon(response.dailyDungeon);
        State.SetAdvertisementReward(response.advertisementRewards);
        State.SetSavedFormation(response.formation);
        Show<UIDailyDungeonSelectWindow>();
        // Sent after the window is shown, because IsDue may check which windows are open at this
        // moment.
        SetTutorialEvent(TutorialStartEventType.OpenDailyDungeonWindow);
    }

    public void OnGetDailyDungeonFormation(GetDailyDungeonFormationResponse response)
    {
        State.SetSavedFormation(response.formation);
        // The stage information window isn't given a dungeon when it is opened, so the scene and
        // dungeon type must be selected on the Device first.
        Device.SelectedSceneType = SceneType.DailyDungeon;
        Device.SelectedDailyDungeonType = (DailyDungeonType)response.dungeonType;
        windowController.OpenWindowType<UIStageInfoWindow>();
    }

    public void OnSweepDailyDungeon(SweepDailyDungeonResponse response)
    {
        State.ChangeDailyDungeon(response.dailyDungeon);
        windowController.RefreshWindowType<UIStageInfoWindow>();
    }
}
