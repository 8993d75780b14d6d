/*
 * Sums up a hero's bonuses by pairing the player's records for one side with their table rows and
 * merging the values into one list. CodeHelper.GetPlayerLobbyStatusInfos creates an instance per
 * request, calls the Add methods that apply to the scene and returns the list. Call each of them
 * at most once, because a second call would count the same bonuses again. Records without a table
 * row are skipped.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Collects the stat changes that a hero brings into a battle, for example from its gear and from all owned pets and artifacts.</summary>
internal sealed class HeroStatChanges(BattleSpawnType side, int characterId)
{
    private readonly ClientDataStore data = ClientDataStore.Instance;
    private readonly ServerDataStore player = ServerDataStore.Instance;

    /// <summary>
    /// Merge creates its own entries here, so later additions don't alter the entries passed in.
    /// </summary>
    public List<ChangeStatusInfo> Changes { get; } = [];

    public void AddGrades(int grade)
    {
        foreach (var gained in data.GetCharacterLowerGradeAbilities(characterId, grade)) Changes.Merge(gained.GetChangeStatusInfos());
    }

    public void AddWeapon()
    {
        // The row must match the enhancement level exactly; rows of lower levels aren't added up.
        if (player.GetExclusiveWeapon(side, characterId) is { } weapon
            && data.GetExclusiveWeapon(characterId).Find(row => row.Level == weapon.enhanceLevel) is { } row)
            Changes.Merge(row.EStatusType, row.EChangeStatusType, row.StatusValue);
    }

    public void AddRunes()
    {
        var inventory = player.GetInventoryRune(side);
        // A socket only refers to a rune by uid. The table row gives the type of stat, but the
        // amount comes from the rune itself.
        foreach (var socket in player.GetCharacterWeaponRune(side, characterId))
            if (inventory.Find(one => one.uid == socket.runeUid) is { } rune && data.GetExclusiveWeaponRune(rune.runeDid) is { } row)
                Changes.Merge(row.ECharacterStatusType, row.EChangeStatusType, rune.statusValue);
    }

    public void AddAccessories()
    {
        var inventory = player.GetInventoryAccessory(side);
        foreach (var worn in player.GetCharacterAccessory(side, characterId))
        {
            if (inventory.Find(one => one.uid == worn.uid) is { } accessory && data.GetAccessoryData(accessory.did) is { } row)
                Changes.Merge(row.ECharacterStatusType, row.EChangeStatusType, accessory.statusValue);
            // Runs even if the main stat above was skipped. Skill options are left out here;
            // GetAccessoryOptionSkillId returns those.
            foreach (var (option, line) in CodeHelper.GetAccessoryOptions(side, worn.uid, AccessoryEffectType.StatusType))
                Changes.Merge(option.ECharacterStatusType, option.EChangeStatusType, line.optionValue);
        }
    }

    public void AddPets()
    {
        // Doesn't filter by hero, so all heroes of this side gain the same from pets.
        foreach (var pet in player.GetPetSpawnType(side))
            if (data.GetPetData(pet.did, pet.grade) is { } row) Changes.Merge(row.GetChangeStatusInfos());
    }

    /// <summary>Adds the stat changes from all owned artifacts, including artifacts that aren't equipped.</summary>
    public void AddArtifacts()
    {
        foreach (var artifact in player.GetArtifacts(side))
            if (data.GetArtifact(artifact.did, artifact.grade) is { } row) Changes.Merge(row.GetHaveChangeStatusInfos());
    }

    public void AddDice()
    {
        foreach (var line in player.GetCharacterDiceStatus(side, characterId))
            if (data.GetCharacterDiceStatusData(line.statusId) is { } row) Changes.Merge(row.EStatusType, row.EChangeStatusType, row.StatusValue);
    }

    /// <summary>
    /// Two masteries that add 5 and 3 to the same stat, with the same type of change, become one
    /// entry of 8.
    /// </summary>
    public void AddMastery(List<ServerMasteryBase> mastery) => Changes.Merge(CodeHelper.GetMasteryChangeStatusInfos(mastery));
}
