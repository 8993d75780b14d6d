using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>The changes of goods that answers of every kind bring along.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>Applies the changes and keeps the list for the windows that show what was received.</summary>
    public void UpdateHavingChange(List<ChangeHavingResult> changes)
    {
        changeHavingResults = changes;
        changes.ForEach(Apply);
    }

    /// <summary>For a window that has not shown all of them.</summary>
    public void RecallChanges(List<ChangeHavingResult> earlier) => changeHavingResults = [.. earlier, .. changeHavingResults];

    public List<ChangeHavingResult> GetChangeHavingResult() => changeHavingResults;

    /// <summary>Empties the very list that the answer carried.</summary>
    public void ClearHavingResult() => changeHavingResults.Clear();

    /// <summary>Those of a calendar may be shown long after they came: only after the battle that the player has gone on with.</summary>
    public void KeepPresents(List<ChangeHavingResult> changes) => unseenPresents.AddRange(changes);

    /// <summary>
    /// Puts what a calendar has brought, perhaps on several days, among the newest changes, where whoever shows it looks. From now on the
    /// player has seen those days.
    /// </summary>
    public void RecallPresents(ChangeHavingReasonType reasonType, int reasonId)
    {
        var calendar = reasonType == ChangeHavingReasonType.DailyAttendance ? AttendanceType.Daily : (AttendanceType)reasonId;
        unseenAttendance.RemoveAll(day => day.attendanceType == calendar);
        bool IsMeant(ChangeHavingResult change) => change.reason == (int)reasonType && change.reasonId == reasonId;
        // The newest may still be among the changes of its answer.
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
        change.seasonPassPoints.ForEach(Add); // After the passes, which may come with the same change.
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
