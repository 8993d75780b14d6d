using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>
/// The end of a run: it is decided by the last blow, told to the server, answered and left. Whatever the server says, there is a way to the
/// lobby from each of these.
/// </summary>
public sealed partial class BattleMain
{
    /// <summary>Kept until it is answered or given up.</summary>
    private BattleReport? report;

    /// <summary>The code that the scene is about to be told is that of the report.</summary>
    private bool isReportRefused;

    /// <summary>The program or the connection ended before the answer came; this scene is only there to get it.</summary>
    private bool isLateReport;

    /// <summary>Formations are only set up, and practice is nobody's business: an interrupted run waits until they are over.</summary>
    private bool IsRun => !SceneType.IsFormation() && !isPractice;

    private bool isPractice;

    /// <summary>The last blow. Banners may still be on their way.</summary>
    private void DecideRun(bool isWon)
    {
        if (SceneType.IsFormation() || !phase.TryGo(BattleMainState.Fought)) return;
        // What is decided cannot be given up: whoever is being asked would take a victory for lost.
        Close<UICommonConfirmWindow>();
        report = IsHeardByServer(isWon) ? MakeReport(isWon) : null;
        if (IsRun) InterruptedRun.Decide(report);
    }

    private void EndRun(bool isWon)
    {
        DecideRun(isWon);
        if (!phase.TryGo(BattleMainState.Reporting)) return;
        CancelCalls(nameof(ClearStageProcess));
        CancelCalls(nameof(FailStageProcess));
        Close<UIBattleOptionWindow>();
        // Whoever gives up leaves a fight that may be fast, or about to be hurried.
        ResetTimeScale();
        if (report == null) ShowUnreported(isWon);
        else if (!isWon || !TryShowStory(selectedSceneData.ClearStoryDialogId, SendReport)) SendReport();
    }

    private void ShowUnreported(bool isWon)
    {
        phase.TryGo(BattleMainState.Answered);
        if (SceneType == SceneType.GuildRaidBoss)
        {
            State.LetWindowsAskAnew(); // Others have fought the boss meanwhile.
            ShowGuildRaidResult(guildRaidDamage);
        }
        else ShowClearResultWindow(isWon);
    }

    private void ReportLate(BattleReport late)
    {
        (report, isLateReport) = (late, true);
        late.ChooseAgain();
        if (!selectedSceneData.IsTutorialScene()) InterruptedRun.LeadBackTo(SceneType);
        battleData.ReturnToRound(late.currentRound);
        phase.TryGo(BattleMainState.Reporting);
        SendReport();
    }

    private void RepeatReport()
    {
        if (phase.TryGo(BattleMainState.Reporting)) SendReport();
    }

    private void OnReportFailed()
    {
        phase.TryGo(BattleMainState.Unanswered);
        isReportRefused = true;
    }

    /// <summary>Told of all answers, also that a story was read.</summary>
    private void OnServerRespond(int error)
    {
        var code = (ServerErrorCode)error;
        var isAboutReport = isReportRefused;
        isReportRefused = false;
        // Whoever is still fighting can go on: the end of the run brings the player to the sign-in.
        if (code.EndsSession() && phase.IsRunOver) TellSessionEnd(code);
        else if (isAboutReport) AskAboutReport(code);
        // Else the question about the report is open, which matters more.
        else if (phase.State != BattleMainState.Unanswered) windowController.OpenErrorMessagePopup(error);
    }

    /// <summary>Not just a message to be closed: all that was won depends on the answer.</summary>
    private void AskAboutReport(ServerErrorCode code)
    {
        if (code.IsWorthRetry())
            // Who leaves is asked in the lobby whether to send the report later.
            windowController.OpenOptionalConfirmWindow(ServerErrorText.Of(code), RepeatReport, Text("Retry"), GoLobbyProcess, Text("Cancel"), null, "");
        else if (code.IsVerdict()) windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("Confirm"), LeaveRefused);
        else windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("QuitApplication"), World.Service<Application>().Quit);
    }

    private void LeaveRefused()
    {
        report = null;
        GoLobbyProcess();
    }

    /// <summary>An unanswered report is sent as soon as the player is back.</summary>
    protected override void GoToSignIn()
    {
        DeInitialize();
        InterruptedRun.SendAgain();
        base.GoToSignIn();
    }

    /// <summary>The rewards are a list of their own: the player's store empties the answer's at the next one,
    /// which may come while the result shows.</summary>
    private void TakeAnswer(HttpResponse answer)
    {
        phase.TryGo(BattleMainState.Answered);
        // The back key may have opened it meanwhile: the result would wait for the time that it has stopped.
        Close<UIBattleOptionWindow>();
        // The report stays until the result has been seen: sent once more, it brings the same answer.
        report = null;
        commonDataStore.FinishedBattleResults = [.. answer.changeHavingResults];
        // The account was read after the run, perhaps with its rewards already.
        if (isLateReport) Server.GetAccount();
    }
}
