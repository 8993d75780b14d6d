using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// What the game server has told about the signed-in player. Answers write it, all others read it; it never asks the server
/// itself and keeps nothing on the device. Dropped at logout.
/// </summary>
public sealed partial class ServerDataStore : Singleton<ServerDataStore>
{
    private ServerDataStore() { }
}
