/*
 * Checks that a pick-up keeps its featured hero for a player who has drawn on it, even when new
 * content would feature another. One server runs with altered content and is closed; a second then
 * opens the same data folder with the current content. A returning player and a new one are
 * compared on the second server.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Karvex.LocalServer.Tests;

public sealed class LaterVersionTests : DataFolderTests
{
    private const string Heroes = "Assets/DesignData/CSV/Character.csv";

    /// <summary>Draws that count towards one hero must not pay for another because an update brings a new one.</summary>
    [Fact]
    public void Who_has_drawn_on_a_pick_up_keeps_the_hero_that_it_features()
    {
        var content = ContentFolders.Find();
        // The version before had one hero fewer.
        var older = Path.Combine(folder, "older");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(older, Heroes))!);
        // In the row that starts with 24, the twelfth field changes from 1 to 0. The braces in
        // "${1}0" matter, since "$10" would be read as group 10.
        File.WriteAllText(Path.Combine(older, Heroes),
            Regex.Replace(File.ReadAllText(Path.Combine(content[0], Heroes)), @"(?m)^(24(\|[^|]*){10}\|)1\|", "${1}0|"));

        ClientPickupRotation drawnOn;
        using (var server = Start([.. content, older]))
        {
            var client = new TestClient(server);
            client.Begin("guest-1", "Robin");
            server.MakeRich(1);
            drawnOn = FeaturedHero(client);
            client.Get<DrawCharacterResponse>(it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count10, drawnOn.id));
        }

        using (var server = Start(content))
        {
            var client = new TestClient(server);
            client.SignIn("guest-1");
            Assert.Equal((drawnOn.id, drawnOn.did), (FeaturedHero(client).id, FeaturedHero(client).did));
            client = new TestClient(server);
            client.Begin("guest-2", "Marion");
            // Proves that the update really changed the featured hero; otherwise the check above
            // would show nothing.
            Assert.NotEqual(drawnOn.did, FeaturedHero(client).did);
        }
    }

    private static ClientPickupRotation FeaturedHero(TestClient client) =>
        client.Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one is { drawType: 1, isCustom: false })!;

    /// <summary>
    /// Folder, seed and clock are the same for both servers, so content is the one difference.
    /// </summary>
    private GameServer Start(IReadOnlyList<string> content) => GameServer.Start(new GameServerOptions
    {
        DataFolder = Path.Combine(folder, "server"), Content = content, Seed = 1, Clock = () => new DateTime(2026, 3, 4, 5, 0, 0),
    });
}
