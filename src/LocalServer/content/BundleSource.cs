using System.IO.Compression;
using System.Security.Cryptography;
using Engine;

namespace Karvex.LocalServer.Content;

/// <summary>Packs the game's content into one zip file (bundle) per content label, in a temporary folder.</summary>
internal sealed class BundleSource : IDisposable
{
    private static readonly DateTimeOffset Undated = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("karvex-bundles-").FullName;

    public BundleSource(IReadOnlyList<string> contentFolders)
    {
        var index = new ContentIndex(contentFolders);
        Manifest = new BundleManifest { bundles = [.. index.Rules.Labels.Select(label => Pack(index, label)).OfType<BundleInfo>()] };
    }

    public BundleManifest Manifest { get; }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Returns the bundle's file for a request path such as "/bundles/LABEL.zip", or null if there is no such bundle.</summary>
    public string? Find(string path) =>
        Manifest.bundles.Exists(bundle => path == $"/bundles/{bundle.label}.zip") ? Path.Combine(folder, Path.GetFileName(path)) : null;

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
