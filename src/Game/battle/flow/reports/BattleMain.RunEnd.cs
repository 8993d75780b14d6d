using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>
/// The end of a run: the last fight decides the run, the report is sent, the server responds, and the player leaves. The player can leave
/// at any of these points, regardless of the response.
/// </summary>
public sealed partial class BattleMain
{
    /// <summary>The report of the run. Kept until the server has responded or the player gives it up.</summary>
    private BattleReport? report;

    /// <summary>Whether the next error code that the scene receives is about the report.</summary>
    private bool isReportRefused;

    /// <summary>
    /// Whether the scene was only loaded to send the report. This happens if the program or the connection ended before the server responded.
    /// </summary>
    private bool isLateReport;

    /// <summary>
    /// Whether this battle replaces the <see cref="InterruptedRun"/>. Setting up a formation or practising doesn't replace it, so the
    /// interrupted run can still be continued afterwards.
    /// </summary>
    private bool IsRun => !SceneType.IsFormation() && !isPractice;

    private bool isPractice;

    /// <summary>Sets whether the run is won or lost. Called as soon as the last fight is over, even if banners still follow.</summary>
    private void DecideRun(bool isWon)
    {
        if (SceneType.IsFormation() || !phase.TryGo(BattleMainState.Fought)) return;
        // Close the window that asks whether to give up the run, because the run is already won or lost. A player who confirmed after a victory
        // would think that the victory was lost.
        Close<UICommonConfirmWindow>();
        report = IsReported(isWon) ? MakeReport(isWon) : null;
        if (IsRun) InterruptedRun.Decide(report);
    }

    private void EndRun(bool isWon)
    {
        DecideRun(isWon);
        if (!phase.TryGo(BattleMainState.Reporting)) return;
        CancelCalls(nameof(ClearStageProcess));
        CancelCalls(nameof(FailStageProcess));
        Close<UIBattleOptionWindow>();
        // The player may have given up during a fight, so reset its speed and cancel the scheduled speed-up.
        ResetTimeScale();
        if (report == null) ShowUnreported(isWon);
        else if (!isWon || !TryShowStory(selectedSceneData.ClearStoryDialogId, SendReport)) SendReport();
    }

    private void ShowUnreported(bool isWon)
    {
        phase.TryGo(BattleMainState.Answered);
        if (SceneType == SceneType.GuildRaidBoss)
        {
            State.LetWindowsAskAnew(); // Windows must reload the boss, because other players have fought it, too.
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

    /// <summary>Called for every response from the server, including those that aren't about the report.</summary>
    private void OnServerRespond(int error)
    {
        var code = (ServerErrorCode)error;
        var isAboutReport = isReportRefused;
        isReportRefused = false;
        // If the session ends during a fight, the player can finish the run first. Sending its report then leads to the login scene.
        if (code.EndsSession() && phase.IsRunOver) TellSessionEnd(code);
        else if (isAboutReport) AskAboutReport(code);
        // Show no error message in the Unanswered phase, because it would cover the dialog about the report.
        else if (phase.State != BattleMainState.Unanswered) windowController.OpenErrorMessagePopup(error);
    }

    /// <summary>
    /// Opens a dialog about a report that couldn't be sent or was refused. Depending on the error, the player can retry, return to the lobby
    /// or quit the game. A plain error message isn't enough, because all rewards depend on the report.
    /// </summary>
    private void AskAboutReport(ServerErrorCode code)
    {
        if (code.IsWorthRetry())
            // If the player cancels, the lobby will offer to send the report again.
            windowController.OpenOptionalConfirmWindow(ServerErrorText.Of(code), RepeatReport, Text("Retry"), GoLobbyProcess, Text("Cancel"), null, "");
        else if (code.IsVerdict()) windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("Confirm"), LeaveRefused);
        else windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("QuitApplication"), World.Service<Application>().Quit);
    }

    private void LeaveRefused()
    {
        report = null;
        GoLobbyProcess();
    }

    /// <summary>Returns to the login scene. A report without a response is sent again as soon as the player has signed in.</summary>
    protected override void GoToSignIn()
    {
        DeInitialize();
        InterruptedRun.SendAgain();
        base.GoToSignIn();
    }

    /// <summary>
    /// Accepts the server's response to the report. The list of rewards is copied, because the store clears the original at the next
    /// response, which may come while the result is shown.
    /// </summary>
    private void TakeAnswer(HttpResponse answer)
    {
        phase.TryGo(BattleMainState.Answered);
        // Close the options window, which the back key may have opened. It pauses game time, so the result would have to wait until the
        // window is closed.
        Close<UIBattleOptionWindow>();
        // Only clear this reference. The saved report is kept until the player has seen the result. If it is sent again, the server returns the
        // same response.
        report = null;
        commonDataStore.FinishedBattleResults = [.. answer.changeHavingResults];
        // Load the account again. If it was loaded after the server had given the rewards, they have now been added twice.
        if (isLateReport) Server.GetAccount();
    }
}
