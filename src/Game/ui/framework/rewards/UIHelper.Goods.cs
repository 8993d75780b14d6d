using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns an entry of the goods bar: an item, and the number that the player has.</summary>
    public static UILobbyGoodsDisplayInfo GetGoodsInfo(ClientItemData? item, IUICommonDataStore dataStore) => new()
    {
        displayType = UILobbyGoodsDisplayType.Item,
        itemId = item?.Id ?? 0,
        iconName = item?.IconName ?? "",
        count = dataStore.GetItemStackCount(item?.Id ?? 0),
    };
}
