using Engine;

namespace Karvex.Server;

/// <summary>
/// Finds the servers that support this client version, and downloads missing content. Call <see cref="StartDownloadVersion"/>,
/// <see cref="GetDownloadSize"/> and <see cref="DownloadAsset"/> in this order.
/// </summary>
public sealed partial class AssetDownloader : Component
{
    // The pause after the first failed attempt, in seconds. Each further failure doubles the pause, so that the host isn't overloaded.
    private const float FirstPause = 1;
    private const float LongestPause = 8;

    private static readonly string[] groupNames =
    [
        "material", "character", "design", "prefab", "effect", "scene", "projectile", "ui", "texture", "ui_effect", "sound", "atlas_bg",
    ];

    public Action? onStartGetDownloadSize;
    public Action<long>? onGetDownloadSize;
    public Action? onCompletedDownload;
    public Action? onStartDownload;
    public Action<float>? onProgressDownload;
    public Action? onDownloadedVersionInfo;

    public string contentUrl = ServerAddresses.Content;

    /// <summary>The size of the content that is still missing, in bytes, according to the last successful query.</summary>
    private long totalDownloadSize;

    private double nextAttempt;

    private BundleStore Bundles => World.Service<BundleStore>();

    public void StartDownloadVersion() => StartRoutine(DownloadVersion());

    public void GetDownloadSize()
    {
        onStartGetDownloadSize?.Invoke();
        StartRoutine(QuerySize());
    }

    public void DownloadAsset() => StartRoutine(Download());

    /// <summary>Retries a failed query now, instead of after the pause between two queries.</summary>
    public void TryNow() => nextAttempt = 0;

    private Wait Pause(float seconds)
    {
        nextAttempt = World.Clock.UnscaledTime + seconds;
        return Wait.Until(() => World.Clock.UnscaledTime >= nextAttempt);
    }

    /// <summary>Queries the size of the missing content. Retries failed queries, because they must not be mistaken for a size of 0.</summary>
    private IEnumerator<Wait> QuerySize()
    {
        var query = Bundles.QuerySize(contentUrl, groupNames);
        yield return Wait.For(query);
        for (var pause = FirstPause; !query.Succeeded; pause = Math.Min(2 * pause, LongestPause))
        {
            yield return Pause(pause);
            query = Bundles.QuerySize(contentUrl, groupNames);
            yield return Wait.For(query);
        }

        totalDownloadSize = query.Size;
        onGetDownloadSize?.Invoke(totalDownloadSize);
    }

    /// <summary>Downloads the missing content.</summary>
    private IEnumerator<Wait> Download()
    {
        if (totalDownloadSize == 0)
        {
            onCompletedDownload?.Invoke();
            yield break;
        }

        onStartDownload?.Invoke();
        var download = Bundles.Download(contentUrl, groupNames);
        while (!download.IsDone)
        {
            if (download.Fraction < 1) onProgressDownload?.Invoke(download.Fraction);
            yield return Wait.Frame;
        }

        download.Release();
        if (!download.Succeeded)
        {
            // Query the size of the remaining content, so that the player can continue the download.
            GetDownloadSize();
            yield break;
        }

        // The fonts of the sign-in screen are older than the download, which can contain new letters and word lists.
        PrefabFontHelper.Instance.preloaded = false;
        onProgressDownload?.Invoke(1);
        onCompletedDownload?.Invoke();
    }
}
