using Engine;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>Handles lost or unreadable sign-in data. The account still exists, so a new one is created only at the player's request.</summary>
public sealed partial class LoginMain
{
    private bool isNewAccountWanted;

    private SecretStore Secrets => World.Service<SecretStore>();

    /// <summary>Whether the sign-in data is lost or unreadable.</summary>
    private bool IsSignInDataLost =>
        !isNewAccountWanted && (Secrets.Condition != FileCondition.Readable
            // If the file is missing, only the settings show that a guest was signed in.
            || Device is { LastLoginPlatformType: PlatformType.GUEST, IsAutoLogin: true, LastLoginGuestId: "" });

    private void ShowLostSignInData()
    {
        if (Secrets.Condition == FileCondition.Locked)
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLocked"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadSignInData), Text("QuitApplication"), World.Service<Application>().Quit);
        else
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLost"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadSignInData), Text("NewAccount"), () => CloseAnd(StartNewAccount));
        ShowQuestion();
    }

    private void ReadSignInData()
    {
        Secrets.Read();
        TryAutoSignIn();
    }

    private void StartNewAccount()
    {
        isNewAccountWanted = true;
        OpenPlatformChoice();
    }
}
