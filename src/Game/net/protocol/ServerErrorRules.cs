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

    /// <summary>
    /// Whether other players have changed what the windows show, for example by withdrawing a friend request. The windows must then reload their
    /// data.
    /// </summary>
    public static bool IsCausedByOtherPlayers(this ServerErrorCode code) => code
        is ServerErrorCode.ALREADY_FRIEND or ServerErrorCode.NOT_EXIST_REQUEST_FRIEND
        or ServerErrorCode.NOT_EXIST_SEND_FRIENDSHIP_POINT_ID or ServerErrorCode.NOT_EXIST_GUILD or ServerErrorCode.EXCEED_GUILD_MEMBER_COUNT
        or ServerErrorCode.ALREADY_GUILD_MEMBER or ServerErrorCode.NOT_EXIST_GUILD_MEMBER or ServerErrorCode.NOT_GUILD_AUTHORITY
        or ServerErrorCode.NOT_EXIST_GUILD_APPLICATION or ServerErrorCode.ALREADY_STARED_GUILD_RAID;

    /// <summary>Whether the server has checked the request and refused it.</summary>
    public static bool IsRefusal(this ServerErrorCode code) => code is ServerErrorCode.INVALID_REQUEST or > ServerErrorCode.SANCTION_ACCOUNT;
}
