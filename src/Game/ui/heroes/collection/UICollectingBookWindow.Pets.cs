/*
 * Fills the pet grid and shows the chosen pet's picture and rewards. UpdatePets makes one cell per
 * pet and then shows the selected pet; SelectPet repeats just that last step when a toggle
 * switches on. Pets have their own selected id, apart from the heroes', so changing category loses
 * neither.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UICollectingBookWindow
{
    public SceneObject petGrid = null!;
    public ToggleGroup petToggleGroup = null!;
    public Image petIllustrateImg = null!;

    private readonly List<UICollectingBookPetSlot> petSlots = [];
    private int selectedPetId = 1;

    private void UpdatePets()
    {
        // Use only the first grade of each pet, because the table has a row for every grade.
        var pets = dataStore.GetPetData().FindAll(row => row.Grade == 1);
        CreateCells(nameof(UICollectingBookPetSlot), petSlots, petGrid, pets.Count, slot =>
        {
            slot.toggle.Group = petToggleGroup;
            // Set once, when the cell is created, so filling the cells again doesn't move the
            // selection.
            slot.toggle.SetSilently(petSlots.Count == 1);
            slot.onValueChanged = SelectPet;
        });
        UIHelper.ShowSlots(petSlots, pets, ShowPet);
        RefreshPetRewards();
    }

    private void SelectPet(int petId, bool isOn)
    {
        // A cell that hasn't been filled still has id 0, which must not become the selection.
        if (!isOn || petId == 0 || petId == selectedPetId) return;
        selectedPetId = petId;
        RefreshPetRewards();
    }

    private void ShowPet(UICollectingBookPetSlot slot, ClientPetData pet)
    {
        slot.petId = pet.Id;
        slot.faceImg.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", pet.PortraitImg);
        slot.faceImg.SetGrayScale(dataStore.GetServerPet(pet.Id) is not { grade: > 0 });
        slot.nameText.Text = GetText(pet.NameKey);
        slot.contentsAlarm.Enabled = dataStore.CheckCollectionAlarmPet(pet.Id);
    }

    /// <summary>
    /// Without data for the selected id, the picture and rewards stay as they were. Otherwise the
    /// hero's picture is hidden, because just one of the two may show.
    /// </summary>
    private void RefreshPetRewards()
    {
        if (dataStore.GetPetData(selectedPetId) is not { } pet) return;
        illustrateImg.Object.IsActive = false;
        petIllustrateImg.Object.IsActive = true;
        petIllustrateImg.Sprite = CodeHelper.GetSprite(pet.IllustrateAtlas, pet.IllustrateName);
        ShowRewards(selectedPetId, GetText(pet.NameKey), dataStore.GetServerPet(selectedPetId)?.grade ?? 0);
    }
}
