using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>The tables of the game (design data). Callers must not change the returned rows and lists, because they belong to the store.</summary>
/// <remarks>A lookup of a single row by its key returns the first match in the file.</remarks>
public sealed partial class ClientDataStore : Singleton<ClientDataStore>, IOutlivesWorld
{
    private ClientDataStore() { }

    /// <summary>Creates a separate store for the local server, which can run in the same process as the game, but on other threads.</summary>
    public static ClientDataStore Read(Func<string, TextAsset?> content, Action<List<ClientTextData>>? useTexts = null)
    {
        var store = new ClientDataStore();
        store.Load(content, useTexts);
        return store;
    }

    /// <summary>The last selected difficulty of the daily dungeons.</summary>
    public int SelectedStageDifficulty { get; set; } = 1;

    /// <summary>The tower floor whose enemies are on the board. Set when the enemies are created.</summary>
    public int SelectedInfiniteTowerFloor { get; set; }

    /// <summary>Resets the chats and selections, but keeps the tables, which the next world uses as well.</summary>
    public void ForgetWorld()
    {
        normalChatMsgQueue.Clear();
        guildChatMsgQueue.Clear();
        (SelectedStageDifficulty, SelectedInfiniteTowerFloor) = (1, 0);
    }
}
