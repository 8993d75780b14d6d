using System.Globalization;

namespace Karvex.Scenes;

/// <summary>Versions, servers and content. The downloader repeats what fails; a server that stays silent is told of.</summary>
public sealed partial class LoginMain
{
    private const long Megabyte = 1 << 20;

    private void ListenToDownloader()
    {
        assetDownloader.onServerRespond = OnServerRespond;
        assetDownloader.onDownloadedVersionInfo = OnDownloadedVersionInfo;
        assetDownloader.onStartGetDownloadSize = OnStartGetDownloadSize;
        assetDownloader.onGetDownloadSize = OnGetDownloadSize;
        assetDownloader.onStartDownload = () => loginWindow.loadingProgress.IsActive = true;
        assetDownloader.onProgressDownload = rate => loginWindow.loadingProgressBar.FillAmount = rate;
        assetDownloader.onCompletedDownload = OnCompletedDownload;
    }

    private void DelayGetDownloadSize()
    {
        AwaitServer();
        assetDownloader.StartDownloadVersion();
    }

    private void OnDownloadedVersionInfo()
    {
        // Also when it still says that this version is served no more.
        HearServer();
        assetDownloader.GetDownloadSize();
    }

    private void OnStartGetDownloadSize()
    {
        ShowOverAll(loadingWindow);
        AwaitServer();
    }

    private void OnGetDownloadSize(long size)
    {
        HearServer();
        loadingWindow.CloseWindow();
        if (size < 1) assetDownloader.DownloadAsset();
        else
            // There is no game without its content: "no" asks again.
            Ask(string.Format(CultureInfo.InvariantCulture, Text("Popup_DLC_Download_Desc"), Math.Max(1, size / Megabyte)),
                assetDownloader.DownloadAsset, assetDownloader.GetDownloadSize);
    }
}
