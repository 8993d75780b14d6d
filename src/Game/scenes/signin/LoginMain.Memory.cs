using Engine;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>The memory of who played here is at fault, not the account: no new one is begun before the player wants it.</summary>
public sealed partial class LoginMain
{
    private bool isNewAccountWanted;

    private SecretStore Secrets => World.Service<SecretStore>();

    /// <summary>A missing file leaves no trace but the settings, which remember that a guest was signed in.</summary>
    private bool IsMemoryLost =>
        !isNewAccountWanted && (Secrets.Condition != FileCondition.Readable
            || Device is { LastLoginPlatformType: PlatformType.GUEST, IsAutoLogin: true, LastLoginGuestId: "" });

    private void TellLostMemory()
    {
        if (Secrets.Condition == FileCondition.Locked)
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLocked"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadMemory), Text("QuitApplication"), World.Service<Application>().Quit);
        else
            confirmWindow.SetAnswers(string.Format(Text("SignInMemoryLost"), Secrets.FilePath),
                Text("Retry"), () => CloseAnd(ReadMemory), Text("NewAccount"), () => CloseAnd(BeginAnew));
        ShowQuestion();
    }

    private void ReadMemory()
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
