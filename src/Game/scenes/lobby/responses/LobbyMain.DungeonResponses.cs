using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetInfiniteTower(GetInfiniteTowerResponse answer)
    {
        State.SetInfiniteTower(answer.infiniteTower);
        State.SetSavedFormation(answer.formation);
        Show<UIInfiniteTowerWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenInfiniteTowerWindow);
    }

    public void OnGetBattleGround(GetBattleGroundResponse answer)
    {
        State.SetDailyDungeon(answer.dailyDungeon);
        State.SetBattleGround(answer.battleGround, answer.rankingInfo, answer.prevRanking);
        Show<UIBattleGroundWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenBattleGroundWindow);
    }

    /// <summary>Adds an explanation to the reward window, because this weekly reward is claimed automatically and not by the player.</summary>
    public void OnRewardBattleGroundRanking(RewardBattleGroundRankingResponse answer)
    {
        State.SetBattleGroundRankingReward();
        windowController.GetWindowType<UIRewardInfoWindow>()?.reasonText.Text = Format("LastBattleGroundPlace", State.prevBattleGroundRanking?.rank ?? 0);
    }

    public void OnGetEventBossDungeon(GetEventBossDungeonResponse answer)
    {
        var eventType = (GameEventType)answer.eventType;
        State.SetEventDungeonBoss(answer.eventBossDungeon);
        Device.LastStartedBattleEventType = eventType;
        Show<UIEventBossDungeonWindow>(window =>
            (window.eventType, window.subId) = (eventType, answer.subId));
    }

    public void OnGetGuildRaid(GetGuildRaidResponse answer)
    {
        State.SetGuildRaids(answer.guildRaids);
        State.SetGuildMemberRaids(answer.guildMemberRaids);
        Show<UIGuildRaidBossSelectWindow>();
    }

    public void OnGetGuildRaidBoss(GetGuildRaidBossResponse answer)
    {
        State.SetSavedFormation(answer.formation);
        Show<UIGuildRaidWindow>();
    }

    public void OnGetGuildRaidRanking(GetGuildRaidRankingResponse answer)
    {
        State.SetGuildRaidRanking(answer.guildRaidRanking);
        Show<UIGuildRaidRankingWindow>();
    }

    public void OnGetTrialDungeon(GetTrialDungeonResponse answer)
    {
        State.SetTrialDungeon(answer.trialDungeon);
        State.SetTrialInfos(answer.trialInfos);
        State.SetBattleFormation(answer.battleFormations);
        // Update the forbidden synergies in the open squad editor, because a new week may have begun.
        if (windowController.GetWindowType<UIEditSquadWindow>() is { presetBattleMode: PresetBattleMode.Trial } editor)
            editor.limitedSynergyTypeList = State.GetTrialLimitedSynergies(State.trialDungeon.clearedStageId + 1);
        Show<UITrialMapWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenTrialDungeonWindow);
    }
}
