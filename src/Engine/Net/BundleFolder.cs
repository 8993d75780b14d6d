using System.IO.Compression;
using System.Security.Cryptography;

namespace Engine;

/// <summary>
/// The folder of downloaded content bundles, with a subfolder for each. Bundles are unpacked elsewhere first, so incomplete ones are never
/// visible.
/// </summary>
internal sealed class BundleFolder(string folder)
{
    /// <summary>The file in a bundle's folder that contains the hash of the packed bundle.</summary>
    private const string HashFile = "bundle.sha256";
    private const string Aside = ".part";

    private readonly string unused = folder + ".unused";

    public IEnumerable<string> Installed =>
        Directory.Exists(folder)
            ? Directory.GetDirectories(folder).Where(path => !path.EndsWith(Aside)).Order(StringComparer.Ordinal)
            : [];

    public bool Has(BundleInfo bundle)
    {
        var hash = Path.Combine(PlaceOf(bundle), HashFile);
        return File.Exists(hash) && IsHash(bundle, File.ReadAllText(hash));
    }

    public async Task Fetch(string host, BundleInfo bundle, BundleDownload download)
    {
        Directory.CreateDirectory(folder);
        var packed = PlaceOf(bundle) + ".zip" + Aside;
        var url = $"{host}/bundles/{bundle.label}.zip";
        await FileDownload.Run(url, packed, bundle.size, download.Count, download.Stop.Token);
        await Check(bundle, packed);
        Install(bundle, packed);
    }

    public void Clear() => DeleteFolder(folder);

    /// <summary>
    /// Deletes all bundles that aren't in the manifest. If the manifest is empty, only moves them to another folder, because the server may have
    /// been started without its content by mistake. Moves them back when the server offers content again.
    /// </summary>
    /// <returns>Whether the installed bundles have changed.</returns>
    public bool Follow(BundleManifest manifest)
    {
        var before = Installed.ToList();
        try
        {
            if (manifest.bundles.Count == 0) MoveFolder(folder, unused);
            else if (!Directory.Exists(folder)) MoveFolder(unused, folder);
            foreach (var unlisted in Installed.Except(manifest.bundles.Select(PlaceOf)).ToList()) DeleteFolder(unlisted);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Only log the error, because the player can also play with the old content.
            Log.Warning($"Old content could not be deleted: {fault.Message}");
        }

        return !before.SequenceEqual(Installed);
    }

    private static async Task Check(BundleInfo bundle, string packed)
    {
        await using var file = File.OpenRead(packed);
        var hash = Convert.ToHexString(await SHA256.HashDataAsync(file));
        if (!IsHash(bundle, hash))
            throw new InvalidDataException($"Bundle \"{bundle.label}\" has SHA-256 {hash}, expected {bundle.sha256}.");
    }

    private void Install(BundleInfo bundle, string packed)
    {
        var place = PlaceOf(bundle);
        DeleteFolder(place + Aside);
        ZipFile.ExtractToDirectory(packed, place + Aside); // Throws if a packed file would be written outside this folder.
        File.WriteAllText(Path.Combine(place + Aside, HashFile), bundle.sha256);
        DeleteFolder(place);
        Directory.Move(place + Aside, place);
        File.Delete(packed);
    }

    private string PlaceOf(BundleInfo bundle) => Path.Combine(folder, bundle.label);

    private static bool IsHash(BundleInfo bundle, string hash) => hash.Equals(bundle.sha256, StringComparison.OrdinalIgnoreCase);

    private static void MoveFolder(string from, string to)
    {
        if (!Directory.Exists(from)) return;
        DeleteFolder(to);
        Directory.Move(from, to);
    }

    private static void DeleteFolder(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }
}
