using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public void SetInventoryAccessories(List<ServerInventoryAccessory> accessories) => inventoryAccessories = accessories;

    public List<ServerInventoryAccessory> GetInventoryAccessories() => inventoryAccessories;

    public ServerInventoryAccessory? GetInventoryAccessory(ulong uid) => inventoryAccessories.Find(one => one.uid == uid);

    /// <summary>Removes sold accessories. Doesn't change their options and the heroes' slots.</summary>
    public void RemoveAccessory(List<ulong> uids) => inventoryAccessories.RemoveAll(one => uids.Contains(one.uid));

    public void SetAccessoryOptions(List<ServerAccessoryOption> options) => accessoryOptions = options;

    public List<ServerAccessoryOption> GetAccessoryOptions(ulong uid) => accessoryOptions.FindAll(line => line.uid == uid);

    public void SetCharacterAccessory(List<ServerCharacterAccessory> slots) => characterAccessories = slots;

    public List<ServerCharacterAccessory> GetCharacterAccessories() => characterAccessories;

    /// <param name="accessoryType">An AccessoryType. Each hero has one slot per type.</param>
    public ServerCharacterAccessory? GetCharacterAccessory(int characterId, int accessoryType) =>
        characterAccessories.Find(slot => slot.characterId == characterId && slot.positionId == accessoryType);

    public ServerCharacterAccessory? GetCharacterAccessory(ulong uid) => characterAccessories.Find(slot => slot.uid == uid);

    public ClientAccessoryData? GetCharacterAccessoryData(int characterId, int accessoryType) =>
        GetCharacterAccessory(characterId, accessoryType) is { } slot && GetInventoryAccessory(slot.uid) is { } accessory
            ? ClientDataStore.Instance.GetAccessoryData(accessory.did)
            : null;

    /// <summary>Puts an accessory into a hero's slot, and removes it from its previous slot. A uid of 0 empties the slot.</summary>
    public void UpdateCharacterAccessory(ServerCharacterAccessory? slot)
    {
        if (slot == null) return;
        if (slot.uid != 0) characterAccessories.RemoveAll(old => old.uid == slot.uid);
        characterAccessories.Upsert(slot, static one => (one.characterId, one.positionId));
    }

    /// <param name="uid">The accessory to take off, or 0 for all accessories of the hero.</param>
    public void ReleaseCharacterAccessory(int characterId, ulong uid) => characterAccessories.RemoveAll(
        slot => uid == 0 ? slot.characterId == characterId : slot.uid == uid);
}
