/*
 * Stores PvP status, rankings and other players' formations and opens the windows that show them.
 * OnGetPvPStatus decides between the mode selection and the info window by pvpType; the type is
 * then handed on to the ranking and formation windows, which need it to know what they display.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetPvPStatus(GetPvPStatusResponse response)
    {
        State.SetPvPStatus(response.pvpStatus);
        State.SetSavedFormation(response.formation);
        State.SetPvPRecentRecord(response.pvpRecentRecord);
        State.SetPvPState(response.states);
        // With None the player has not chosen a mode yet, so the selection window opens and
        // SelectedPvPType keeps its last value. The status and records above are stored in both
        // cases.
        if (response.pvpType == PvPType.None)
        {
            Show<UIPvPModeWindow>();
            return;
        }

        Show<UIPvPInfoWindow>(window => window.pvpType = response.pvpType);
        SetTutorialEvent(TutorialStartEventType.OpenPvPWindow);
        Device.SelectedPvPType = response.pvpType;
        // A score change other than 0, up or down, tells the player about an abnormal result. It
        // comes last so that the message appears with the info window open.
        if (response.changedScore != 0) Toast("AbnormalPvPResultDesc");
    }

    public void OnGetPvPTopRanking(GetPvPTopRankingResponse response)
    {
        State.SetMyPvPRank(response.myRank);
        State.SetPvPRankerInfos(response.rankerInfos);
        State.SetPvPRankerScores(response.rankerScores);
        Show<UIPvPRankingWindow>(window => window.pvpType = response.pvpType);
    }

    public void OnGetPvPOtherFormation(GetPvPOtherFormationResponse response)
    {
        State.SetPvPOtherOpponent(response.formation);
        State.SetOtherOpponentInfo(response.characters, response.artifacts, response.pets);
        windowController.OpenWindowType<UIPvPOtherFormationWindow>(window => window.pvpType = response.pvpType);
    }

    /// <summary>
    /// Uses the same opponent info in State as OnGetPvPOtherFormation, so whichever response
    /// arrives later determines the heroes, artifacts and pets shown.
    /// </summary>
    public void OnGetOtherFormation(GetOtherFormationResponse response)
    {
        State.SetOtherOpponentInfo(response.characters, response.artifacts, response.pets);
        State.SetOtherFormation(response.formation);
        windowController.OpenWindowType<UIOtherFormationWindow>();
    }

    public void OnGetRankingInfo(GetRankingInfoResponse response)
    {
        State.SetBattlePowerRankings(response.battlePowerRankings);
        windowController.OpenWindowType<UIRankingWindow>();
    }

    public void OnUpdateBattlePower(UpdateBattlePowerResponse response) { }
}
