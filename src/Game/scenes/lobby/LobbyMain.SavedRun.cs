using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Battles that were interrupted by the end of the program and can continue.</summary>
public sealed partial class LobbyMain
{
    /// <summary>
    /// Whether the player has already been asked about the interrupted battle since the lobby was opened. If the player doesn't decide, the question
    /// comes again the next time.
    /// </summary>
    private bool isAskedForRun;

    /// <summary>Whether the battle that is being requested is the interrupted one.</summary>
    private bool isGoingOn;

    /// <summary>
    /// Sends a battle report that hasn't reached the server. To do this, loads the scene of the battle, which sends the report and shows the result.
    /// </summary>
    /// <returns>False if there is no such report.</returns>
    private bool TrySendReport()
    {
        if (FindFoughtScene() is not { } fought) return false;
        InterruptedRun.SendAgain();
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

    /// <summary>
    /// Asks the player about an interrupted battle before another one starts, because the new battle would replace it and its entry.
    /// </summary>
    /// <returns>False if there is nothing to ask.</returns>
    private bool TryAskForRun(Action begin)
    {
        if (isGoingOn) return false;
        // Reset the flag, because the server may have refused to continue the battle.
        InterruptedRun.IsWanted = false;
        if (FindInterruptedScene() is not { } scene) return false;
        OfferRun(scene, begin);
        return true;
    }

    /// <param name="instead">Called when the player has given up the run.</param>
    private void OfferRun(ClientBattleScene scene, Action? instead = null)
    {
        windowController.OpenOptionalConfirmWindow(string.Format(Text("StartSavedBattleDesc"), Text(scene.NameKey)),
            () => GoOnWith(scene), Text("GoOnWithBattle"), GiveUp, Text("GiveUpBattle"), null, "");
        windowController.GetWindowType<UIOptionalConfirmWindow>()?.AwaitPauseToCancel();

        void GiveUp()
        {
            InterruptedRun.GiveUp();
            instead?.Invoke();
        }
    }

    /// <summary>
    /// Requests the battle with the squad of the run. Then selects the previous squad again, because the request may fail while the open window still
    /// shows that squad.
    /// </summary>
    private void GoOnWith(ClientBattleScene scene)
    {
        var own = BattleChoices.TakeDown();
        InterruptedRun.Choices.ChooseSquadAgain();
        // A battle with a saved formation doesn't need a full squad.
        if (scene.ESceneType.IsFoughtBySavedFormation()) ContinueRun(scene);
        else WithFullSquad(() => ContinueRun(scene));
        own.ChooseSquadAgain();
    }

    /// <summary>
    /// Whether the battle continues the interrupted run. If the server has refused to continue the run, the player may have started another battle
    /// instead.
    /// </summary>
    private static bool TakesUpRun(ClientBattleScene scene) => InterruptedRun.IsWanted && scene.Id == InterruptedRun.SceneId;

    /// <summary>Whether the saved formation for this battle is missing. It comes with a separate response, which may have been lost.</summary>
    private static bool LacksFormation(ClientBattleScene scene) => scene.ESceneType.IsFoughtBySavedFormation()
        && State.GetSavedFormation().Only(SavedFormationModes.Of(scene)).savedFormation.Count == 0;

    /// <summary>
    /// Restores the selections from the start of the run. Call this only when the battle is entered, so that players who give up the run keep their
    /// current selections.
    /// </summary>
    private static void SelectSceneOfRun(ClientBattleScene scene)
    {
        InterruptedRun.Choices.ChooseSquadAgain();
        // The tutorial battle isn't one of the stages, so there is no stage to select.
        if (scene.IsTutorialScene()) return;
        InterruptedRun.Choices.ChooseAgain();
        Device.SelectScene(scene.Id, scene.ESceneType == SceneType.EventBossDungeon ? SceneType.EventBossDungeon : SceneType.Stage);
    }

    private void ContinueRun(ClientBattleScene scene)
    {
        InterruptedRun.IsWanted = isGoingOn = true;
        AskToGoOn(scene);
        isGoingOn = false;
    }

    private void AskToGoOn(ClientBattleScene scene)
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
            // In these modes, the formation comes with the data for their window, so this data is requested first.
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
