using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// The way to the sign-in services. Tokens go to the callbacks and nowhere else. The callbacks belong to the scene that set
/// them; a token that comes after <see cref="Finalze"/> is dropped.
/// </summary>
public sealed class IdentityConnector : Component
{
    public Action? onInitialized;

    /// <summary>A fresh token, and where it comes from; NONE for the user remembered from earlier.</summary>
    public Action<PlatformType, string>? onGetIdToken;

    /// <summary>Nobody is remembered, or the service does not vouch for who is.</summary>
    public Action? onAutoSignInFailed;

    /// <summary>The service will not work in this run.</summary>
    public Action? onInitializeFailed;

    /// <summary>Asks people; a run without them takes the answer set beforehand.</summary>
    public UIAccountChooser? accountChooser;

    public bool IsInitialized { get; private set; }

    /// <summary>Who comes back when somebody else was asked for in vain.</summary>
    private IdentityUser? owner;

    private IdentityService Service => World.Service<IdentityService>();

    protected override void OnCreate()
    {
        if (accountChooser == null) return;
        accountChooser.Init();
        if (World.Options.FixedStep == null) Service.ChooseAccount = accountChooser.Ask;
    }

    /// <summary>Nobody before the initialisation.</summary>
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

    /// <summary>The present user belongs to the account that plays, or has been remembered for the next one.</summary>
    public void KeepUser() => owner = Service.CurrentUser;

    /// <summary>Else the next start would bring the account of somebody who could not be linked to this one.</summary>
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

    /// <summary>A failure shows when the token is asked for.</summary>
    private IEnumerator<Wait> Reload()
    {
        yield return Wait.For(Service.Reload());
        SendToken(PlatformType.NONE, () => onAutoSignInFailed?.Invoke());
    }

    /// <summary>Somebody who cancels is told nothing.</summary>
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
