/*
 * Fills the pet tab. CreatePetSlots makes one cell per pet and attaches the handlers, and
 * UpdatePetInventory later assigns the sorted pets to these cells. A click on a cell opens its
 * action buttons, whose state depends on the squads that contain the pet and on whether the player
 * has it. In a trial, the lent pets take the place of the player's own.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

public sealed partial class UIEditSquadWindow
{
    public SceneObject petInventorySlotGrid = null!;
    public Scroll petScrollRect = null!;

    [SetByCode]
    public List<UIPetInventorySlot> petInventorySlots = [];

    private void CreatePetSlots()
    {
        UIHelper.CreateSlot(nameof(UIPetInventorySlot), petInventorySlots, petInventorySlotGrid, 1, PetRows().Count);
        for (var i = 0; i < petInventorySlots.Count; i++)
        {
            var slot = petInventorySlots[i];
            slot.positionIndex = i;
            slot.onClickSlot = OnClick_Pet;
            slot.onClickInfoBtn = petDid => eventHandler.OnClick_PetInfoBtn(Page.selectedPresetId, petDid);
            slot.onClickEquipBtn = petDid => eventHandler.onClick_PetEquipBtn(Page.selectedPresetId, petDid);
            slot.onClickReleaseBtn = OnClick_PetRelease;
        }
    }

    /// <summary>Returns one table row for each pet.</summary>
    private List<ClientPetData> PetRows() => dataStore.GetPetData().FindAll(row => row.Grade == 1);

    private void UpdatePetInventory()
    {
        var places = FindPlaces(dataStore.GetBattleFormationPets().Select(member => (member.did, member.presetId)));
        // Pets without a record are missing here and count as not owned below. ToDictionary throws
        // if an id occurs twice, so each pet may have only one record.
        var owned = (IsTrial ? dataStore.GetTrialPets() : dataStore.GetPets()).ToDictionary(pet => pet.did);
        var grades = dataStore.GetPetGradeData();
        UIHelper.ShowSlots(petInventorySlots, Sort(PetRows(), owned, places), (slot, row) =>
        {
            var pet = owned.GetValueOrDefault(row.Id);
            // Looks up the row of the next grade: a pet of grade 3 gets row 4, and a pet without a
            // record gets row 1.
            slot.SetSlot(row, pet, grades.Find(grade => grade.Grade == (pet?.grade ?? 0) + 1));
            // Sorting can give this cell another pet, so buttons left open would appear on the
            // wrong one.
            slot.clickInfo.IsActive = false;
            ShowPlace(row.Id, places, slot);
        });
        ShowAlarm(UICharacterListTabType.Pet, petInventorySlots.Exists(slot => slot.alarmImage.Enabled));
    }

    /// <summary>
    /// False sorts before true, so owned pets come first. Among them, squad members precede the
    /// rest, because OrderOf returns int.MaxValue for pets in no squad. Grade, cards and id, all
    /// descending, break ties.
    /// </summary>
    private static List<ClientPetData> Sort(List<ClientPetData> rows, Dictionary<int, ServerPetData> owned, Dictionary<int, int> places) =>
    [
        .. from row in rows
           let record = owned.GetValueOrDefault(row.Id)
           orderby record == null, OrderOf(row.Id, places), record?.grade descending, record?.card descending, row.Id descending
           select row,
    ];

    /// <summary>Shows the action buttons of the pet. A second click doesn't hide them.</summary>
    private void OnClick_Pet(Vector3 position, int petDid)
    {
        foreach (var slot in petInventorySlots)
        {
            slot.clickInfo.IsActive = slot.petId == petDid;
            if (slot.clickInfo.IsActive) ShowButtons(slot);
        }
    }

    private void ShowButtons(UIPetInventorySlot slot)
    {
        var pet = IsTrial ? dataStore.GetTrialServerPet(slot.petId) : dataStore.GetServerPet(slot.petId);
        // A record with grade 0 is treated like a missing one and gets a reason from WhyNoPet. If
        // the squad is locked, the shared method shows that reason instead.
        ShowButtons(slot, presetId => HasPet(presetId, slot.petId), pet is { grade: > 0 } ? "" : CodeHelper.WhyNoPet(slot.petId));
        petScrollRect.Reveal(slot.Rect);
    }

    private void OnClick_PetRelease(int positionIndex, int petDid)
    {
        // If squads can't share members, the pet may be in a preset other than the selected one,
        // so all watched presets are searched.
        foreach (var presetId in WatchedPresets)
            if (HasPet(presetId, petDid)) eventHandler.onClick_PetReleaseBtn(presetId, 0);
    }

    private bool HasPet(int presetId, int petDid) => dataStore.GetBattleFormationPet(presetId, petDid) != null;
}
