using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>Applies changes to the player's possessions. Any response can contain such changes.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>Applies the changes and keeps the list for the windows that show what the player has received.</summary>
    public void UpdateHavingChange(List<ChangeHavingResult> changes)
    {
        changeHavingResults = changes;
        changes.ForEach(Apply);
    }

    /// <summary>Puts earlier changes back at the start of the list, for a window that hasn't shown all of them.</summary>
    public void RecallChanges(List<ChangeHavingResult> earlier) => changeHavingResults = [.. earlier, .. changeHavingResults];

    public List<ChangeHavingResult> GetChangeHavingResult() => changeHavingResults;

    /// <summary>Clears the list of changes. This may also clear the list in the response, because both can be the same object.</summary>
    public void ClearHavingResult() => changeHavingResults.Clear();

    /// <summary>Keeps attendance rewards until their attendance calendar is shown, which may be after a battle.</summary>
    public void KeepPresents(List<ChangeHavingResult> changes) => unseenPresents.AddRange(changes);

    /// <summary>
    /// Moves the stored rewards of an attendance calendar to the reward window's list, and marks all of the calendar's days as seen.
    /// </summary>
    public void RecallPresents(ChangeHavingReasonType reasonType, int reasonId)
    {
        var calendar = reasonType == ChangeHavingReasonType.DailyAttendance ? AttendanceType.Daily : (AttendanceType)reasonId;
        unseenAttendance.RemoveAll(day => day.attendanceType == calendar);
        bool IsMeant(ChangeHavingResult change) => change.reason == (int)reasonType && change.reasonId == reasonId;
        // Remove these rewards from the list first, because the last response may already have added some of them.
        changeHavingResults = [.. changeHavingResults.Where(change => !IsMeant(change)), .. unseenPresents.Where(IsMeant)];
        unseenPresents.RemoveAll(IsMeant);
    }

    public void ChangeItems(List<ServerChangedItem> changes) => changes.ForEach(change => ChangeItem(change.item));

    public void ChangeExclusiveWeaponRunes(List<ServerInventoryRune> runes) => inventoryRune.UpsertAll(runes, static one => one.uid);

    public void ChangeCharacterSkins(List<ServerCharacterSkin> skins) =>
        characterSkins.UpsertAll(skins, static one => (one.characterId, one.skinId));

    public void AddInventoryAccessories(List<ServerInventoryAccessory> accessories) =>
        inventoryAccessories.UpsertAll(accessories, static one => one.uid);

    public void AddAccessoryOptions(List<ServerAccessoryOption> options) =>
        accessoryOptions.UpsertAll(options, static one => (one.uid, one.order));

    private void Apply(ChangeHavingResult change)
    {
        SetAccount(change.account);
        ChangeItems(change.changedItems);
        ChangeExclusiveWeaponRunes(change.exclusiveWeaponRunes);
        ChangeCharacterSkins(change.characterSkins);
        AddInventoryAccessories(change.accessories);
        AddAccessoryOptions(change.accessoryOptions);
        if (change.seasonPassRewards.Count > 0) seasonPassRewards = change.seasonPassRewards;
        change.seasonPassPoints.ForEach(Add); // Must run after the passes are set, because both may be in the same change.
        change.characterCards.ForEach(Add);
    }

    private void Add(ChangeHavingSeasonPoint points)
    {
        if (seasonPassRewards.Find(pass => pass.passType == points.passType) is { } pass) pass.questPoint += points.point;
    }

    private void Add(ChangeHavingCharacterCard cards)
    {
        if (GetCharacter(cards.characterId) is { } character) character.card += cards.card;
    }
}
