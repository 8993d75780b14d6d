using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetPvPStatus(GetPvPStatusResponse answer)
    {
        State.SetPvPStatus(answer.pvpStatus);
        State.SetSavedFormation(answer.formation);
        State.SetPvPRecentRecord(answer.pvpRecentRecord);
        State.SetPvPState(answer.states);
        if (answer.pvpType == PvPType.None)
        {
            Show<UIPvPModeWindow>();
            return;
        }

        Show<UIPvPInfoWindow>(window => window.pvpType = answer.pvpType);
        SetTutorialEvent(TutorialStartEventType.OpenPvPWindow);
        Device.SelectedPvPType = answer.pvpType;
        if (answer.changedScore != 0) Toast("AbnormalPvPResultDesc");
    }

    public void OnGetPvPTopRanking(GetPvPTopRankingResponse answer)
    {
        State.SetMyPvPRank(answer.myRank);
        State.SetPvPRankerInfos(answer.rankerInfos);
        State.SetPvPRankerScores(answer.rankerScores);
        Show<UIPvPRankingWindow>(window => window.pvpType = answer.pvpType);
    }

    public void OnGetPvPOtherFormation(GetPvPOtherFormationResponse answer)
    {
        State.SetPvPOtherOpponent(answer.formation);
        State.SetOtherOpponentInfo(answer.characters, answer.artifacts, answer.pets);
        windowController.OpenWindowType<UIPvPOtherFormationWindow>(window => window.pvpType = answer.pvpType);
    }

    public void OnGetOtherFormation(GetOtherFormationResponse answer)
    {
        State.SetOtherOpponentInfo(answer.characters, answer.artifacts, answer.pets);
        State.SetOtherFormation(answer.formation);
        windowController.OpenWindowType<UIOtherFormationWindow>();
    }

    public void OnGetRankingInfo(GetRankingInfoResponse answer)
    {
        State.SetBattlePowerRankings(answer.battlePowerRankings);
        windowController.OpenWindowType<UIRankingWindow>();
    }

    public void OnUpdateBattlePower(UpdateBattlePowerResponse answer) { }
}
