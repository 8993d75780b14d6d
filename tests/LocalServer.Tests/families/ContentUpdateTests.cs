using System.Text.RegularExpressions;
using Engine;

namespace Karvex.LocalServer.Tests;

public sealed class ContentUpdateTests : DataFolderTests
{
    private const string Heroes = "Assets/DesignData/CSV/Character.csv";

    /// <summary>Summons that count towards one hero must not count towards another one after an update has added a hero.</summary>
    [Fact]
    public void A_featured_summon_that_the_player_has_used_keeps_its_featured_hero_after_an_update()
    {
        var content = ContentFolders.Find();
        // The earlier version had one hero fewer.
        var older = Path.Combine(folder, "older");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(older, Heroes))!);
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
            Assert.NotEqual(drawnOn.did, FeaturedHero(client).did);
        }
    }

    private static ClientPickupRotation FeaturedHero(TestClient client) =>
        client.Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one is { drawType: 1, isCustom: false })!;

    private GameServer Start(IReadOnlyList<string> content) => GameServer.Start(new GameServerOptions
    {
        DataFolder = Path.Combine(folder, "server"), Content = content, Seed = 1, Clock = () => new DateTime(2026, 3, 4, 5, 0, 0),
    });
}
