/*
 * Starts real servers and compares the rankings that clients receive with the powers and scores
 * stored for the players. SetPower and server.Change write player data directly, and a Peer then
 * asks for the ranking that results. The restart test runs two servers in turn on one data folder
 * and lets ChangeCards edit the database in between, so the first server has to be disposed before
 * that edit. The other tests start a single server and check ties or the range of rival scores.
 */
using System.Xml.Linq;
using Engine.Tests;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Tests;

public class RankingTests
{
    /// <param name="change">
    /// An SQL command that deletes the players' public profiles (cards) or one of their fields, as if an earlier version had saved the accounts.
    /// </param>
    [Theory]
    [InlineData(null)]
    [InlineData("DELETE FROM state")]
    [InlineData("UPDATE state SET text = CAST(json_remove(CAST(text AS TEXT), '$.battlePower') AS BLOB)")]
    public void Rankings_are_complete_after_a_restart_and_omit_deleted_accounts(string? change)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-ranking").FullName;
        using (var server = Start())
        {
            SetPower(server, new Peer(server.Address, "Marion").Id, 900_000_000);
            SetPower(server, new Peer(server.Address, "Robin").Id, 800_000_000);
            var leaving = new Peer(server.Address, "Leaving");
            // This is the highest power in the test, so a deleted account that stayed in the
            // ranking would take first place and fail the checks below.
            SetPower(server, leaving.Id, 999_000_000);
            leaving.Ask<DeleteAccountResponse>("/account/deleteAccount", new { });
        }

        if (change != null) ChangeCards(folder, change);
        using var again = Start();
        var visitor = new Peer(again.Address, "Visitor");
        var ranking = visitor.Ask<GetRankingInfoResponse>("/lobby/getRankingInfo", new { }).battlePowerRankings;
        Assert.Equal(["Marion", "Robin"], ranking.Take(2).Select(one => one.nickName));

        // 850,000,000 lies between Marion's 900,000,000 and Robin's 800,000,000, so the visitor
        // must move into second place without another restart.
        SetPower(again, visitor.Id, 850_000_000);
        ranking = visitor.Ask<GetRankingInfoResponse>("/lobby/getRankingInfo", new { }).battlePowerRankings;
        Assert.Equal(["Marion", "Visitor", "Robin"], ranking.Take(3).Select(one => one.nickName));

        GameServer Start() => GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
    }

    [Fact]
    public void The_duel_rank_of_the_player_matches_the_ranking_list_even_if_scores_are_equal()
    {
        using var server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
        Peer[] equals = [new(server.Address, "Marion"), new(server.Address, "Robin"), new(server.Address, "Kim")];
        foreach (var one in equals)
        {
            var ranking = one.Ask<GetPvPTopRankingResponse>("/pvp/getTopRanking", new GetPvPTopRankingRequest { pvpType = (int)PvPType.Normal });
            // FindIndex counts from 0 and myRank from 1, so a player in the third row has index 2
            // and must be told rank 3.
            Assert.Equal(ranking.myRank, 1 + ranking.rankerInfos.FindIndex(row => row.accountId == (ulong)one.Id));
        }
    }

    [Fact]
    public void The_battleground_rank_of_the_player_matches_the_ranking_list_even_if_scores_are_equal()
    {
        using var server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
        var marion = new Peer(server.Address, "Marion");
        // Taking over the score of the sixth row creates a tie with that rival. The list needs at
        // least six rows for this.
        var score = Look().topRankers[5].score;
        server.Change(marion.Id, player => player.Modes.battleGround.bestScore = score);
        var ranking = Look();
        Assert.Equal(ranking.myRank, 1 + ranking.topRankers.FindIndex(static row => row.nickName == "Marion"));

        ServerBattleGroundRankingInfo Look() => marion.Ask<GetBattleGroundResponse>("/battle/getBattleGround", new { }).rankingInfo!;
    }

    [Fact]
    public void Real_players_can_beat_the_battleground_scores_of_computer_players()
    {
        var now = new DateTime(2026, 3, 4, 5, 0, 0);
        using var server = GameServer.Start(new GameServerOptions { Clock = () => now, HasSpeakers = false });
        var marion = new Peer(server.Address, "Marion");
        Assert.True(SharedContent.Library.Index.TryFind("Assets/Prefabs/Battle/BattleGround_Spawn.prefab", out var layout));
        // Adds up round number × child elements × 1000. Rounds 1 and 2 with 3 and 4 children would
        // give 3,000 + 8,000 = 11,000, and all rivals must stay below the sum.
        var all = XElement.Parse(layout.ReadText()).Elements().Sum(static round => (int)round.Attribute("round")! * round.Elements().Count() * 1000);
        // The server's clock reads this captured variable, so adding 7 days moves the running
        // server on by a week per pass.
        for (var week = 0; week < 50; week++, now = now.AddDays(7))
            Assert.All(marion.Ask<GetBattleGroundResponse>("/battle/getBattleGround", new { }).rankingInfo!.topRankers,
                rival => Assert.InRange(rival.score, 1000, all - 1));
    }

    private static void SetPower(GameServer server, int playerId, int power) =>
        server.Change(playerId, player => player.Profile.battlePowers = [new() { presetId = 1, battlePower = power }]);

    private static void ChangeCards(string folder, string change)
    {
        using var accounts = new SqliteConnection($"Data Source={Path.Combine(folder, "players.db")};Pooling=False");
        accounts.Open();
        using var command = accounts.CreateCommand();
        // The WHERE clause is appended here, so a change must not bring its own.
        command.CommandText = $"{change} WHERE name = '{nameof(Players.PlayerCard)}'";
        // The two rows are the cards of Marion and Robin. Another count would mean that Leaving's
        // card still exists or that the edit missed its target.
        Assert.Equal(2, command.ExecuteNonQuery());
    }
}
