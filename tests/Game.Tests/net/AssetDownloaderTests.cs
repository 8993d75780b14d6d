/*
 * Runs the asset downloader against a local test server and records each callback as a short text
 * in told. The answers dictionary maps a path to its response and can be changed during a test to
 * let a request fail first and succeed later. Step advances the world, during which the downloader
 * sends, retries and reports. Bundles are zip files built in memory, offered through a manifest
 * and stored in a temporary folder for each test.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Engine;
using Engine.Tests;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Tests;

public sealed class AssetDownloaderTests : IDisposable
{
    /// <summary>
    /// For version 1.0.5 on Android the first entry has the wrong system, the second lacks the
    /// version, and both the third and the fourth match. The third, live, has to win because it
    /// comes first.
    /// </summary>
    private const string Versions = """
        [{"os":"ios","kind":"wrong","version":["1.0.5"]},
         {"os":"android","kind":"old","version":["1.0.4"]},
         {"os":"android","kind":"live","version":["1.0.4","1.0.5"]},
         {"os":"android","kind":"later","version":["1.0.5"]}]
        """;

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly TestHost host;
    private readonly AssetDownloader downloader;
    private readonly List<string> told = [];
    private readonly List<string> paths = [];
    private readonly Dictionary<string, TestAnswer> answers = [];

    public AssetDownloaderTests()
    {
        host = new TestHost(request =>
        {
            // The server handles requests outside the thread of the test, so adding to the list is
            // guarded by a lock. Paths without an entry are answered with 404, which is how a test
            // simulates a missing file.
            lock (paths) paths.Add(request.Path);
            return answers.GetValueOrDefault(request.Path, 404);
        });
        world.Service<Application>().Version = "1.0.5";
        world.Provide(new ContentSystem(world, new ContentIndex()));
        world.Provide(new BundleStore(world, folder));
        downloader = new SceneObject("Login").AddComponent<AssetDownloader>(it => it.contentUrl = host.Address);
        downloader.onServerRespond = code => told.Add($"code {code}");
        downloader.onDownloadedVersionInfo = () => told.Add("servers");
        downloader.onGetDownloadSize = size => told.Add($"size {size}");
        downloader.onStartDownload = () => told.Add("start");
        downloader.onProgressDownload = fraction => told.Add($"progress {fraction}");
        downloader.onCompletedDownload = () => told.Add("complete");
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Runs frames of 0.1 s, so 0.5 gives five frames.
    /// </summary>
    private void Step(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.1f) world.Step(0);
    }

    /// <summary>
    /// Publishes a manifest with one bundle. Without a hash argument the real SHA-256 is used;
    /// passing another one makes the downloaded bundle fail its check.
    /// </summary>
    private void Offer(byte[] bundle, string? hash = null)
    {
        hash ??= Convert.ToHexString(SHA256.HashData(bundle));
        answers["/bundles/manifest.json"] = $$"""{"bundles":[{"label":"ui","size":{{bundle.Length}},"sha256":"{{hash}}"}]}""";
        answers["/bundles/ui.zip"] = new TestAnswer(bundle);
    }

    private static byte[] Pack(string entry)
    {
        using var memory = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this using has to end
        // before the bytes are read. It closes the stream as well, but ToArray still works on a
        // closed MemoryStream.
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create)) zip.CreateEntry(entry);
        return memory.ToArray();
    }

    [Fact]
    public void The_first_server_group_that_matches_the_operating_system_and_version_is_used()
    {
        answers["/info/version.gvs"] = Versions;
        answers["/info/server.gvs"] = """[{"kind":"live","servers":[{"type":"global","country":"KR,US"}]}]""";
        downloader.StartDownloadVersion();
        Step(1);

        Assert.Equal(["servers"], told);
        Assert.Equal("live", ClientLocalDataStore.Instance.ServerKind);
        // The country list arrives as one text, "KR,US", and is split at the comma.
        Assert.Equal(["KR", "US"], ClientLocalDataStore.Instance.GetServerInfos("live")!.servers.Single().counties);
    }

    [Fact]
    public void An_unsupported_game_version_is_reported_once_and_checked_again_regularly()
    {
        world.Service<Application>().Version = "9.9";
        answers["/info/version.gvs"] = Versions;
        downloader.StartDownloadVersion();
        Step(10);

        Assert.Equal([$"code {(int)ServerErrorCode.INVALID_CLIENT_VERSION}"], told);
        // At least two requests within 10 s show that the check is repeated, and at most five show
        // that it doesn't happen in each frame. The error code must still be reported only once.
        Assert.InRange(paths.Count, 2, 5);
    }

    /// <summary>
    /// Breaks one of the two lists in two ways, first with status 500 and then with a body that
    /// isn't JSON. Neither may trigger a callback, and the downloader has to recover without being
    /// started again.
    /// </summary>
    [Theory]
    [InlineData("/info/version.gvs")]
    [InlineData("/info/server.gvs")]
    public void A_version_or_server_list_that_cannot_be_downloaded_or_read_is_requested_again(string broken)
    {
        answers["/info/version.gvs"] = Versions;
        answers["/info/server.gvs"] = "[]";
        var good = answers[broken];
        answers[broken] = 500;
        downloader.StartDownloadVersion();
        Step(0.5f);
        answers[broken] = "<html>";
        Step(1);
        Assert.Empty(told);

        answers[broken] = good;
        Step(3);
        Assert.Equal(["servers"], told);
    }

    [Fact]
    public void A_failed_request_for_the_download_size_is_retried()
    {
        downloader.GetDownloadSize();
        Step(2);
        Assert.Empty(told);

        // GetDownloadSize isn't called again: the manifest appears on the server, and the pending
        // retry has to find it.
        Offer(Pack("Assets/A.txt"));
        Step(3);
        Assert.StartsWith("size ", told.Single());
    }

    [Fact]
    public void A_failed_content_download_is_offered_again()
    {
        var bundle = Pack("Assets/A.txt");
        // The hash doesn't belong to the bundle, so the download runs but is rejected. Instead of
        // completing, the downloader reports the full size again, so that the player can retry.
        Offer(bundle, hash: new string('0', 64));
        downloader.GetDownloadSize();
        Step(0.5f);
        // Drops the size message, so that told holds only what DownloadAsset causes.
        told.Clear();
        downloader.DownloadAsset();
        Step(0.5f);
        Assert.Equal(["start", $"size {bundle.Length}"], told.Where(text => !text.StartsWith("progress")));

        Offer(bundle);
        downloader.GetDownloadSize();
        Step(0.5f);
        told.Clear();
        downloader.DownloadAsset();
        Step(0.5f);
        Assert.Equal("start", told[0]);
        Assert.Equal(["progress 1", "complete"], told[^2..]);

        downloader.GetDownloadSize();
        Step(0.5f);
        told.Clear();
        downloader.DownloadAsset();
        // The bundle is already stored, so the download completes within the call, without a
        // frame, a start or any progress.
        Assert.Equal(["complete"], told);
    }

    [Fact]
    public void Fonts_are_loaded_again_only_after_a_download()
    {
        Offer(Pack("Assets/A.txt"));
        // The order matters: the first call downloads the bundle and resets the flag, and the
        // second finds it already stored and leaves the flag alone.
        Assert.False(AreFontsKept());
        Assert.True(AreFontsKept());

        bool AreFontsKept()
        {
            PrefabFontHelper.Instance.preloaded = true;
            downloader.GetDownloadSize();
            Step(0.5f);
            downloader.DownloadAsset();
            Step(0.5f);
            return PrefabFontHelper.Instance.preloaded;
        }
    }
}
