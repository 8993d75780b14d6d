using Karvex.Data;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Reads the data stores on every call instead of caching their values.</summary>
public sealed partial class UICommonDataStore : IUICommonDataStore
{
    /// <summary>The gains of the finished battle, which the data store forgets at the next response. If null, the store's gains are used.</summary>
    public List<ChangeHavingResult>? FinishedBattleResults { get; set; }

    private static ServerDataStore State => ServerDataStore.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    private static ClientLocalDataStore Local => ClientLocalDataStore.Instance;
}
