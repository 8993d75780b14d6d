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
    /// The entry id, which identifies the payment for a battle. The client creates the id when the player starts a battle and uses it until the first
    /// fight begins. If the same id arrives again, the server doesn't charge the player twice. If the server has started a battle without the client
    /// knowing, it refunds the price when the client loads the account with this id.
    /// </summary>
    public const string Entry = "Battle-Entry";
}
