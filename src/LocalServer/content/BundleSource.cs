using System.IO.Compression;
using System.Security.Cryptography;
using Engine;

namespace Karvex.LocalServer.Content;

/// <summary>Packs the game's content into one zip file (bundle) per content label. Deletes the bundles when the server stops.</summary>
internal sealed class BundleSource : IDisposable
{
    private static readonly DateTimeOffset Undated = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly string folder;

    public BundleSource(IReadOnlyList<string> contentFolders, string? dataFolder)
    {
        folder = MakeFolder(dataFolder);
        var index = new ContentIndex(contentFolders);
        try
        {
            Manifest = new BundleManifest { bundles = [.. index.Rules.Labels.Select(label => Pack(index, label)).OfType<BundleInfo>()] };
        }
        catch (IOException)
        {
            Dispose(); // The disk is probably full, and the server needs space for the accounts.
            throw;
        }
    }

    public BundleManifest Manifest { get; }

    public void Dispose()
    {
        // The folder may be missing, because users and some systems delete files that look temporary.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the bundle's file for a request path such as "/bundles/LABEL.zip", or null if there is no such bundle.</summary>
    public string? Find(string path) =>
        Manifest.bundles.Exists(bundle => path == $"/bundles/{bundle.label}.zip") ? Path.Combine(folder, Path.GetFileName(path)) : null;

    /// <summary>Creates an empty folder in the server's data folder, because some systems delete temporary files that are a few days old.</summary>
    private static string MakeFolder(string? dataFolder)
    {
        if (dataFolder == null) return Directory.CreateTempSubdirectory("karvex-bundles-").FullName;
        var folder = Path.Combine(dataFolder, "bundles");
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true); // A killed server may have left its bundles.
        return Directory.CreateDirectory(folder).FullName;
    }

    private BundleInfo? Pack(ContentIndex index, string label)
    {
        var keys = index.KeysOf(label);
        if (keys.Count == 0) return null;
        var path = Path.Combine(folder, label + ".zip");
        using (var zip = ZipFile.Open(path, ZipArchiveMode.Create))
            foreach (var key in keys)
                if (index.TryFind(key, out var file)) Add(zip, file);
        using var packed = File.OpenRead(path);
        return new BundleInfo { label = label, size = packed.Length, sha256 = Convert.ToHexStringLower(SHA256.HashData(packed)) };
    }

    /// <summary>
    /// Adds a file with a fixed date. Otherwise, the bundle's hash would change whenever the server starts, and clients would download the same
    /// content again.
    /// </summary>
    private static void Add(ZipArchive zip, ContentFile file)
    {
        var entry = zip.CreateEntry(file.Key[..(file.Key.LastIndexOf('/') + 1)] + Path.GetFileName(file.Path));
        entry.LastWriteTime = Undated;
        using var from = File.OpenRead(file.Path);
        using var to = entry.Open();
        from.CopyTo(to);
    }
}
