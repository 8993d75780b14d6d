namespace Karvex.Data.Client;

/// <summary>The game-info file. The addresses in use come from the server list; these are only handed out.</summary>
public sealed class ClientGameInfo
{
    /// <summary>Not read.</summary>
    public string ClientVersion { get; set; } = "";

    /// <summary>Not read.</summary>
    public string GameServerLive { get; set; } = "";

    public string GameServer { get; set; } = "";
    public string ChatServer { get; set; } = "";

    /// <summary>Not read.</summary>
    public string AssetBundleVersion { get; set; } = "";

    public string GuestId { get; set; } = "";

    /// <summary>Not read.</summary>
    public string NewAccount { get; set; } = "";
}
