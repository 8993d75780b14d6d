using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Signs players in and out with the sign-in services. Tokens that arrive after <see cref="Finalze"/> are dropped.</summary>
public sealed class IdentityConnector : Component
{
    public Action? onInitialized;

    /// <summary>Raised with the platform and its new token. The platform is NONE if the user was signed in automatically.</summary>
    public Action<PlatformType, string>? onGetIdToken;

    /// <summary>Raised if the service isn't initialised, if no user is saved, or if the service gives no token for the saved user.</summary>
    public Action? onAutoSignInFailed;

    /// <summary>Raised if the service can't be initialised.</summary>
    public Action? onInitializeFailed;

    /// <summary>The window that asks the player for an account. Not used if the frame time is fixed, as it is in tests.</summary>
    public UIAccountChooser? accountChooser;

    public bool IsInitialized { get; private set; }

    /// <summary>The user to restore if signing in as another user fails.</summary>
    private IdentityUser? owner;

    private IdentityService Service => World.Service<IdentityService>();

    protected override void OnCreate()
    {
        if (accountChooser == null) return;
        accountChooser.Init();
        if (World.Options.FixedStep == null) Service.ChooseAccount = accountChooser.Ask;
    }

    /// <summary>Returns the signed-in user, or null if there is none or the service isn't initialised.</summary>
    public IdentityUser? GetIdentityUser() => IsInitialized ? Service.CurrentUser : null;

    public void Initialize() => StartRoutine(Await(Service.Initialize(), "The sign-in service does not start", () =>
    {
        IsInitialized = true;
        onInitialized?.Invoke();
    }, () => onInitializeFailed?.Invoke()));

    public void AutoSignIn()
    {
        if (GetIdentityUser() == null) onAutoSignInFailed?.Invoke();
        else StartRoutine(Reload());
    }

    public void OnSignInGoogle() => SignIn(IdentityProvider.Google, PlatformType.GOOGLE);

    public void SignInApple() => SignIn(IdentityProvider.Apple, PlatformType.APPLE);

    public void SendToken(PlatformType platformType) => SendToken(platformType, null);

    public void SignOut() => Service.SignOut();

    /// <summary>
    /// Remembers the current user for <see cref="ReturnToOwner"/>. Call this before a sign-in begins and after the server has accepted the user.
    /// </summary>
    public void KeepUser() => owner = Service.CurrentUser;

    /// <summary>Restores the previous user if a new user couldn't sign in or be linked. Otherwise, the next start would use the new user.</summary>
    public void ReturnToOwner() => Service.Return(owner);

    public void Finalze()
    {
        onGetIdToken = null;
        onInitialized = null;
        onAutoSignInFailed = null;
        onInitializeFailed = null;
    }

    private void SendToken(PlatformType platformType, Action? onFailed)
    {
        if (GetIdentityUser() == null) return;
        var token = Service.GetToken();
        StartRoutine(Await(token, "No token was given", () => onGetIdToken?.Invoke(platformType, token.Result), onFailed));
    }

    private void SignIn(IdentityProvider provider, PlatformType platform) =>
        StartRoutine(Await(Service.SignIn(provider), $"The sign-in with {provider} failed",
            () => SendToken(platform, ReturnToOwner), ReturnToOwner));

    /// <summary>Checks whether the service still accepts the saved user, and then requests a token.</summary>
    private IEnumerator<Wait> Reload()
    {
        yield return Wait.For(Service.Reload());
        // Ignore errors from the check, because the token request reports them as well.
        SendToken(PlatformType.NONE, () => onAutoSignInFailed?.Invoke());
    }

    /// <summary>Waits for a task, and then calls `then`, or `otherwise` if the task has failed or was cancelled.</summary>
    private static IEnumerator<Wait> Await(Task task, string failure, Action then, Action? otherwise = null)
    {
        yield return Wait.For(task);
        if (task.IsCompletedSuccessfully)
        {
            then();
            yield break;
        }

        if (task.Exception is { } fault) Log.Error($"{failure}: {fault.InnerException!.Message}");
        otherwise?.Invoke();
    }
}
