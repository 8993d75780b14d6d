namespace Karvex.Server;

/// <summary>Rules that determine how the game continues after an error.</summary>
public static class ServerErrorRules
{
    /// <summary>Whether the game returns to the login scene after this error, because the player must sign in again.</summary>
    public static bool EndsSession(this ServerErrorCode code) => code
        is ServerErrorCode.JWT_TOKEN_INVALID or ServerErrorCode.JWT_TOKEN_EXPIRED
        or ServerErrorCode.KICKING_ALL_ACCOUNT or ServerErrorCode.KICKING_ACCOUNT or ServerErrorCode.SANCTION_ACCOUNT;

    /// <summary>Whether the same request may succeed later, because the cause of the error is temporary.</summary>
    public static bool IsWorthRetry(this ServerErrorCode code) => code
        is ServerErrorCode.SERVER_INTERNAL_ERROR or ServerErrorCode.CANNOT_CONNECT_SERVER or ServerErrorCode.NO_REACHABLE_NETWORK
        or ServerErrorCode.SERVER_MAINTENANCE;

    /// <summary>Whether the server has checked the request and refused it.</summary>
    public static bool IsRefusal(this ServerErrorCode code) => code is ServerErrorCode.INVALID_REQUEST or > ServerErrorCode.SANCTION_ACCOUNT;
}
