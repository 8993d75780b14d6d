/*
 * Runs BundleStore against a local TestHost that serves a manifest and zip archives built from the
 * packed dictionary. The dictionary is read anew for each request, so a test changes what the
 * server offers just by editing it. Query and Download start an operation and step the world once,
 * which has to finish it. Text then looks an asset up in the world's current ContentSystem. Tests
 * query before they download, and installed bundles are kept in a temporary folder that each test
 * has to itself.
 */
using System.IO.Compression;
using System.Security.Cryptography;

namespace Engine.Tests;

public sealed class BundleStoreTests : IDisposable
{
    /// <summary>
    /// The labels asked for in each query and download. A label that the server does not offer,
    /// such as "ui" in the first test, is no error.
    /// </summary>
    private static readonly string[] Labels = ["design", "ui"];

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly World world = new(new WorldOptions { FixedStep = 1f / 60 });
    private readonly Dictionary<string, byte[]> packed = [];
    private readonly TestHost host;

    public BundleStoreTests()
    {
        // Apart from the manifest, a request is answered by its file name without extension, so
        // the rest of the bundle's path does not matter. Unknown names give 404.
        host = new TestHost(request => request.Path == "/bundles/manifest.json"
            ? RecordJson.Write(Manifest())
            : packed.TryGetValue(Path.GetFileNameWithoutExtension(request.Path), out var bytes) ? new TestAnswer(bytes) : 404);
        // The index is empty, so an asset can be found only after a bundle has supplied it.
        world.Provide(new ContentSystem(world, new ContentIndex()));
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Sizes and hashes are computed from the current bytes at each request, so a manifest matches
    /// what packed holds at that moment.
    /// </summary>
    private BundleManifest Manifest() => new()
    {
        bundles = [.. packed.Select(p =>
            new BundleInfo { label = p.Key, size = p.Value.Length, sha256 = Convert.ToHexString(SHA256.HashData(p.Value)) })],
    };

    private static byte[] Pack(string entry, string text)
    {
        using var memory = new MemoryStream();
        // The archive's directory is written when the ZipArchive is disposed, so this block has to
        // end before ToArray. That also closes the stream, but a closed MemoryStream still allows
        // ToArray.
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(zip.CreateEntry(entry).Open()))
            writer.Write(text);
        return memory.ToArray();
    }

    private BundleQuery Query(BundleStore store)
    {
        var query = store.QuerySize(host.Address, Labels);
        world.Step(0);
        Assert.True(query.IsDone);
        return query;
    }

    private BundleDownload Download(BundleStore store)
    {
        var download = store.Download(host.Address, Labels);
        world.Step(0);
        Assert.True(download.IsDone);
        return download;
    }

    private string? Text(string key) => world.Service<ContentSystem>().Load<TextAsset>(key)?.Text;

    [Fact]
    public void Missing_or_changed_content_bundles_are_downloaded_and_survive_a_restart()
    {
        packed["design"] = Pack("Assets/Data/A.txt", "one");
        packed["sound"] = Pack("Assets/Data/B.txt", "not asked for");
        var store = new BundleStore(world, folder);

        Assert.Equal((true, packed["design"].Length), (Query(store).Succeeded, (int)Query(store).Size));
        Assert.True(Download(store).Succeeded);
        Assert.Equal(("one", null), (Text("Assets/Data/A.txt"), Text("Assets/Data/B.txt")));
        Assert.Equal(0, Query(store).Size);

        packed["design"] = Pack("Assets/Data/A.txt", "two");
        // "two" is as long as "one", so the packed size may well be equal. The hash in the
        // manifest is what tells the versions apart.
        Assert.True(Query(store).Size > 0);
        Assert.True(Download(store).Succeeded);
        Assert.Equal("two", Text("Assets/Data/A.txt"));

        // Imitates a restart: a new ContentSystem knows no bundles, and the new store has to
        // supply them from the folder in its constructor, without a query or download. The
        // ContentSystem is replaced first so that the store fills the new one.
        world.Provide(new ContentSystem(world, new ContentIndex()));
        _ = new BundleStore(world, folder);
        Assert.Equal("two", Text("Assets/Data/A.txt"));
    }

    [Fact]
    public void Content_bundles_that_the_server_no_longer_offers_are_deleted()
    {
        (packed["design"], packed["ui"]) = (Pack("Assets/Data/A.txt", "old"), Pack("Assets/Data/B.txt", "offered"));
        var store = new BundleStore(world, folder);
        Query(store);
        Download(store);

        packed.Remove("design");
        // The query alone withdraws the bundle; no download follows it.
        Assert.Equal(0, Query(store).Size);
        Assert.Equal((null, "offered"), (Text("Assets/Data/A.txt"), Text("Assets/Data/B.txt")));
    }

    [Fact]
    public void Content_bundles_are_not_used_while_the_server_offers_none_but_need_no_second_download()
    {
        // The same bytes are offered again later. Packing anew could store another time in the
        // archive, which would change the hash and force a download.
        var offered = packed["design"] = Pack("Assets/Data/A.txt", "offered");
        var store = new BundleStore(world, folder);
        Query(store);
        Download(store);
        for (var time = 0; time < 2; time++)
        {
            packed.Clear();
            // Each query uses a new store, so what it knows about earlier downloads can come only
            // from the folder.
            Query(new BundleStore(world, folder));
            Assert.Null(Text("Assets/Data/A.txt"));

            packed["design"] = offered;
            Assert.Equal(0, Query(new BundleStore(world, folder)).Size);
            Assert.Equal("offered", Text("Assets/Data/A.txt"));
        }
    }

    [Fact]
    public void Content_bundles_that_are_corrupt_or_write_outside_their_folder_are_not_installed()
    {
        packed["design"] = Pack("Assets/Data/A.txt", "good");
        // From a bundle's own directory inside the folder, two levels up is the folder's parent,
        // where the test looks for the file below.
        packed["ui"] = Pack("../../outside.txt", "bad");
        var store = new BundleStore(world, folder);
        var all = Query(store).Size;

        // One bad bundle makes the download as a whole fail, yet the good one is installed.
        Assert.False(Download(store).Succeeded);
        Assert.Equal("good", Text("Assets/Data/A.txt"));
        Assert.False(File.Exists(Path.Combine(folder, "../outside.txt")));
        // Only the bad bundle is still missing, so the size is above 0 but less than that of both.
        Assert.InRange(Query(store).Size, 1, all - 1);

        packed["ui"] = Pack("Assets/Data/C.txt", "told");
        Assert.True(Query(store).Succeeded);
        // Flipping a bit after the query keeps the length, but the bytes no longer match the hash
        // that the query was told.
        packed["ui"][^1] ^= 1;
        Assert.False(Download(store).Succeeded);
        Assert.Null(Text("Assets/Data/C.txt"));
    }

    [Fact]
    public void Asking_for_the_download_size_fails_if_the_server_is_down_or_a_bundle_name_is_invalid()
    {
        var store = new BundleStore(world, folder);
        // The name is not among Labels, but it still makes the whole query fail.
        packed["../x"] = [1];
        Assert.False(Query(store).Succeeded);

        // Without a server the query must still be done after one step, because Query asserts
        // IsDone before the result is read.
        host.Dispose();
        Assert.False(Query(store).Succeeded);
    }
}
