/*
 * Runs a server on a data folder, changes accounts through clients, and starts a second server on
 * the same folder to see what was kept. The first server must be disposed before the second
 * starts, because a folder in use makes Start throw. The remaining tests provoke such failures on
 * purpose and check the error message.
 */
namespace Karvex.LocalServer.Tests;

public sealed class AccountFolderTests : DataFolderTests
{
    [Fact]
    public void The_progress_of_a_new_player_survives_a_server_restart()
    {
        string left;
        using (var server = Start())
        {
            var client = new TestClient(server);
            client.Begin("guest-1", "Robin");
            PlayFirstStage(client);
            client.Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(1));
            Assert.Equal(10, client.Get<DrawCharacterResponse>(
                it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count10, 0)).drawnCharacters.Count);
            client.Get<BuyShopProductResponse>(it => it.BuyShopProduct(304, 2));
            // The text of the whole store is kept for comparison, so a difference in any part of
            // it that the text covers fails the test.
            left = StoreText.Of(TestClient.Store);
        }

        using (var server = Start())
        {
            var client = new TestClient(server);
            client.SignIn("guest-1");
            Assert.Equal(left, StoreText.Of(TestClient.Store));
            // Fixed values are checked as well, because two equal texts alone wouldn't show that
            // the name and the level-up were ever stored.
            Assert.Equal("Robin", TestClient.Store.account.nickName);
            Assert.Equal(2, TestClient.Store.GetCharacter(1)!.level);
        }
    }

    /// <summary>The data of other players, such as their friend lists, may still contain the old id.</summary>
    [Fact]
    public void The_id_of_a_deleted_account_is_not_used_again_after_a_restart()
    {
        int former;
        using (var server = Start())
        {
            var player = new Peer(server.Address, "Robin");
            former = player.Id;
            player.Ask<DeleteAccountResponse>("/account/deleteAccount", new { });
        }

        using (var server = Start()) Assert.NotEqual(former, new Peer(server.Address, "Wren").Id);
    }

    [Fact]
    public void Two_servers_cannot_open_the_same_accounts_at_the_same_time()
    {
        // This server stays open until the test ends, so the second start meets a folder that is
        // still held.
        using var first = Start();
        Assert.Contains("in use", Assert.Throws<IOException>(Start).Message);
    }

    [Fact]
    public void The_error_message_names_the_accounts_folder_if_the_accounts_cannot_be_opened()
    {
        // A directory with the name of the database prevents it from being opened as a file.
        Directory.CreateDirectory(Path.Combine(folder, "players.db"));
        Assert.Contains(folder, Assert.Throws<IOException>(Start).Message);
    }

    /// <summary>
    /// Clears the stage and claims a round reward, checking on the way that gold rises and that the
    /// same reward can't be claimed twice.
    /// </summary>
    private static void PlayFirstStage(TestClient client)
    {
        var gold = TestClient.Store.account.gold;
        var battle = client.Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false)).stageBattle!;
        var rounds = ClientDataStore.Instance.GetSceneMaxRoundCount(SceneType.Stage, 1, 1);
        var cleared = client.Get<ClearStageBattleResponse>(it =>
            it.ClearStageBattle(battle, StageBattleMode.NormalMode, true, 1, rounds, 150, [1], 1));
        Assert.True(cleared.isClear);
        Assert.True(TestClient.Store.account.gold > gold);
        client.Get<RewardStageRoundResponse>(it => it.RewardStageRound(1, 1, 5));
        Assert.Equal(ServerErrorCode.INVALID_REQUEST, client.Ask(it => it.RewardStageRound(1, 1, 5)));
    }

    /// <summary>
    /// Seed and clock are fixed, so both servers see the same time and no difference after a
    /// restart can come from time passing.
    /// </summary>
    private GameServer Start() =>
        GameServer.Start(new GameServerOptions { DataFolder = folder, Seed = 1, Clock = () => new DateTime(2026, 3, 4, 5, 0, 0) });
}
