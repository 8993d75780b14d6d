using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>With the content at hand: the player's country, which decides the server, then tables, windows and music.</summary>
public sealed partial class LoginMain
{
    private void OnCompletedDownload()
    {
        commonObject = CommonObject.FindOrCreate();
        Server.SetIpAddress(Device.GetCurrentServerInfo()?.commonserver ?? ServerAddresses.GameServer);
        Server.SetObserver(this);
        Server.onServerRespond = OnServerRespond;
        Server.GetCountry();
    }

    public override void OnGetCountry(GetCountryResponse answer)
    {
        Device.Country = answer.country;
        loginWindow.loadingProgress.IsActive = false;
        Init();
    }

    private void Init()
    {
        LoadDesignData();
        Server.SetIpAddress(CodeHelper.GetCurrentServerIpAddress());
        windowController.InitLogin(dataStore, loginEventHandler, uiCanvas);
        windowController.InitCommon(loginEventHandler, dataStore, uiCanvas.Camera, uiCanvas);
        soundPlayer.PlayBGM(uiAudioBGMSource, bgmName, loop: true);
        StartSignIn(commonObject.IdentityConnector);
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
        if (error == ServerErrorCode.INVALID_CLIENT_VERSION) confirmWindow.SetOnlyAnswer(Text(error.ToString()), Text("GoToStore"), CodeHelper.GoToStore);
        else confirmWindow.SetOnlyAnswer(Text(error.ToString()), Text("Retry"), () => CloseAnd(Server.GetCountry));
        ShowConfirmWindow();
    }
}
