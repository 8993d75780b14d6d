using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>What the game server has told about the signed-in player. Dropped at logout.</summary>
public sealed partial class ServerDataStore : Singleton<ServerDataStore>
{
    private ServerDataStore() { }

    /// <summary>Players whose chat lines are hidden.</summary>
    public List<ServerChatBlockUser> chatBlockUsers = [];
}
