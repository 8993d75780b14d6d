using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// The state of the signed-in player, as received from the game server. The callbacks for responses update the store, and all other code reads it.
/// The store never sends requests itself and saves nothing on this machine. It is discarded at logout.
/// </summary>
public sealed partial class ServerDataStore : Singleton<ServerDataStore>
{
    private ServerDataStore() { }
}
