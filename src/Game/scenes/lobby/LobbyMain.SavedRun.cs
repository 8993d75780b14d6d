using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>A battle that the program's end has interrupted can go on.</summary>
public sealed partial class LobbyMain
{
    /// <summary>A player who has said neither yes nor no is asked again at the next visit.</summary>
    private bool isAskedForRun;

    /// <summary>The battle that is being asked for is the interrupted one.</summary>
    private bool isGoingOn;

    /// <summary>The end of a fought battle that did not reach the server goes there from the scene where it was fought, which shows the result.</summary>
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

    /// <summary>Another battle would take its place, and its entry with it.</summary>
    private bool TryAskForRun(Action begin)
    {
        if (isGoingOn) return false;
        // The server may have refused to go on with it.
        InterruptedRun.IsWanted = false;
        if (FindInterruptedScene() is not { } scene) return false;
        OfferRun(scene, begin);
        return true;
    }

    /// <param name="instead">Done once the run is given up.</param>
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

    /// <summary>Asks with the run's squad. Should that come to nothing, the window that is open still has its own.</summary>
    private void GoOnWith(ClientBattleScene scene)
    {
        var own = BattleChoices.TakeDown();
        InterruptedRun.Choices.ChooseSquadAgain();
        // Saved formations fight without the squad.
        if (scene.ESceneType.IsFoughtBySavedFormation()) ContinueRun(scene);
        else WithFullSquad(() => ContinueRun(scene));
        own.ChooseSquadAgain();
    }

    /// <summary>The player may have gone elsewhere after a refusal.</summary>
    private static bool TakesUpRun(ClientBattleScene scene) => InterruptedRun.IsWanted && scene.Id == InterruptedRun.SceneId;

    /// <summary>It comes with an answer of its own, which may have been lost.</summary>
    private static bool LacksFormation(ClientBattleScene scene) => scene.ESceneType.IsFoughtBySavedFormation()
        && State.GetSavedFormation().Only(SavedFormationModes.Of(scene)).savedFormation.Count == 0;

    /// <summary>When the battle is entered, not before: who gives the run up finds the own choices as they were.</summary>
    private static void SelectSceneOfRun(ClientBattleScene scene)
    {
        InterruptedRun.Choices.ChooseSquadAgain();
        // The first night is not among the stages: nobody prepares for it, before or after.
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
            // The formation comes with the mode's own window.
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
