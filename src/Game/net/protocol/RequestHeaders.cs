namespace Karvex.Server.Protocol;

/// <summary>The HTTP headers that the client adds to a request.</summary>
public static class RequestHeaders
{
    /// <summary>Identifies a request. If a request with the same key has already succeeded, the server repeats its response.</summary>
    public const string Key = "Idempotency-Key";

    /// <summary>Identifies the payment for a battle (the entry id). The server charges a player only once for each id.</summary>
    /// <remarks>If the response to a battle start is lost, the next account request sends the id, so that the server can refund the price.</remarks>
    public const string Entry = "Battle-Entry";
}
