using System.Security.Cryptography;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Terms, sign-in, account, and the touch that leads into the lobby.</summary>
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

    /// <summary>Until now the choice has stayed: the screen would only light up for a moment, and after a refusal the player chooses anew.</summary>
    public override void OnNotExistAccount()
    {
        Close<UISelectPlatformWindow>();
        base.OnNotExistAccount();
    }

    public override void OnGetAccount(GetAccountResponse answer)
    {
        base.OnGetAccount(answer);
        Close<UISelectPlatformWindow>();
        Close<UISetNicknameWindow>();
        loginWindow.ShowTouchToScreen(true);
    }

    public override void BackWindow(UIWindowBase window)
    {
        base.BackWindow(window);
        if (window is UISetNicknameWindow) ChooseAnew();
    }

    /// <summary>This sign-in belongs to nobody yet, and the player wants another one. The next start asks, too.</summary>
    private void ChooseAnew()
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
            // The touch may have gone past the terms.
            if (Device.IsCheckedTermOfUse && IsMemoryLost) TellLostMemory();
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
        // Guests need no such service.
        identity.onInitializeFailed = TryAutoSignIn;
        if (identity.IsInitialized) TryAutoSignIn();
        else identity.Initialize();
    }

    private void TryAutoSignIn()
    {
        if (!Device.IsCheckedTermOfUse) windowController.OpenWindowType<UIAgreeTermOfUseWindow>();
        else if (IsMemoryLost) TellLostMemory();
        else if (Device is { LastLoginPlatformType: PlatformType.GUEST, IsAutoLogin: true }) SignInAsGuest();
        else commonObject.IdentityConnector.AutoSignIn();
    }

    private void OpenPlatformChoice() => windowController.OpenWindowType<UISelectPlatformWindow>();

    private void OnGetIdToken(PlatformType platformType, string idToken) => Server.SignIn(platformType, "", idToken);

    /// <summary>The answer to a new guest's sign-in makes the device remember the id.</summary>
    private void SignInAsGuest() =>
        Server.SignIn(PlatformType.GUEST, Device.LastLoginGuestId is { Length: > 0 } known ? known : NewGuestId(), "");

    /// <summary>All that protects a guest's account, so nothing about it may be guessed.</summary>
    private static string NewGuestId() => new Guid(RandomNumberGenerator.GetBytes(16)).ToString();
}
