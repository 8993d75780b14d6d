using System.Security.Cryptography;
using System.Text.Json;

namespace Engine;

/// <summary>The accounts that were created on this machine. The <see cref="SecretStore"/> contains them and their private keys.</summary>
internal sealed class IdentityAccounts(SecretStore secrets)
{
    private const string SecretKey = "IdentityAccounts";

    /// <summary>All accounts, read from the store each time, because the store may have been reloaded.</summary>
    private List<Account> All => Read(secrets.Get(SecretKey));

    public IEnumerable<string> NamesOf(IdentityProvider provider) =>
        All.Where(account => account.Provider == provider).Select(account => account.Name);

    public IdentityUser? Find(string id) => All.Find(account => account.Id == id) is { } known ? UserOf(known) : null;

    /// <summary>
    /// Returns the account with this name, or creates it. An exact match takes precedence over a name that differs in case.
    /// </summary>
    public IdentityUser FindOrMake(IdentityProvider provider, string name)
    {
        var accounts = All;
        var chosen = Named(StringComparison.Ordinal) ?? Named(StringComparison.OrdinalIgnoreCase) ?? Make(provider, name);
        // Move the account to the front, because players can only select the first few accounts. They must type the names of the others.
        accounts.Remove(chosen);
        accounts.Insert(0, chosen);
        secrets.Set(SecretKey, JsonSerializer.Serialize(accounts));
        return UserOf(chosen);

        Account? Named(StringComparison comparison) =>
            accounts.Find(account => account.Provider == provider && string.Equals(account.Name, name, comparison));
    }

    public string MakeToken(IdentityUser user, DateTime utcNow)
    {
        using var key = ECDsa.Create();
        key.ImportPkcs8PrivateKey(All.Find(account => account.Id == user.Id)!.PrivateKey, out _);
        return IdentityToken.Create(key, user.Provider, user.Name, utcNow);
    }

    private static Account Make(IdentityProvider provider, string name)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        return new(IdentityToken.IdOf(key), provider, name, key.ExportPkcs8PrivateKey());
    }

    private static IdentityUser UserOf(Account account) => new(account.Id, account.Provider, account.Name);

    private static List<Account> Read(string text)
    {
        try
        {
            return text.Length == 0 ? [] : JsonSerializer.Deserialize<List<Account>>(text) ?? [];
        }
        catch (JsonException)
        {
            Log.Error("The accounts of this machine cannot be read.");
            return [];
        }
    }

    private sealed record Account(string Id, IdentityProvider Provider, string Name, byte[] PrivateKey);
}
