using Karvex.Data;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Every answer comes from the stores at the moment of the call.</summary>
public sealed partial class UICommonDataStore : IUICommonDataStore
{
    /// <summary>
    /// What the finished battle brought. The store forgets it at the next answer, which may come while the results are still
    /// being shown; so the battle keeps a copy here.
    /// </summary>
    public List<ChangeHavingResult>? FinishedBattleResults { get; set; }

    private static ServerDataStore State => ServerDataStore.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    private static ClientLocalDataStore Local => ClientLocalDataStore.Instance;
}
