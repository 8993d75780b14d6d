namespace Karvex.Data.Client;

/// <summary>The game-info file. Its addresses aren't used, because the server list contains the current ones.</summary>
public sealed class ClientGameInfo
{
    /// <summary>Unused field.</summary>
    public string ClientVersion { get; set; } = "";

    /// <summary>Unused field.</summary>
    public string GameServerLive { get; set; } = "";

    public string GameServer { get; set; } = "";
    public string ChatServer { get; set; } = "";

    /// <summary>Unused field.</summary>
    public string AssetBundleVersion { get; set; } = "";

    public string GuestId { get; set; } = "";

    /// <summary>Unused field.</summary>
    public string NewAccount { get; set; } = "";
}
