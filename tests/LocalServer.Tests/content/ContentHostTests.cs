/*
 * Runs the game's own downloader, notice loader and web requests against a real local server, to
 * check what it offers besides the game requests. Most tests start a server and call AskSize,
 * which creates a downloader, fetches the server list and then asks for the download size.
 * Requests advance only while the world is stepped, so each one is followed by StepUntil on a flag
 * or value that its callback sets. The server list and the language live in singletons, so a test
 * must set or fetch them before it reads what depends on them.
 */
using System.Net;
using Engine;
using Engine.Tests;

namespace Karvex.LocalServer.Tests;

public sealed class ContentHostTests : DataFolderTests
{
    /// <summary>
    /// Made anew for each test, because xUnit creates a new instance of the class for every test
    /// case.
    /// </summary>
    private readonly World world = new(new WorldOptions { FixedStep = 0.05f, ThrowFaults = true });
    /// <summary>
    /// Set by AskSize, so a test must call that before it uses this field.
    /// </summary>
    private AssetDownloader downloader = null!;

    public ContentHostTests()
    {
        // Provides a content system with a new index instead of the shared library that TestClient
        // uses, so that content has to come from a download.
        world.Provide(new ContentSystem(world, new ContentIndex()));
        // The client's bundles get a subfolder of their own, apart from the "server" folder that
        // the bundle test uses beside it.
        world.Provide(new BundleStore(world, Path.Combine(folder, "client")));
    }

    [Fact]
    public void A_new_client_finds_the_servers_and_has_nothing_to_download()
    {
        using var server = GameServer.Start(new GameServerOptions());
        // This also fetches the server list that the next lines read.
        Assert.Equal(0, AskSize(server.Address));
        var own = ClientLocalDataStore.Instance.GetServerInfos("live")!.servers;
        // Guards the checks below, because Assert.All passes on an empty list.
        Assert.True(own.Count >= 2);
        Assert.All(own, one => Assert.Equal(server.Address, one.gameserver));
        // The name must equal the type, because the settings show the type, and the list of servers shows the name.
        Assert.All(own, one => Assert.Equal(one.type, one.name));
    }

    [Fact]
    public void The_server_list_contains_the_address_that_the_client_has_used()
    {
        using var server = GameServer.Start(new GameServerOptions());
        // Both names reach the same machine but differ as text, so the assertion holds only if the
        // list repeats the address of the request instead of a fixed one.
        var used = server.Address.Replace("127.0.0.1", "localhost");
        AskSize(used);
        Assert.All(ClientLocalDataStore.Instance.GetServerInfos("live")!.servers,
            one => Assert.Equal((used, used, used), (one.gameserver, one.chatserver, one.commonserver)));
    }

    [Fact]
    public void Clients_can_download_all_content_from_the_server_in_bundles()
    {
        var data = Path.Combine(folder, "server");
        // Puts a file that isn't a valid archive where the server keeps its bundles, before the
        // server starts. The download below must work in spite of it.
        var leftover = Path.Combine(Directory.CreateDirectory(Path.Combine(data, "bundles")).FullName, "design.zip");
        File.WriteAllText(leftover, "The server was killed.");
        using var server = GameServer.Start(new GameServerOptions { DataFolder = data, OffersBundles = true });
        Assert.True(AskSize(server.Address) > 0);

        var isDone = false;
        // Set after AskSize, which created this downloader, and before the download starts, so
        // that its completion can't be missed.
        downloader.onCompletedDownload = () => isDone = true;
        downloader.DownloadAsset();
        world.StepUntil(() => isDone);

        // AskSize creates a new downloader, so a size of 0 shows that the bundles were kept in the
        // client's store and not just remembered by the first downloader.
        Assert.Equal(0, AskSize(server.Address));
        Assert.NotNull(world.Service<ContentSystem>().Load<TextAsset>("Assets/DesignData/CSV/QuestData.csv"));
        Directory.Delete(Path.Combine(data, "bundles"), recursive: true); // The server must be able to stop without its bundles.
    }

    [Fact]
    public void Server_announcements_have_the_format_that_the_lobby_reads()
    {
        using var server = GameServer.Start(new GameServerOptions());
        // Empty means that nothing has arrived yet, which is what StepUntil below waits on.
        var table = "";
        var lobby = new SceneObject("Lobby").AddComponent<AssetDownloader>();
        GoogleSpreadSheetLoader.Get_GoogleSheetTSV(
            lobby, GoogleSpreadSheetLoader.GetURL_GoogleSheetCSV_All($"{server.Address}/notices", "0"),
            true, text => table = text, () => Assert.Fail());
        world.StepUntil(() => table != "");
        var notices = CSVParser.Read<ServerNoticeData>("notices", table, ",", error => Assert.Fail(error.ToLogEntry()));
        // Exactly one notice may have firstShow set to 1, and it must be the last. Single throws
        // if there is none or more than one.
        Assert.Equal(notices[^1], notices.Single(one => one.firstShow == 1));
        Assert.All(notices, one => Assert.True(one.IsShow() && one.GetContent().Length > 20 && !one.GetContent().Contains('"')));
    }

    [Theory]
    [InlineData(SystemLanguage.Japanese, "<h2>ようこそ</h2>", "<h1>新しいバージョン</h1>")]
    [InlineData(SystemLanguage.English, "<h2>Welcome</h2>", "<h1>New version</h1>")]
    [InlineData(SystemLanguage.Korean, "<header>카벡스</header>", "<header>카벡스</header>")]
    public void Web_pages_opened_by_the_game_are_in_the_language_of_the_player(SystemLanguage language, string news, string store)
    {
        using var server = GameServer.Start(new GameServerOptions());
        // Set before the page addresses are read below, so that the requests go to this test's
        // server.
        ServerAddresses.Content = server.Address;
        ClientLocalDataStore.Instance.SystemLanguage = language;
        Assert.Contains(news, Read(ServerAddresses.Community));
        Assert.Contains(store, Read(ServerAddresses.Store));
    }

    private string Read(string page)
    {
        var answer = world.Service<HttpService>().Get(page, 10);
        world.StepUntil(() => answer.IsDone);
        // Decodes character references, so a page may write よ as &#12424; and still match the
        // expected text.
        return WebUtility.HtmlDecode(answer.Text);
    }

    /// <summary>
    /// Returns the number of bytes that a new downloader would have to fetch from the address. The
    /// version information must arrive before the size is requested, hence the two waits.
    /// </summary>
    private long AskSize(string address)
    {
        // Starts as null because 0 is a valid answer, meaning that there is nothing to download.
        long? size = null;
        var hasServers = false;
        downloader = new SceneObject("Login").AddComponent<AssetDownloader>(it => it.contentUrl = address);
        downloader.onDownloadedVersionInfo = () => hasServers = true;
        downloader.onGetDownloadSize = bytes => size = bytes;
        downloader.StartDownloadVersion();
        world.StepUntil(() => hasServers);
        downloader.GetDownloadSize();
        world.StepUntil(() => size != null);
        return size!.Value;
    }
}
