/*
 * Checks that a battle report can be sent again after a server restart and gets the same answer
 * without a second reward. The first server starts the battle and answers the report; a second one
 * on the same data folder receives the identical report with the same token.
 */
using Engine;

namespace Karvex.LocalServer.Tests;

public sealed class LostAnswerTests
{
    [Fact]
    public void A_restarted_server_still_answers_a_report_as_before()
    {
        var options = new GameServerOptions { DataFolder = Directory.CreateTempSubdirectory("karvex-report").FullName, HasSpeakers = false };
        string token, report;
        ClearStageBattleResponse answer;
        using (var server = GameServer.Start(options))
        {
            var peer = new Peer(server.Address, "Robin");
            var battle = peer.Ask<StartStageBattleResponse>("/battle/startStageBattle", new StartStageBattleRequest { sceneId = 1, presetId = 1 }).stageBattle!;
            token = peer.Token;
            report = $$"""{"sceneId":1,"token":"{{battle.token}}","worldDifficulty":1,"mode":1,"clearedRound":20,"isClear":true}""";
            answer = Report(server);
            // Without any reward in the first answer, the comparison after the restart would show
            // little.
            Assert.NotEmpty(answer.changeHavingResults);
        }

        using (var server = GameServer.Start(options))
        {
            Assert.Equal(RecordJson.Write(answer), RecordJson.Write(Report(server)));
            // The experience must still be what the first answer stated, so the repeated report
            // has not been credited again.
            Assert.Equal(answer.account!.exp, Peer.Send<GetAccountResponse>($"{server.Address}/account/getAccount", token, "{}").account!.exp);
            // Starting another battle ends the time in which the old report is answered again;
            // from then on it is refused.
            Peer.Send<StartStageBattleResponse>($"{server.Address}/battle/startStageBattle", token, """{"sceneId":1,"presetId":1}""");
            Assert.Equal((int)ServerErrorCode.INVALID_REQUEST, Report(server).errorCode);
        }

        Directory.Delete(options.DataFolder, recursive: true);

        ClearStageBattleResponse Report(GameServer server) =>
            Peer.Send<ClearStageBattleResponse>($"{server.Address}/battle/clearStageBattle", token, report);
    }
}
