using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Ends a run, and usually reports the result to the server. The player can leave even if the server doesn't respond.</summary>
public sealed partial class BattleMain
{
    /// <summary>The report of the run, until the server has accepted it or refused it for good.</summary>
    private BattleReport? report;

    /// <summary>Whether the next error code that the scene receives is about the report of the run.</summary>
    private bool isReportRefused;

    /// <summary>Whether the scene was only loaded to send the report of an earlier battle.</summary>
    private bool isLateReport;

    /// <summary>
    /// Whether this battle replaces the <see cref="InterruptedRun"/>. After practice or the setup of a formation, the interrupted run can still
    /// be resumed.
    /// </summary>
    private bool IsRun => !SceneType.IsFormation() && !isPractice;

    private bool isPractice;

    /// <summary>Marks the run as won or lost. Called as soon as the last fight is over.</summary>
    private void DecideRun(bool isWon)
    {
        if (SceneType.IsFormation() || !phase.TryGo(BattleMainState.Fought)) return;
        // Close the dialog that asks whether to give up the run. Confirming it now would look like giving up a victory.
        Close<UICommonConfirmWindow>();
        report = IsReported(isWon) ? MakeReport(isWon) : null;
        if (IsRun) InterruptedRun.Decide(report);
        if (isWon && IsUntold(selectedSceneData.ClearStoryDialogId)) CodeHelper.PrepareStory(selectedSceneData.ClearStoryDialogId);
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
            State.MarkWindowsOutdated(); // Windows must reload the boss, because other players may have fought it, too.
            ShowGuildRaidResult(guildRaidDamage);
        }
        else ShowClearResultWindow(isWon);
    }

    private void ReportLate(BattleReport late)
    {
        (report, isLateReport) = (late, true);
        late.Restore();
        if (!selectedSceneData.IsTutorialScene()) InterruptedRun.OpenModeOnReturn(SceneType);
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

    /// <summary>Called for every response and every failed request, including those that aren't about the report.</summary>
    private void OnServerRespond(int error)
    {
        var code = (ServerErrorCode)error;
        var isAboutReport = isReportRefused;
        isReportRefused = false;
        // If the session ends during a fight, let the player finish the run before signing in again.
        if (code.EndsSession() && phase.IsRunOver) TellSessionEnd(code);
        else if (isAboutReport) AskAboutReport(code);
        // Don't show an error message in the Unanswered phase, because it would cover the dialog about the report.
        else if (phase.State != BattleMainState.Unanswered) windowController.OpenErrorMessagePopup(error);
    }

    /// <summary>Opens a dialog about a report that couldn't be sent or was refused, with buttons that suit the error.</summary>
    private void AskAboutReport(ServerErrorCode code)
    {
        if (code.IsWorthRetry())
            // If the player cancels, the lobby will offer to send the report again.
            windowController.OpenOptionalConfirmWindow(ServerErrorText.Of(code), RepeatReport, Text("Retry"), GoLobbyProcess, Text("Cancel"), null, "");
        else if (code.IsRefusal()) windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("Confirm"), LeaveRefused);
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
        InterruptedRun.ResumeReport();
        base.GoToSignIn();
    }

    /// <summary>Accepts the server's response to the report.</summary>
    private void AcceptResponse(HttpResponse response)
    {
        phase.TryGo(BattleMainState.Answered);
        // Close the options window, because it may have paused game time, which would delay the result.
        Close<UIBattleOptionWindow>();
        // The saved copy of the report is kept until the player has seen the result. If the report is sent again, the server returns the
        // same response.
        report = null;
        // Keep a copy of the list, because the store only keeps the list of the latest response.
        commonDataStore.FinishedBattleResults = [.. response.changeHavingResults];
        // Reload the account, because it may already have included these rewards, and they would then be counted twice.
        if (isLateReport) Server.GetAccount();
    }
}
