using Engine;

namespace Karvex.Server;

/// <summary>
/// Before the sign-in: which servers there are for this version, and what content is still missing. A component of the login
/// scene, with which all its attempts end. The login controller calls the three steps in order.
/// </summary>
public sealed partial class AssetDownloader : Component
{
    // Seconds between two attempts; the host must not be hammered.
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

    /// <summary>Bytes, from the last successful query.</summary>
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

    /// <summary>Ends the pause before the next attempt.</summary>
    public void TryNow() => nextAttempt = 0;

    private Wait Pause(float seconds)
    {
        nextAttempt = World.Clock.UnscaledTime + seconds;
        return Wait.Until(() => World.Clock.UnscaledTime >= nextAttempt);
    }

    /// <summary>Asks until it is answered: a failed query must not read as "nothing to download".</summary>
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

    /// <summary>A failed download is offered anew with what is still missing.</summary>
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
            GetDownloadSize();
            yield break;
        }

        onProgressDownload?.Invoke(1);
        onCompletedDownload?.Invoke();
    }
}
