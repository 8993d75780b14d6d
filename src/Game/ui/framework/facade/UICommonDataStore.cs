using Karvex.Data;
using Karvex.Global;

namespace Karvex.UI;

/// <summary>Holds nothing itself: every answer comes from the stores at the moment of the call.</summary>
public sealed partial class UICommonDataStore : IUICommonDataStore
{
    private static ServerDataStore State => ServerDataStore.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    private static ClientLocalDataStore Local => ClientLocalDataStore.Instance;
}
