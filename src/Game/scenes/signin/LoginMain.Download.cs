using System.Globalization;

namespace Karvex.Scenes;

/// <summary>Downloads the versions, the server list and the content. Failed requests are retried automatically.</summary>
/// <remarks>If the content download fails, the player is asked to confirm the download of the rest.</remarks>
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
        // This call also closes the message that the client version is no longer supported, if the message is still open.
        StopAwaitingServer();
        assetDownloader.GetDownloadSize();
    }

    private void OnStartGetDownloadSize()
    {
        ShowOverAll(loadingWindow);
        AwaitServer();
    }

    private void OnGetDownloadSize(long size)
    {
        StopAwaitingServer();
        loadingWindow.CloseWindow();
        if (size < 1) assetDownloader.DownloadAsset();
        else
            // Ask again if the player answers "no", because the game can't run without its content.
            Ask(string.Format(CultureInfo.InvariantCulture, Text("Popup_DLC_Download_Desc"), Math.Max(1, size / Megabyte)),
                assetDownloader.DownloadAsset, assetDownloader.GetDownloadSize);
    }
}
