/*
 * Separates kinds of gear from single pieces. An int did selects a design row, and a ulong uid
 * selects one owned rune or accessory, so two pieces of the same kind stay distinct. Items have no
 * uid here and are looked up by did or by ItemType.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to the equipment of individual heroes, and to the player's items.</summary>
public partial interface IUICommonDataStore
{
    List<ClientExclusiveWeapon> GetExclusiveWeaponData(int characterId);
    List<ClientExclusiveWeaponLevel> GetExclusiveWeaponLevelData();

    /// <summary>The lowest hero grade at which the exclusive weapon can be enhanced.</summary>
    int ExclusiveWeaponOpenGrade { get; }
    ServerExclusiveWeapon? GetExclusiveWeaponServerData(int characterId);
    ClientExclusiveWeaponRune? GetExclusiveWeaponRuneData(int did);
    List<ClientExclusiveWeaponRune> GetExclusiveWeaponRuneData();
    List<ServerInventoryRune> GetInventoryRune();
    ServerInventoryRune? GetInventoryRune(ulong uid);
    List<ServerCharacterWeaponRune> GetCharacterWeaponRune(int characterId);
    List<ServerCharacterWeaponRune> GetCharacterWeaponRune();
    /// <summary>
    /// Starts from the rune instead of the hero; null means that no weapon rune record has this
    /// uid.
    /// </summary>
    ServerCharacterWeaponRune? GetCharacterWeaponRuneByUid(ulong runeUid);
    ClientAccessoryData? GetAccessoryData(int did);
    ServerInventoryAccessory? GetInventoryAccessory(ulong uid);
    List<ServerInventoryAccessory> GetInventoryAccessories();
    List<ServerAccessoryOption> GetAccessoryOptions(ulong uid);
    ClientAccessoryOption? GetAccessoryOptionData(int id);
    ServerCharacterAccessory? GetCharacterAccessory(ulong uid);
    ServerCharacterAccessory? GetCharacterAccessory(int characterId, AccessoryType accessoryType);
    ClientAccessoryData? GetCharacterAccessoryData(int characterId, AccessoryType accessoryType);
    List<ServerCharacterAccessory> GetCharacterAccessories();
    ServerItemData? GetServerItem(int itemDid);
    ClientItemData? GetItemData(int itemDid);
    ClientItemData? GetItemDataItemType(ItemType itemType);
    List<ClientItemData> GetItemDataItemsType(ItemType itemType);
    int GetItemStackCount(int itemId);
    /// <summary>
    /// Keep the ItemType as it is: after a cast to int the call binds to the overload above, which
    /// reads the number as an item id.
    /// </summary>
    int GetItemStackCount(ItemType itemType);
}
