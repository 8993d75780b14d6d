using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// The steps after the download: find out the player's country, which determines the default server, and load the tables, windows and music.
/// </summary>
public sealed partial class LoginMain
{
    private void OnCompletedDownload()
    {
        FindCommonObject();
        Server.SetIpAddress(Device.GetCurrentServerInfo()?.commonserver ?? ServerAddresses.GameServer);
        Server.SetObserver(this);
        Server.onServerRespond = OnServerRespond;
        AwaitCountry();
    }

    public override void OnGetCountry(GetCountryResponse response)
    {
        StopAwaitingServer();
        Device.Country = response.country;
        loginWindow.loadingProgress.IsActive = false;
        Init();
    }

    private void Init()
    {
        if (!LoadDesignData())
        {
            DeleteBrokenContent();
            return;
        }

        Server.SetIpAddress(CodeHelper.GetCurrentServerIpAddress());
        windowController.InitLogin(dataStore, loginEventHandler, uiCanvas);
        windowController.InitCommon(loginEventHandler, dataStore, uiCanvas.Camera, uiCanvas);
        soundPlayer.PlayBGM(uiAudioBGMSource, bgmName, loop: true);
        StartSignIn(commonObject.IdentityConnector);
    }

    /// <summary>Deletes the downloaded content, so that the next start downloads it again.</summary>
    private void DeleteBrokenContent()
    {
        World.Service<BundleStore>().Discard();
        // Use the texts that ship with the program, because the downloaded texts may be corrupt.
        Data.PreloadText();
        confirmWindow.SetOnlyAnswer(Text("BrokenGameData"), Text("QuitApplication"), World.Service<Application>().Quit);
        ShowQuestion();
    }

    private void OnServerRespond(int error)
    {
        if (error == 0) return;
        if (windowController.GetWindowType<UICommonMessageWindow>() == null)
        {
            ShowStartUpError((ServerErrorCode)error);
            return;
        }

        windowController.OpenErrorMessagePopup(error);
        // Show the prompt to touch the screen, because a touch lets a player who isn't signed in choose how to sign in.
        loginWindow.ShowTouchToScreen(true);
    }

    /// <summary>Handles errors that occur before the sign-in. Repeats the request for the player's country after a connection error.</summary>
    private void ShowStartUpError(ServerErrorCode error)
    {
        if (error is ServerErrorCode.CANNOT_CONNECT_SERVER or ServerErrorCode.NO_REACHABLE_NETWORK)
        {
            CallLater(nameof(AskCountry), CountryPause);
            return;
        }

        // Keep this error on the screen, because the player can't sign in without a supported version and a known country.
        CancelCalls(nameof(ShowNoResponse));
        if (error == ServerErrorCode.INVALID_CLIENT_VERSION)
            confirmWindow.SetOnlyAnswer(Text(error.ToString()), Text("GoToStore"), CodeHelper.GoToStore);
        else confirmWindow.SetOnlyAnswer(ServerErrorText.Of(error), Text("Retry"), () => CloseAnd(AwaitCountry));
        ShowQuestion();
    }
}
