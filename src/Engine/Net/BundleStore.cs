namespace Engine;

/// <summary>
/// Manages the content bundles on this machine and downloads missing ones. Files in a bundle replace shipped files with the same keys.
/// </summary>
public sealed class BundleStore
{
    private const float ManifestTimeout = 10;

    private readonly HttpService http;
    private readonly ContentSystem content;
    private readonly BundleFolder folder;
    private BundleManifest manifest = new();

    public BundleStore(World world, string folder)
    {
        http = world.Service<HttpService>();
        content = world.Service<ContentSystem>();
        this.folder = new BundleFolder(folder);
        ShowInstalled();
    }

    /// <summary>
    /// Queries how many bytes must still be downloaded for all these labels together. Also removes the bundles that the server no longer offers.
    /// </summary>
    public BundleQuery QuerySize(string host, IReadOnlyCollection<string> labels)
    {
        var query = new BundleQuery();
        http.Get($"{host}/bundles/manifest.json", ManifestTimeout).Then(response => query.Complete(ReadSize(response, labels)));
        return query;
    }

    /// <summary>
    /// Downloads the bundles that were missing in the last <see cref="QuerySize"/>. If a download fails, the bundles that are already
    /// complete are kept.
    /// </summary>
    public BundleDownload Download(string host, IReadOnlyCollection<string> labels)
    {
        var missing = Missing(labels);
        var download = new BundleDownload(missing.Sum(bundle => bundle.size));
        http.Start(host, async _ =>
        {
            foreach (var bundle in missing) await folder.Fetch(host, bundle, download);
            return "";
        }).Then(exchange =>
        {
            if (exchange.Error != null) Log.Error($"Content download: {exchange.Error}");
            ShowInstalled();
            download.Complete(exchange.Succeeded);
        });
        return download;
    }

    /// <summary>Deletes all bundles, for example because they are corrupt. The program then uses the content that it ships with.</summary>
    public void Discard()
    {
        folder.Clear();
        content.Refresh();
    }

    private long? ReadSize(HttpExchange response, IReadOnlyCollection<string> labels)
    {
        try
        {
            if (response.Error != null) throw new InvalidDataException(response.Error);
            manifest = BundleManifest.Read(response.Text);
            // Remove old bundles, because they would replace newer content that ships with the program.
            if (folder.Follow(manifest)) content.Refresh(folder.Installed.Except(content.Index.Folders));
            return Missing(labels).Sum(bundle => bundle.size);
        }
        catch (Exception fault) when (fault is InvalidDataException or System.Text.Json.JsonException)
        {
            Log.Error($"Content manifest: {fault.Message}");
            return null;
        }
    }

    private List<BundleInfo> Missing(IReadOnlyCollection<string> labels) =>
        manifest.bundles.FindAll(bundle => labels.Contains(bundle.label) && !folder.Has(bundle));

    private void ShowInstalled()
    {
        if (folder.Installed.ToList() is { Count: > 0 } installed) content.Refresh(installed.Except(content.Index.Folders));
    }
}
