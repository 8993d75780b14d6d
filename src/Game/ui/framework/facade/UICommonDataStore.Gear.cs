/*
 * Collects the lookups for exclusive weapons, runes, accessories and items. Definitions come from
 * Data and owned or equipped records from State, with GetCharacterAccessoryData as the exception
 * that gets a Client-typed row through State. Owned runes and accessories are addressed by ulong
 * uid, while definitions use an int id, so a screen goes from a uid to a server record and then to
 * its definition.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ClientExclusiveWeapon> GetExclusiveWeaponData(int characterId) => Data.GetExclusiveWeapon(characterId);
    public List<ClientExclusiveWeaponLevel> GetExclusiveWeaponLevelData() => Data.GetExclusiveWeaponLevelData();
    /// <summary>
    /// Recomputed from Data by ExclusiveWeapons on every read, since nothing is stored here; keep
    /// it in a local variable when looping.
    /// </summary>
    public int ExclusiveWeaponOpenGrade => ExclusiveWeapons.OpenGrade(Data);
    /// <summary>
    /// Restricted to the OwnPlayer spawn type, as is the per-character rune lookup below.
    /// </summary>
    public ServerExclusiveWeapon? GetExclusiveWeaponServerData(int characterId) =>
        State.GetExclusiveWeapon(BattleSpawnType.OwnPlayer, characterId);
    public ClientExclusiveWeaponRune? GetExclusiveWeaponRuneData(int did) => Data.GetExclusiveWeaponRune(did);
    public List<ClientExclusiveWeaponRune> GetExclusiveWeaponRuneData() => Data.GetExclusiveWeaponRune();
    /// <summary>
    /// Exposes the State member without copying it here, so do not add or remove entries through
    /// the result.
    /// </summary>
    public List<ServerInventoryRune> GetInventoryRune() => State.inventoryRune;
    public ServerInventoryRune? GetInventoryRune(ulong uid) => State.GetInventoryRune(uid);
    public List<ServerCharacterWeaponRune> GetCharacterWeaponRune(int characterId) =>
        State.GetCharacterWeaponRune(BattleSpawnType.OwnPlayer, characterId);
    /// <summary>
    /// Takes no character id and passes no spawn type, so unlike the overload above it does not
    /// narrow the result on this side.
    /// </summary>
    public List<ServerCharacterWeaponRune> GetCharacterWeaponRune() => State.GetCharacterWeaponRune();
    public ServerCharacterWeaponRune? GetCharacterWeaponRuneByUid(ulong runeUid) => State.GetCharacterWeaponRuneByUid(runeUid);
    public ClientAccessoryData? GetAccessoryData(int did) => Data.GetAccessoryData(did);
    public ServerInventoryAccessory? GetInventoryAccessory(ulong uid) => State.GetInventoryAccessory(uid);
    public List<ServerInventoryAccessory> GetInventoryAccessories() => State.GetInventoryAccessories();
    public List<ServerAccessoryOption> GetAccessoryOptions(ulong uid) => State.GetAccessoryOptions(uid);
    public ClientAccessoryOption? GetAccessoryOptionData(int id) => Data.GetAccessoryOptionData(id);
    public ServerCharacterAccessory? GetCharacterAccessory(ulong uid) => State.GetCharacterAccessory(uid);
    /// <summary>
    /// State keys the slot by int, so the enum is cast; renumbering AccessoryType would change
    /// which slot is asked for.
    /// </summary>
    public ServerCharacterAccessory? GetCharacterAccessory(int characterId, AccessoryType accessoryType) =>
        State.GetCharacterAccessory(characterId, (int)accessoryType);
    public ClientAccessoryData? GetCharacterAccessoryData(int characterId, AccessoryType accessoryType) =>
        State.GetCharacterAccessoryData(characterId, (int)accessoryType);
    public List<ServerCharacterAccessory> GetCharacterAccessories() => State.GetCharacterAccessories();
    public ServerItemData? GetServerItem(int itemDid) => State.GetItem(itemDid);
    public ClientItemData? GetItemData(int itemDid) => Data.GetItemData(itemDid);
    /// <summary>
    /// Returns one nullable item for the type, while GetItemDataItemsType returns a list for the
    /// same argument.
    /// </summary>
    public ClientItemData? GetItemDataItemType(ItemType itemType) => Data.GetItemDataItemType(itemType);
    public List<ClientItemData> GetItemDataItemsType(ItemType itemType) => Data.GetItemDataItemsType(itemType);
    public int GetItemStackCount(int itemId) => State.GetItemStackCount(itemId);
    /// <summary>
    /// The argument's type picks the overload: an ItemType counts by type, but the same value cast
    /// to int binds to the overload above and is treated as an item id.
    /// </summary>
    public int GetItemStackCount(ItemType itemType) => State.GetItemStackCount(itemType);
}
