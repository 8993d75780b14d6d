using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>With the content at hand: the player's country, which decides the server, then tables, windows and music.</summary>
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

    public override void OnGetCountry(GetCountryResponse answer)
    {
        HearServer();
        Device.Country = answer.country;
        loginWindow.loadingProgress.IsActive = false;
        Init();
    }

    private void Init()
    {
        if (!LoadDesignData())
        {
            StopAtBrokenData();
            return;
        }

        Server.SetIpAddress(CodeHelper.GetCurrentServerIpAddress());
        windowController.InitLogin(dataStore, loginEventHandler, uiCanvas);
        windowController.InitCommon(loginEventHandler, dataStore, uiCanvas.Camera, uiCanvas);
        soundPlayer.PlayBGM(uiAudioBGMSource, bgmName, loop: true);
        StartSignIn(commonObject.IdentityConnector);
    }

    /// <summary>Without its download the next start fetches it anew.</summary>
    private void StopAtBrokenData()
    {
        World.Service<BundleStore>().Discard();
        // The texts may have been part of the damage.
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
        // Without an account, the touch lets the player sign in again.
        loginWindow.ShowTouchToScreen(true);
    }

    /// <summary>Nothing goes on without a served version and the player's country.</summary>
    private void ShowStartUpError(ServerErrorCode error)
    {
        if (error is ServerErrorCode.CANNOT_CONNECT_SERVER or ServerErrorCode.NO_REACHABLE_NETWORK)
        {
            CallLater(nameof(AskCountry), CountryPause);
            return;
        }

        CancelCalls(nameof(TellSilence));
        if (error == ServerErrorCode.INVALID_CLIENT_VERSION)
            confirmWindow.SetOnlyAnswer(Text(error.ToString()), Text("GoToStore"), CodeHelper.GoToStore);
        else confirmWindow.SetOnlyAnswer(ServerErrorText.Of(error), Text("Retry"), () => CloseAnd(AwaitCountry));
        ShowQuestion();
    }
}
