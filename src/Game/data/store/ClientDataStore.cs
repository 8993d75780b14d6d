using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>
/// The design data of the game. Lookups hand out the store's own rows and, for whole tables, its own lists:
/// callers only read them. A single-row lookup gives the first match in file order, or nothing.
/// </summary>
public sealed partial class ClientDataStore : Singleton<ClientDataStore>, IOutlivesWorld
{
    private ClientDataStore() { }

    /// <summary>A store of its own for a server, which shares the process with the game but not its thread.</summary>
    public static ClientDataStore Read(Func<string, TextAsset?> content, Action<List<ClientTextData>>? useTexts = null)
    {
        var store = new ClientDataStore();
        store.Load(content, useTexts);
        return store;
    }

    /// <summary>Difficulty of the daily dungeon chosen last.</summary>
    public int SelectedStageDifficulty { get; set; } = 1;

    /// <summary>Floor of the tower or battle ground that is being set up.</summary>
    public int SelectedInfiniteTowerFloor { get; set; }

    /// <summary>Only the tables go on.</summary>
    public void ForgetWorld()
    {
        normalChatMsgQueue.Clear();
        guildChatMsgQueue.Clear();
        (SelectedStageDifficulty, SelectedInfiniteTowerFloor) = (1, 0);
    }
}
