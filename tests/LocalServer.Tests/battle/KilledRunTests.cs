/*
 * Wins a stage by a cheat and, while the world steps on, reads the settings file as a restarted
 * program would find it. The win is triggered only after BattleData has reached the disk.
 */
using Engine.Tests;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks in every frame what would be left on the disk if the program were killed while the server rewards a won run.</summary>
public sealed class KilledRunTests : DataFolderTests
{
    [Fact]
    public void The_report_of_a_won_battle_stays_on_disk_until_its_rewards_are_received_and_shown()
    {
        using var run = new ProgramRun(folder, seed: 1);
        run.BeginAsGuest("Robin");
        run.EnterLobby();
        run.Find<CommonObject>()!.serverConnector.StartStageBattle(1, isContinue: false, isRetry: false);
        run.World.StepUntil(() => Stored("BattleData").Length > 0);
        run.Find<BattleMain>()!.SendCheat("ClearStage", []);
        run.World.StepUntil(() =>
        {
            run.Find<UIStoryDialogWindow>()?.OnBackKey();
            var isPaid = run.Server.Realm.Players.Find(1)!.Battle.kind == Players.BattleKind.None;
            var isSeen = run.Find<UIBattleStageClearResultWindow>() is { returnBtn.Object.IsActive: true };
            // An equality, not an implication: the report may vanish neither before the server has
            // paid and the result can be left, nor any later than that.
            Assert.Equal(isPaid && isSeen, Stored("BattleReport1").Length == 0);
            return isSeen;
        });
        Assert.Empty(Stored("BattleData"));
    }

    private string Stored(string key)
    {
        // A missing file or key counts as an empty text, so callers needn't tell "not yet written"
        // from "cleared".
        var file = Path.Combine(folder, "settings.json");
        return File.Exists(file)
            && System.Text.Json.JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("Texts").TryGetProperty(key, out var text)
            ? text.GetString()! : "";
    }
}
