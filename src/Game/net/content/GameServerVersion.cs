namespace Karvex.Server.Data;

/// <summary>An entry of the version file, which lists the client versions that are supported by one kind of server.</summary>
public class GameServerVersion
{
    public string os = "";
    public string kind = "";
    public List<string> version = [];
    public string cdn_url = "";
    public string cdn_suburl = "";
}
