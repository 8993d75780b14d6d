using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>As of now; nothing before the server has told of the travels.</summary>
    public static DispatchYield? GetDispatchYield(IUICommonDataStore dataStore) =>
        dataStore.GetServerDispatch() is { } dispatch && dataStore.GetDispatchData(dispatch.level) is { } row
            ? new(dispatch, row, dataStore.GetDispatchCharacters(), dataStore.GetServerCharacters(), CodeHelper.UtcNow)
            : null;
}
