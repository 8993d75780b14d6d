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
    /// The entry id, which identifies the payment for a battle. If the player starts the battle again before its first fight, the client sends the
    /// same id, so the server doesn't charge the player twice. If the response to the battle start was lost, the client sends the id when it next
    /// loads the account, and the server refunds the price.
    /// </summary>
    public const string Entry = "Battle-Entry";
}
