using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the rewards that the dispatched heroes have earned so far, or null if the server hasn't sent the data yet.</summary>
    public static DispatchYield? GetDispatchYield(IUICommonDataStore dataStore) =>
        dataStore.GetServerDispatch() is { } dispatch && dataStore.GetDispatchData(dispatch.level) is { } row
            ? new(dispatch, row, dataStore.GetDispatchCharacters(), dataStore.GetServerCharacters(), CodeHelper.UtcNow)
            : null;
}
