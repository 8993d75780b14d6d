using System.Security.Cryptography;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the terms of use, the sign-in and the account. After that, the player touches the screen to open the lobby.</summary>
public sealed partial class LoginMain
{
    public void OnClick_StartTermOfUse()
    {
        Close<UIAgreeTermOfUseWindow>();
        Device.IsCheckedTermOfUse = true;
        TryAutoSignIn();
    }

    public void OnClick_AllAgreeStartTermOfUse() => OnClick_StartTermOfUse();

    public void OnClick_PlatformBtn(PlatformType platformType)
    {
        if (platformType == PlatformType.GUEST) Ask(Text("GuestLoginWarningDesc"), SignInAsGuest);
        else if (platformType == PlatformType.GOOGLE) commonObject.IdentityConnector.OnSignInGoogle();
        else if (platformType == PlatformType.APPLE) commonObject.IdentityConnector.SignInApple();
    }

    /// <summary>Called when the player has signed in but has no account yet. Asks for a nickname.</summary>
    public override void OnNotExistAccount()
    {
        // Close the platform selection only now, because the player needs it again if the sign-in fails.
        Close<UISelectPlatformWindow>();
        base.OnNotExistAccount();
    }

    public override void OnGetAccount(GetAccountResponse response)
    {
        base.OnGetAccount(response);
        Close<UISelectPlatformWindow>();
        Close<UISetNicknameWindow>();
        loginWindow.ShowTouchToScreen(true);
    }

    public override void BackWindow(UIWindowBase window)
    {
        base.BackWindow(window);
        if (window is UISetNicknameWindow) ChoosePlatformAgain();
    }

    /// <summary>Signs out a user who hasn't created an account yet, and shows the sign-in options again.</summary>
    private void ChoosePlatformAgain()
    {
        Device.IsAutoLogin = false;
        commonObject.IdentityConnector.SignOut();
        commonObject.IdentityConnector.KeepUser();
        OpenPlatformChoice();
    }

    public void OnClick_TouchToScreen()
    {
        if (!State.IsAlreadyLogin())
        {
            // Do nothing until the player has accepted the terms of use. The touch may have been beside the window with the terms.
            if (Device.IsCheckedTermOfUse && IsSignInDataLost) ShowLostSignInData();
            else if (Device.IsCheckedTermOfUse) OpenPlatformChoice();
            return;
        }

        PlaySound(UISoundEffectType.Window_Normal);
        commonObject.IdentityConnector.Finalze();
        commonObject.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
    }

    private void StartSignIn(IdentityConnector identity)
    {
        identity.KeepUser();
        identity.onGetIdToken = OnGetIdToken;
        identity.onInitialized = TryAutoSignIn;
        identity.onAutoSignInFailed = OpenPlatformChoice;
        // Continue without the service if it can't be used, because guests can sign in without it.
        identity.onInitializeFailed = TryAutoSignIn;
        if (identity.IsInitialized) TryAutoSignIn();
        else identity.Initialize();
    }

    private void TryAutoSignIn()
    {
        if (!Device.IsCheckedTermOfUse) windowController.OpenWindowType<UIAgreeTermOfUseWindow>();
        else if (IsSignInDataLost) ShowLostSignInData();
        else if (Device is { LastLoginPlatformType: PlatformType.GUEST, IsAutoLogin: true }) SignInAsGuest();
        else commonObject.IdentityConnector.AutoSignIn();
    }

    private void OpenPlatformChoice() => windowController.OpenWindowType<UISelectPlatformWindow>();

    private void OnGetIdToken(PlatformType platformType, string idToken) => Server.SignIn(platformType, "", idToken);

    /// <summary>Signs in with the saved guest id, or with a new id, which is saved when the server has responded.</summary>
    private void SignInAsGuest() =>
        Server.SignIn(PlatformType.GUEST, Device.LastLoginGuestId is { Length: > 0 } known ? known : NewGuestId(), "");

    /// <summary>Creates a random guest id. The id alone protects a guest's account, so it must be impossible to guess.</summary>
    private static string NewGuestId() => new Guid(RandomNumberGenerator.GetBytes(16)).ToString();
}
