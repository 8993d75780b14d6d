/*
 * Answers lookups about items and equipment from tables that Load fills, either by handing out a
 * whole table or by matching key columns. Lookups for one row give null if nothing matches, so
 * callers have to handle unknown ids. The lists without a filter are the tables' own Rows and must
 * not be changed.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for items, artifacts, accessories and weapons.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientItemData> itemData = new();
    private Table<ClientAccessoryData> accessories = new();
    private Table<ClientAccessoryOption> accessoryOptions = new();
    private Table<ClientArtifactData> artifactData = new();
    private Table<ClientArtifactExp> artifactExpData = new();
    private Table<ClientArtifactDraw> artifactDraw = new();
    private Table<ClientExclusiveWeapon> exclusiveWeapons = new();
    private Table<ClientExclusiveWeaponLevel> exclusiveWeaponLevels = new();
    private Table<ClientExclusiveWeaponRune> exclusiveWeaponRunes = new();

    public ClientItemData? GetItemData(int itemDid) => itemData.First(static row => row.Id, itemDid);

    /// <summary>
    /// EItemType is stored as an int, so the enum is cast to make the key types agree. This gives a
    /// single row even if several items share the type; GetItemDataItemsType gives them all.
    /// </summary>
    public ClientItemData? GetItemDataItemType(ItemType itemType) =>
        itemData.First(static row => row.EItemType, (int)itemType);

    public List<ClientItemData> GetItemDataItemsType(ItemType itemType) =>
        itemData.All(static row => row.EItemType, (int)itemType);

    public List<ClientAccessoryData> GetAccessoryData() => accessories.Rows;

    public ClientAccessoryData? GetAccessoryData(int did) => accessories.First(static row => row.Id, did);

    public List<ClientAccessoryOption> GetAccessoryOptionData() => accessoryOptions.Rows;

    public ClientAccessoryOption? GetAccessoryOptionData(int id) => accessoryOptions.First(static row => row.Id, id);

    public List<ClientArtifactData> GetArtifactAll() => artifactData.Rows;

    /// <summary>
    /// Ignores the grade. Use the overload with a grade if the id has rows for several grades and
    /// the values depend on it.
    /// </summary>
    public ClientArtifactData? GetArtifact(int did) => artifactData.First(static row => row.Id, did);

    public ClientArtifactData? GetArtifact(int did, int grade) =>
        artifactData.First(static row => (row.Id, row.Grade), (did, grade));

    /// <summary>
    /// AccumulateExp is already filled in on these rows, because Load runs SumLevels on this table.
    /// </summary>
    public List<ClientArtifactExp> GetArtifactExp() => artifactExpData.Rows;

    public List<ClientArtifactDraw> GetArtifactDraw() => artifactDraw.Rows;

    public List<ClientExclusiveWeapon> GetExclusiveWeapon(int characterId) =>
        exclusiveWeapons.All(static row => row.CharacterId, characterId);

    public List<ClientExclusiveWeaponLevel> GetExclusiveWeaponLevelData() => exclusiveWeaponLevels.Rows;

    public List<ClientExclusiveWeaponRune> GetExclusiveWeaponRune() => exclusiveWeaponRunes.Rows;

    public ClientExclusiveWeaponRune? GetExclusiveWeaponRune(int did) =>
        exclusiveWeaponRunes.First(static row => row.Id, did);
}
