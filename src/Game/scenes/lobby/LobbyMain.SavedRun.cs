using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Continues an interrupted battle, or reports a finished one.</summary>
public sealed partial class LobbyMain
{
    /// <summary>Whether the greeting has already checked for an interrupted battle. A restarted greeting doesn't check again.</summary>
    private bool isAskedForRun;

    /// <summary>Whether the battle that is being requested continues an interrupted battle.</summary>
    private bool isRequestingRun;

    /// <summary>
    /// Loads the scene of the last battle if its report is still saved. The scene sends the report and shows the result.
    /// </summary>
    /// <returns>False if no report is waiting.</returns>
    private bool TrySendReport()
    {
        if (FindFoughtScene() is not { } fought) return false;
        InterruptedRun.ResumeReport();
        commonObject.LoadScene(fought.SceneName, hideLoadingWindow: false);
        return true;
    }

    private static ClientBattleScene? FindFoughtScene() => InterruptedRun.FindReport() is { } report ? Data.GetBattleScene(report.sceneId) : null;

    private void OfferSavedRun()
    {
        if (isAskedForRun) return;
        isAskedForRun = true;
        if (FindFoughtScene() != null) Confirm("SendBattleReportDesc", () => TrySendReport());
        else if (FindInterruptedScene() is { } scene) OfferRun(scene);
        else if (Data.GetBattleScene(InterruptedRun.LostSceneId) is { } lost) TellOfLostBattle(lost);
    }

    private void TellOfLostBattle(ClientBattleScene scene)
    {
        InterruptedRun.Forget();
        var text = Text(scene.ESceneType.IsPaidAtStart() ? "LostBattleDesc" : "LostBattleFreeDesc");
        windowController.OpenMessagePopup(string.Format(text, Text(scene.NameKey)));
    }

    private static ClientBattleScene? FindInterruptedScene() => HasBegunFirstBattle() ? Data.GetBattleScene(InterruptedRun.SceneId) : null;

    /// <summary>Asks the player whether to continue the interrupted battle, because a new battle would replace it.</summary>
    /// <returns>False if there is nothing to ask, so the new battle can start.</returns>
    private bool TryAskForRun(Action begin)
    {
        if (isRequestingRun) return false;
        // Reset `IsWanted`, because it stays set if the server has refused to continue the battle.
        InterruptedRun.IsWanted = false;
        if (FindInterruptedScene() is not { } scene) return false;
        OfferRun(scene, begin);
        return true;
    }

    /// <param name="instead">Called when the player has given up the interrupted battle.</param>
    private void OfferRun(ClientBattleScene scene, Action? instead = null)
    {
        windowController.OpenOptionalConfirmWindow(string.Format(Text("StartSavedBattleDesc"), Text(scene.NameKey)),
            () => ContinueInterruptedRun(scene), Text("GoOnWithBattle"), GiveUp, Text("GiveUpBattle"), null, "");
        windowController.GetWindowType<UIOptionalConfirmWindow>()?.AwaitPauseToCancel();

        void GiveUp()
        {
            InterruptedRun.GiveUp();
            instead?.Invoke();
        }
    }

    /// <summary>
    /// Requests the interrupted battle with its original squad. Then selects the current squad again, which stays selected if the request fails.
    /// </summary>
    private void ContinueInterruptedRun(ClientBattleScene scene)
    {
        var own = BattleChoices.GetCurrent();
        InterruptedRun.Choices.RestoreSquad();
        // A battle with a saved formation doesn't need a full squad.
        if (scene.ESceneType.IsFoughtBySavedFormation()) ContinueRun(scene);
        else WithFullSquad(() => ContinueRun(scene));
        own.RestoreSquad();
    }

    /// <summary>
    /// Whether this battle continues the interrupted one. `IsWanted` alone isn't enough, because it stays set if the server refuses to continue.
    /// </summary>
    private static bool ContinuesRun(ClientBattleScene scene) => InterruptedRun.IsWanted && scene.Id == InterruptedRun.SceneId;

    /// <summary>
    /// Whether the saved formation for this battle is missing. The formation comes in a separate response, which may have been lost.
    /// </summary>
    private static bool LacksFormation(ClientBattleScene scene) => scene.ESceneType.IsFoughtBySavedFormation()
        && State.GetSavedFormation().Only(SavedFormationModes.Of(scene)).savedFormation.Count == 0;

    /// <summary>Restores the squad, stage and difficulty of the interrupted battle. Call this only if the player continues the battle.</summary>
    private static void SelectSceneOfRun(ClientBattleScene scene)
    {
        InterruptedRun.Choices.RestoreSquad();
        // The tutorial battle isn't one of the stages, so there is no stage to select.
        if (scene.IsTutorialScene()) return;
        InterruptedRun.Choices.Restore();
        Device.SelectScene(scene.Id, scene.ESceneType == SceneType.EventBossDungeon ? SceneType.EventBossDungeon : SceneType.Stage);
    }

    private void ContinueRun(ClientBattleScene scene)
    {
        InterruptedRun.IsWanted = isRequestingRun = true;
        RequestRun(scene);
        isRequestingRun = false;
    }

    private void RequestRun(ClientBattleScene scene)
    {
        switch (scene.ESceneType)
        {
            case SceneType.Stage:
                Server.StartStageBattle(scene.Id, isContinue: true, isRetry: false);
                break;
            case SceneType.AlchemistDungeon:
                Server.ContinueAlchemistDungeon();
                break;
            case SceneType.BattleGround:
                Server.StartBattleGround(scene.Id);
                break;
            case SceneType.TrialDungeon:
                Server.StartTrialDungeon();
                break;
            // In these modes, first request the data for the mode's window, because it contains the saved formation.
            case SceneType.GuildRaidBoss:
                OnClick_SelectRaidBossSlot(scene.SubId);
                Server.StartGuildRaid(scene.SubId);
                break;
            case SceneType.PvPBattleNormal:
                OnClick_PvPModeBtn(PvPType.Normal);
                Server.PvPMatchmaking(PvPType.Normal);
                break;
            case SceneType.PvPBattleTotalWar:
                OnClick_PvPModeBtn(PvPType.TotalWar);
                Server.PvPMatchmaking(PvPType.TotalWar);
                break;
            default:
                if (scene.ESceneType.GetEventType() is { } type)
                    Server.StartEventBossDungeon(InterruptedRun.Choices.eventDifficulty, type, CodeHelper.GetEventDungeonSubId(type, scene.Id));
                break;
        }
    }
}
