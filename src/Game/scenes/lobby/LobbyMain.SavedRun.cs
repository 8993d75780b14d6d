using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>A battle that the program's end has interrupted can go on.</summary>
public sealed partial class LobbyMain
{
    /// <summary>Nothing is asked of the server before the answer: what it gives for a new day would be lost on the way into the battle.</summary>
    private bool isRunOffered;

    private void OfferSavedRun()
    {
        if (BattleReport.Find() is { } report && Data.GetBattleScene(report.sceneId) is { } fought)
        {
            if (Device.IsReportPostponed) Confirm("SendBattleReportDesc", () => SendReport(fought));
            else SendReport(fought);
            return;
        }

        if (Data.GetTutorial(TutorialStartEventType.FirstBattle1) == null) return;
        if (Device.GetLastBattleSceneId() <= 0 || !HasBegunFirstBattle() || Data.GetBattleScene(Device.GetLastBattleSceneId()) is not { } scene)
        {
            Server.GetContentsAlarm();
            return;
        }

        // The first night is not among the stages: nobody prepares for it, before or after.
        if (!scene.IsTutorialScene()) SelectScene(scene);
        isRunOffered = true;
        windowController.OpenOptionalConfirmWindow(Text("StartSavedBattleDesc"),
            () => GoOn(scene), Text("GoOnWithBattle"), GiveUpRun, Text("GiveUpBattle"), null, "");
    }

    private static void SelectScene(ClientBattleScene scene)
    {
        Device.SelectedWorldDifficulty = Device.GetLastBattleDifficulty();
        Device.SelectedSceneId = scene.Id;
        Device.SelectedSceneType = scene.ESceneType == SceneType.EventBossDungeon ? SceneType.EventBossDungeon : SceneType.Stage;
    }

    private void GoOn(ClientBattleScene scene)
    {
        isRunOffered = false;
        WithFullSquad(() => ContinueRun(scene));
    }

    /// <summary>From the scene where it was fought, which shows the result.</summary>
    private void SendReport(ClientBattleScene fought)
    {
        Device.IsStartedReport = true;
        commonObject.LoadScene(fought.SceneName, hideLoadingWindow: false);
    }

    private void ContinueRun(ClientBattleScene scene)
    {
        switch (scene.ESceneType)
        {
            case SceneType.Stage:
                Server.StartStageBattle(scene.Id, isContinue: true, isRetry: false);
                break;
            case SceneType.AlchemistDungeon:
                Server.ContinueAlchemistDungeon();
                break;
            default:
                if (EventOf(scene.ESceneType) is { } type)
                    Server.StartEventBossDungeon(Device.SelectedEventBossDungeonDifficulty, type, Device.EventDungeonSubId);
                break;
        }

        // The battle takes the stored run and clears this.
        Device.IsStartedSaveBattle = true;
    }

    private void GiveUpRun()
    {
        isRunOffered = false;
        Device.SaveLastBattleSceneId(0);
        Device.SaveBattleData("");
    }
}
