using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The game servers that the player can choose from. The names of server kinds, server types and countries are case-sensitive.</summary>
public sealed partial class ClientLocalDataStore
{
    private readonly Setting<string> lastSelectedServerType = Setting.Text(PlayerPrefabsName.LastSelectedServerType);
    private List<GameServerInfo> serverInfos = [];

    public string LastSelectedServerType { get => lastSelectedServerType.Value; set => lastSelectedServerType.Value = value; }

    /// <summary>The group of servers for this client version, such as "live". Read from the version file.</summary>
    public string? ServerKind { get; set; }

    public string? Country { get; set; }

    public void SetServerInfos(List<GameServerInfo> infos)
    {
        serverInfos = infos;
        foreach (var server in infos.SelectMany(group => group.servers)) server.counties = [.. server.country.Split(',')];
    }

    public GameServerInfo? GetServerInfos(string? kind) => serverInfos.Find(group => group.kind == kind);

    public GameServerInfoBody? GetCurrentServerInfo(string? kind, string? country)
    {
        var servers = (GetServerInfos(kind) ?? GetServerInfos("global"))?.servers;
        return servers?.Find(server => server.counties.Exists(one => one == country)) ?? servers?.Find(server => server.country == country);
    }

    public GameServerInfoBody? GetCurrentServerInfoType(string? kind, string type) =>
        (GetServerInfos(kind) ?? GetServerInfos("Global"))?.servers.Find(server => server.type == type);

    /// <summary>Returns the selected server. If none is selected, selects the one for the player's country.</summary>
    public GameServerInfoBody? GetCurrentServerInfo()
    {
        if (LastSelectedServerType.Length > 0)
            return GetCurrentServerInfoType(ServerKind, LastSelectedServerType) ?? GetCurrentServerInfoType("live", "global");
        if (GetCurrentServerInfo(ServerKind, Country) is not { } server) return GetCurrentServerInfoType("live", "global");
        LastSelectedServerType = server.type;
        return server;
    }
}
