namespace Karvex.Server.Protocol;

/// <summary>The HTTP headers that the client adds to a request.</summary>
public static class RequestHeaders
{
    /// <summary>
    /// A unique key that the client creates for each request. If the server receives the same key again, it repeats the first response instead of
    /// executing the request twice.
    /// </summary>
    public const string Key = "Idempotency-Key";

    /// <summary>
    /// The id of a battle entry that hasn't been used yet, as far as the client knows. It prevents the player from paying twice for the same battle.
    /// If the server has started a battle that the client doesn't know about, it refunds the price when the account is loaded.
    /// </summary>
    public const string Entry = "Battle-Entry";
}
