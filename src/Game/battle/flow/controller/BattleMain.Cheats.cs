/*
 * Runs a developer command by its name with at most one number, then refreshes the windows, even
 * if the name is unknown.
 */
using System.Globalization;

namespace Karvex.Battle;

/// <summary>Handles commands for developers. No window of the game sends them.</summary>
public sealed partial class BattleMain
{
    public override void SendCheat(string cheatType, List<string> args)
    {
        // A missing or unreadable argument counts as 0, so "AddBattleItem" without arguments calls
        // AddBattleItem(0).
        var number = int.TryParse(args.FirstOrDefault(), CultureInfo.InvariantCulture, out var value) ? value : 0;
        switch (cheatType)
        {
            case "ClearRound":
                KeepResult(RoundResult.Won);
                ClearProcess();
                break;
            case "ClearStage": EndRun(isWon: true); break;
            case "AddBattleItem": battleData.AddBattleItem(number); break;
            case "SetBattleStageRound": battleData.ForceSetStageRound(number); break;
        }

        windowController.RefreshWindow();
    }
}
