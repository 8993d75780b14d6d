using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the rewards of the dispatch up to now, or null if the data hasn't arrived from the server yet.</summary>
    public static DispatchYield? GetDispatchYield(IUICommonDataStore dataStore) =>
        dataStore.GetServerDispatch() is { } dispatch && dataStore.GetDispatchData(dispatch.level) is { } row
            ? new(dispatch, row, dataStore.GetDispatchCharacters(), dataStore.GetServerCharacters(), CodeHelper.UtcNow)
            : null;
}
