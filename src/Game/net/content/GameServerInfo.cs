using System.Text.Json.Serialization;

namespace Karvex.Server.Data;

/// <summary>A group of servers in the server list.</summary>
public class GameServerInfo
{
    public string kind = "";
    public List<GameServerInfoBody> servers = [];
}

public class GameServerInfoBody
{
    public string type = "";
    public string name = "";
    public string country = ""; // Country codes, separated by commas.
    public string gameserver = "";
    public string chatserver = "";
    public string isCoupon = "";
    public string commonserver = "";

    [JsonIgnore]
    public List<string> counties = []; // The country codes from `country`, filled in by the client.
}
