using Karvex.LocalServer;
using Karvex.LocalServer.Players;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.Play;

internal static class Wealth
{
    /// <summary>Changes a player's state directly, bypassing all rules. The client must request its account again afterwards.</summary>
    public static void Change(this GameServer server, int playerId, Action<Player> change) => server.Realm.RunAlone(() =>
    {
        var player = server.Realm.Players.Find(playerId)!;
        change(player);
        return server.Realm.SaveAll([player]);
    }).Wait();

    /// <summary>
    /// Gives the player all heroes, plenty of currencies and items, and all stages of the first difficulty as cleared, which unlocks all modes.
    /// </summary>
    public static void MakeRich(this GameServer server, int playerId) => server.Change(playerId, player =>
    {
        var data = server.Realm.Data;
        (player.Account.gold, player.Account.gem, player.Account.characterExp) = (500_000_000, 1_000_000, 100_000_000);
        player.Account.friendshipPoint = 1000;
        player.Account.exp = data.GetAccountExpData()[^1].AccumulateExp;
        player.Roster.characters = [.. data.GetCharacterDataAll().Where(row => row.Drawable == 1)
            .Select(row => new ServerCharacterData { characterId = row.Id, level = 30, grade = 6, card = 500 })];
        player.Pack.items = [.. Enum.GetValues<ItemType>().SelectMany(data.GetItemDataItemsType)
            .Select(row => new ServerItemData { itemDid = row.Id, stackCount = 5000 })];
        player.Progress.scenes = [.. data.GetBattleScene().Where(row => row.ESceneType == SceneType.Stage)
            .Select(row => new ServerBattleScene { sceneId = row.Id, worldDifficulty = 1, mode = 1, clearedRound = 20 })];
    });
}
