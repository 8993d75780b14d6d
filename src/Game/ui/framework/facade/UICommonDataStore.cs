using Karvex.Data;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Reads the data stores on every call instead of caching their values.</summary>
public sealed partial class UICommonDataStore : IUICommonDataStore
{
    /// <summary>
    /// A copy of the finished battle's rewards, because the next response replaces the data store's list. If null, the data store's list is used.
    /// </summary>
    public List<ChangeHavingResult>? FinishedBattleResults { get; set; }

    private static ServerDataStore State => ServerDataStore.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    private static ClientLocalDataStore Local => ClientLocalDataStore.Instance;
}
