namespace Engine;

/// <summary>A local replacement for the sign-in services of a phone. All tasks complete on the main thread in a later frame.</summary>
public sealed class IdentityService
{
    private const string UserKey = "IdentityUser";

    private readonly World world;
    private readonly KeyValueStore store;
    private readonly IdentityAccounts accounts;

    public IdentityService(World world)
    {
        this.world = world;
        store = world.Service<KeyValueStore>();
        accounts = new(world.Service<SecretStore>());
    }

    public event Action? UserChanged;

    /// <summary>The user who is signed in, or null. The user stays signed in between runs.</summary>
    public IdentityUser? CurrentUser => accounts.Find(store.GetText(UserKey));

    /// <summary>
    /// Asks the player for an account name. Returns null if the player cancels the sign-in. Arguments: the provider and its existing
    /// account names.
    /// </summary>
    public Func<IdentityProvider, IReadOnlyList<string>, Task<string?>> ChooseAccount { get; set; } =
        static (provider, known) => Task.FromResult<string?>(known.FirstOrDefault() ?? $"{provider} player");

    /// <summary>The error message with which all tasks fail, or null if they succeed. Meant for tests.</summary>
    public string? Fault { get; set; }

    public Task Initialize() => Answer();

    /// <summary>Simulates the request that checks whether the current user is still valid.</summary>
    public Task Reload() => Answer();

    /// <summary>Creates a new token for the current user.</summary>
    public async Task<string> GetToken()
    {
        await Answer();
        return accounts.MakeToken(CurrentUser ?? throw new InvalidOperationException("Nobody is signed in."), world.Clock.UtcNow);
    }

    public async Task<IdentityUser> SignIn(IdentityProvider provider)
    {
        await Answer();
        var name = await ChooseAccount(provider, [.. accounts.NamesOf(provider)]) ?? throw new OperationCanceledException();
        return SetUser(accounts.FindOrMake(provider, name))!;
    }

    public void SignOut() => SetUser(null);

    /// <summary>Makes a previous user the current user again, or signs out if the user is null.</summary>
    public void Return(IdentityUser? user) => SetUser(user);

    private async Task Answer()
    {
        await world.Clock.Delay(0);
        if (Fault != null) throw new InvalidOperationException(Fault);
    }

    private IdentityUser? SetUser(IdentityUser? user)
    {
        if (CurrentUser == user) return user;
        store.Set(UserKey, user?.Id ?? "");
        store.Flush();
        UserChanged?.Invoke();
        return user;
    }
}
