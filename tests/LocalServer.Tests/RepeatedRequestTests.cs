/*
 * Checks that repeating a request returns the saved response instead of carrying the request out
 * again. Two tests send a request to one server, dispose it, start another with the same options
 * and thus the same folder, and repeat the request there. Local functions build the repeated
 * request, so its text can't differ between the two servers. The last test works on SavedResponses
 * alone, with a dictionary in place of the database.
 */
using Engine;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

public sealed class RepeatedRequestTests
{
    [Fact]
    public void A_repeated_battle_report_gets_the_same_response_after_a_restart()
    {
        var options = new GameServerOptions { DataFolder = Directory.CreateTempSubdirectory("karvex-report").FullName, HasSpeakers = false };
        string token, report;
        ClearStageBattleResponse answer;
        using (var server = GameServer.Start(options))
        {
            var peer = new Peer(server.Address, "Robin");
            var battle = peer.Ask<StartStageBattleResponse>("/battle/startStageBattle",
                new StartStageBattleRequest { sceneId = 1, presetId = 1 }).stageBattle!;
            token = peer.Token;
            report = $$"""{"sceneId":1,"token":"{{battle.token}}","worldDifficulty":1,"mode":1,"clearedRound":20,"isClear":true}""";
            answer = Report(server);
            // If the battle gave nothing, a second payout would go unnoticed below.
            Assert.NotEmpty(answer.changeHavingResults);
        }

        using (var server = GameServer.Start(options))
        {
            Assert.Equal(RecordJson.Write(answer), RecordJson.Write(Report(server)));
            // Equal responses alone don't prove that nothing happened. The account's experience
            // must also still be what the first response stated.
            Assert.Equal(answer.account!.exp, Peer.Send<GetAccountResponse>($"{server.Address}/account/getAccount", token, "{}").account!.exp);
            // Starting another battle ends the time in which the old report may be repeated, so
            // the same text is now an invalid request.
            Peer.Send<StartStageBattleResponse>($"{server.Address}/battle/startStageBattle", token, """{"sceneId":1,"presetId":1}""");
            Assert.Equal((int)ServerErrorCode.INVALID_REQUEST, Report(server).errorCode);
        }

        Directory.Delete(options.DataFolder, recursive: true);

        ClearStageBattleResponse Report(GameServer server) =>
            Peer.Send<ClearStageBattleResponse>($"{server.Address}/battle/clearStageBattle", token, report);
    }

    [Fact]
    public void A_repeated_request_is_carried_out_only_once_even_after_a_restart()
    {
        var options = new GameServerOptions { DataFolder = Directory.CreateTempSubdirectory("karvex-again").FullName, HasSpeakers = false };
        string token, answer;
        using (var server = GameServer.Start(options))
        {
            var peer = new Peer(server.Address, "Robin");
            server.Change(peer.Id, player => player.Account.gem = 1000);
            token = peer.Token;
            // Five copies with one key arrive concurrently. They must yield one distinct response
            // and one payment: 1000 gems become 940, and only the new key "two" below brings them
            // to 880.
            var copies = Enumerable.Range(0, 5).Select(_ => Task.Run(() => Buy(server, "one"))).ToList();
            answer = Assert.Single(copies.Select(copy => copy.Result).Distinct());
            Assert.Equal(940, Gems(server));
        }

        using (var server = GameServer.Start(options))
        {
            Assert.Equal(answer, Buy(server, "one"));
            Assert.Equal(940, Gems(server));
            Buy(server, "two");
            Assert.Equal(880, Gems(server));
        }

        Directory.Delete(options.DataFolder, recursive: true);

        string Buy(GameServer server, string key) => RecordJson.Write(
            Peer.Send<BuyShopProductResponse>($"{server.Address}/shop/buyProduct", token, """{"productId":304,"buyCount":1}""", key));

        int Gems(GameServer server) => Peer.Send<GetAccountResponse>($"{server.Address}/account/getAccount", token, "{}").account!.gem;
    }

    [Fact]
    public void The_server_remembers_its_last_16_responses_to_a_player_even_after_restarts()
    {
        // This is the format of earlier versions.
        Dictionary<string, byte[]?> disk = new() { ["Answer3"] = [.. "0\n"u8, 0] };
        Assert.NotNull(Start().Find("0"));
        // Start creates a new object in each pass, so nothing but the rows written to the
        // dictionary carries over, as with a restart.
        for (byte i = 1; i < 20; i++)
        {
            var row = Start().Keep($"{i}", [i])!;
            disk[row.Name] = row.Text;
        }

        var found = Enumerable.Range(0, 20).Select(i => Start().Find($"{i}")).OfType<byte[]>().Select(static answer => (int)answer[0]);
        // Each response holds its own number as first byte. Of the 20 responses 0 to 19, the last
        // 16 are 4 to 19; Find returns null for the others, which OfType drops.
        Assert.Equal(Enumerable.Range(4, 16), found);

        SavedResponses Start() => new(1, name => disk.GetValueOrDefault(name));
    }
}
