using Karvex.Data;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Reads the data stores on every call instead of caching their values.</summary>
public sealed partial class UICommonDataStore : IUICommonDataStore
{
    /// <summary>
    /// The gains of the finished battle, or null to use the gains in the data store. This copy is needed because the data store forgets the gains at
    /// the next response, which can arrive while the results are still shown.
    /// </summary>
    public List<ChangeHavingResult>? FinishedBattleResults { get; set; }

    private static ServerDataStore State => ServerDataStore.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    private static ClientLocalDataStore Local => ClientLocalDataStore.Instance;
}
