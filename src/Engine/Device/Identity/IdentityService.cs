namespace Engine;

/// <summary>
/// Stands in for the sign-in services of a phone. Accounts are made on this machine; who signed in is remembered between runs.
/// Tasks end on the main thread in a later frame: with a result, cancelled, or with a fault.
/// </summary>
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

    public IdentityUser? CurrentUser => accounts.Find(store.GetText(UserKey));

    /// <summary>Asks a person for an account name, with those known; none cancels. Without a window it answers at once.</summary>
    public Func<IdentityProvider, IReadOnlyList<string>, Task<string?>> ChooseAccount { get; set; } =
        static (provider, known) => Task.FromResult<string?>(known.FirstOrDefault() ?? $"{provider} player");

    /// <summary>Has every task fail with this text.</summary>
    public string? Fault { get; set; }

    public Task Initialize() => Answer();

    /// <summary>Asks the service whether the remembered user still stands.</summary>
    public Task Reload() => Answer();

    /// <summary>A new token of the current user, never an old one.</summary>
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

    /// <summary>Somebody who was signed in before, or nobody.</summary>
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
