using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// A signed token that proves an identity for about a day. Anyone can verify it, because the account id is the hash of the public key.
/// </summary>
public static class IdentityToken
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(10);

    /// <summary>
    /// The accepted difference between the clocks of client and server. A clock that is set for the wrong time zone can be off by many hours.
    /// </summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromDays(1);

    public static string Create(ECDsa key, IdentityProvider provider, string name, DateTime utcNow)
    {
        var claims = new Claims(provider, name, key.ExportSubjectPublicKeyInfo(), new DateTimeOffset(utcNow + Lifetime).ToUnixTimeSeconds());
        var body = Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(claims));
        return $"{body}.{Base64Url.EncodeToString(key.SignData(Encoding.ASCII.GetBytes(body), HashAlgorithmName.SHA256))}";
    }

    /// <summary>Returns the user who created the token, or null if the token is forged, malformed or expired.</summary>
    public static IdentityUser? Verify(string token, DateTime utcNow)
    {
        if (token.Split('.') is not [var body, var signature]) return null;
        try
        {
            var claims = JsonSerializer.Deserialize<Claims>(Base64Url.DecodeFromChars(body));
            if (claims?.Key == null || claims.Name == null) return null;
            var left = DateTimeOffset.FromUnixTimeSeconds(claims.ValidUntil).UtcDateTime - utcNow;
            if (left < -Tolerance || left > Lifetime + Tolerance) return null;
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(claims.Key, out _);
            var isGenuine = key.VerifyData(Encoding.ASCII.GetBytes(body), Base64Url.DecodeFromChars(signature), HashAlgorithmName.SHA256);
            return isGenuine ? new IdentityUser(IdOf(claims.Key), claims.Provider, claims.Name) : null;
        }
        catch (Exception fault) when (fault is FormatException or JsonException or CryptographicException or ArgumentException)
        {
            return null;
        }
    }

    public static string IdOf(ECDsa key) => IdOf(key.ExportSubjectPublicKeyInfo());

    private static string IdOf(byte[] publicKey) => Convert.ToHexStringLower(SHA256.HashData(publicKey).AsSpan(0, 16));

    private sealed record Claims(IdentityProvider Provider, string Name, byte[] Key, long ValidUntil);
}
