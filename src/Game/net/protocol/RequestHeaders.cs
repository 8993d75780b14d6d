namespace Karvex.Server.Protocol;

/// <summary>What a request says of itself, beside its record.</summary>
public static class RequestHeaders
{
    /// <summary>Of the client's making. The server does what is asked under one key only once, and gives the same answer again.</summary>
    public const string Key = "Idempotency-Key";

    /// <summary>
    /// The client has heard of no blow yet in the battle that was begun under this entry. So nobody pays for it twice, and the account brings
    /// back what was paid for a battle of which the client does not know.
    /// </summary>
    public const string Entry = "Battle-Entry";
}
