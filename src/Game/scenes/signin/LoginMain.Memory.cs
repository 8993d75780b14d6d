using Engine;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>
/// Handles lost or unreadable sign-in data. The account itself still exists, so a new one is created only if the player asks for it.
/// </summary>
public sealed partial class LoginMain
{
    private bool isNewAccountWanted;

    private SecretStore Secrets => World.Service<SecretStore>();

    /// <summary>Whether the sign-in data is lost or unreadable. If its file is missing, only the settings show that a guest was signed in.</summary>
    private bool IsSignInDataLost =>
        !isNewAccountWanted && (Secrets.Condition != FileCondition.Readable
            || Device is { LastLoginPlatformType: PlatformType.GUEST, IsAutoLogin: true, LastLoginGuestId: "" });

    private void ShowLostSignInData()
    {
        if (Secrets.Condition == FileCondition.Locked)
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLocked"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadSignInData), Text("QuitApplication"), World.Service<Application>().Quit);
        else
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLost"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadSignInData), Text("NewAccount"), () => CloseAnd(BeginAnew));
        ShowQuestion();
    }

    private void ReadSignInData()
    {
        Secrets.Read();
        TryAutoSignIn();
    }

    private void BeginAnew()
    {
        isNewAccountWanted = true;
        OpenPlatformChoice();
    }
}
