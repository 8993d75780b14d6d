using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public ServerAccount account = new();

    /// <summary>Exactly as the sign-in answer gave it; never logged or stored.</summary>
    public string accessToken = "";

    /// <summary>Absent or with the id 0 when the player has none.</summary>
    public ServerGuild? guild;

    public List<ServerTutorialProgress> tutorialProgresses = [];
}
