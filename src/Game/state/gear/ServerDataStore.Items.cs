using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The player's item stacks. A used-up stack stays in the list with a count of 0.</summary>
public sealed partial class ServerDataStore
{
    public void SetItems(List<ServerItemData> items) => this.items = items;

    public void ChangeItem(ServerItemData? item) => items.Upsert(item, static one => one.itemDid);

    public ServerItemData? GetItem(int itemDid) => items.Find(one => one.itemDid == itemDid);

    public int GetItemStackCount(int itemId) => GetItem(itemId)?.stackCount ?? 0;

    public int GetItemStackCount(ItemType itemType) =>
        ClientDataStore.Instance.GetItemDataItemType(itemType) is { } row ? GetItemStackCount(row.Id) : 0;
}
