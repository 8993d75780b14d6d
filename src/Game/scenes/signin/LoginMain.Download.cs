using System.Globalization;

namespace Karvex.Scenes;

/// <summary>Versions, servers and content. The downloader repeats what fails.</summary>
public sealed partial class LoginMain
{
    private const long Megabyte = 1 << 20;

    private void ListenToDownloader()
    {
        assetDownloader.onServerRespond = OnServerRespond;
        assetDownloader.onDownloadedVersionInfo = OnDownloadedVersionInfo;
        assetDownloader.onStartGetDownloadSize = loadingWindow.OpenWindow;
        assetDownloader.onGetDownloadSize = OnGetDownloadSize;
        assetDownloader.onStartDownload = () => loginWindow.loadingProgress.IsActive = true;
        assetDownloader.onProgressDownload = rate => loginWindow.loadingProgressBar.FillAmount = rate;
        assetDownloader.onCompletedDownload = OnCompletedDownload;
    }

    private void DelayGetDownloadSize() => assetDownloader.StartDownloadVersion();

    private void OnDownloadedVersionInfo()
    {
        // It may still say that this version is served no more.
        confirmWindow.CloseWindow();
        assetDownloader.GetDownloadSize();
    }

    private void OnGetDownloadSize(long size)
    {
        loadingWindow.CloseWindow();
        if (size < 1) assetDownloader.DownloadAsset();
        else
            // There is no game without its content: "no" asks again.
            Ask(string.Format(CultureInfo.InvariantCulture, Text("Popup_DLC_Download_Desc"), Math.Max(1, size / Megabyte)),
                assetDownloader.DownloadAsset, assetDownloader.GetDownloadSize);
    }
}
