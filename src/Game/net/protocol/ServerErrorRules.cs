namespace Karvex.Server;

/// <summary>What a refusal means for whoever was refused.</summary>
public static class ServerErrorRules
{
    /// <summary>The server knows this player no longer, or wants to: only a new sign-in leads on.</summary>
    public static bool EndsSession(this ServerErrorCode code) => code
        is ServerErrorCode.JWT_TOKEN_INVALID or ServerErrorCode.JWT_TOKEN_EXPIRED
        or ServerErrorCode.KICKING_ALL_ACCOUNT or ServerErrorCode.KICKING_ACCOUNT or ServerErrorCode.SANCTION_ACCOUNT;

    /// <summary>The same request may be granted in a while: nobody has looked at it, or the server has failed at it.</summary>
    public static bool IsWorthRetry(this ServerErrorCode code) => code
        is ServerErrorCode.SERVER_INTERNAL_ERROR or ServerErrorCode.CANNOT_CONNECT_SERVER or ServerErrorCode.NO_REACHABLE_NETWORK
        or ServerErrorCode.SERVER_MAINTENANCE;

    /// <summary>The server has looked at what was asked, and wants none of it.</summary>
    public static bool IsVerdict(this ServerErrorCode code) => code is ServerErrorCode.INVALID_REQUEST or > ServerErrorCode.SANCTION_ACCOUNT;
}
