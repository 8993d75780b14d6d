/*
 * Opens the entry windows of the tower, battleground, event boss, guild raid and trial dungeons. A
 * callback first stores the progress, rankings or saved formations that its window shows, then
 * calls Show, and for some dungeons raises a tutorial event once the window is up.
 * OnRewardBattleGroundRanking differs: it opens nothing and writes into a reward window that is
 * already there.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetInfiniteTower(GetInfiniteTowerResponse response)
    {
        State.SetInfiniteTower(response.infiniteTower);
        State.SetSavedFormation(response.formation);
        Show<UIInfiniteTowerWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenInfiniteTowerWindow);
    }

    public void OnGetBattleGround(GetBattleGroundResponse response)
    {
        State.SetDailyDungeon(response.dailyDungeon);
        State.SetBattleGround(response.battleGround, response.rankingInfo, response.prevRanking);
        Show<UIBattleGroundWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenBattleGroundWindow);
    }

    /// <summary>Adds an explanation to the reward window, because this weekly reward is claimed automatically and not by the player.</summary>
    public void OnRewardBattleGroundRanking(RewardBattleGroundRankingResponse response)
    {
        State.SetBattleGroundRankingReward();
        // OnResponse runs before this callback and may have opened the reward window by now. If
        // the window doesn't exist, the assignment is skipped and the text isn't built. The rank
        // shown is 0 when no previous ranking is stored.
        windowController.GetWindowType<UIRewardInfoWindow>()?.reasonText.Text = Format("LastBattleGroundPlace", State.prevBattleGroundRanking?.rank ?? 0);
    }

    public void OnGetEventBossDungeon(GetEventBossDungeonResponse response)
    {
        var eventType = (GameEventType)response.eventType;
        State.SetEventDungeonBoss(response.eventBossDungeon);
        // The event type is kept in Device as well as in the window, so it is still known after
        // the window has gone.
        Device.LastStartedBattleEventType = eventType;
        // The window needs both values to pick its event, so they are set through the callback
        // given to Show and not afterwards.
        Show<UIEventBossDungeonWindow>(window =>
            (window.eventType, window.subId) = (eventType, response.subId));
    }

    public void OnGetGuildRaid(GetGuildRaidResponse response)
    {
        State.SetGuildRaids(response.guildRaids);
        State.SetGuildMemberRaids(response.guildMemberRaids);
        Show<UIGuildRaidBossSelectWindow>();
    }

    public void OnGetGuildRaidBoss(GetGuildRaidBossResponse response)
    {
        // Only the formation is stored here; the raid data that OnGetGuildRaid stored stays in
        // State.
        State.SetSavedFormation(response.formation);
        Show<UIGuildRaidWindow>();
    }

    public void OnGetGuildRaidRanking(GetGuildRaidRankingResponse response)
    {
        State.SetGuildRaidRanking(response.guildRaidRanking);
        Show<UIGuildRaidRankingWindow>();
    }

    public void OnGetTrialDungeon(GetTrialDungeonResponse response)
    {
        // Store the trial dungeon before the editor is updated below, because its limits are read
        // from State.trialDungeon. They belong to the stage after the last cleared one: with
        // clearedStageId 4, the synergies forbidden in stage 5 are used.
        State.SetTrialDungeon(response.trialDungeon);
        State.SetTrialInfos(response.trialInfos);
        State.SetBattleFormation(response.battleFormations);
        // Update the forbidden synergies in the open squad editor, because a new week may have begun.
        if (windowController.GetWindowType<UIEditSquadWindow>() is { presetBattleMode: PresetBattleMode.Trial } editor)
            editor.limitedSynergyTypeList = State.GetTrialLimitedSynergies(State.trialDungeon.clearedStageId + 1);
        Show<UITrialMapWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenTrialDungeonWindow);
    }
}
