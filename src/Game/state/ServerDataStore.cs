using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// The signed-in player's state from the server, updated by the callbacks for responses. Kept only in memory and discarded at logout.
/// </summary>
public sealed partial class ServerDataStore : Singleton<ServerDataStore>
{
    private ServerDataStore() { }
}
