/*
 * Fills the hero grid and shows the chosen hero's picture and rewards. UpdateCharacters creates
 * missing cells, fills them and then shows the selected hero. Later, a cell's toggle calls
 * SelectCharacter, which updates the picture and rewards without refilling the grid. The selection
 * is kept as an id, so it survives a refresh.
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
    public SceneObject characterGrid = null!;
    public ToggleGroup characterToggleGroup = null!;
    public Image illustrateImg = null!;

    private readonly List<UICollectingBookCharacterSlot> characterSlots = [];
    private int selectedCharacterId;

    public void OnClick_Illustrate() => eventHandler.OnClick_IllustrateBtn(selectedCharacterId);

    private void UpdateCharacters()
    {
        var heroes = dataStore.GetCharacterDataAll().FindAll(row => row.Drawable == 1);
        // Zero means that no hero has been chosen yet. A later refresh keeps the player's choice.
        if (selectedCharacterId == 0) selectedCharacterId = 1;
        CreateCells(nameof(UICollectingBookCharacterSlot), characterSlots, characterGrid, heroes.Count, slot =>
        {
            slot.toggle.Group = characterToggleGroup;
            // The new cell is already in the list, so the count is 1 just for the first cell,
            // which starts switched on.
            slot.toggle.SetSilently(characterSlots.Count == 1);
            slot.onValueChanged = SelectCharacter;
        });
        UIHelper.ShowSlots(characterSlots, heroes, ShowCharacter);
        RefreshCharacterRewards();
    }

    private void SelectCharacter(int characterId, bool isOn)
    {
        // The cell that is switched off reports too, so only the one switched on may change the
        // selection.
        if (!isOn || characterId == selectedCharacterId) return;
        selectedCharacterId = characterId;
        RefreshCharacterRewards();
    }

    private void ShowCharacter(UICollectingBookCharacterSlot slot, ClientCharacterData hero)
    {
        slot.characterId = hero.Id;
        slot.faceImg.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", hero.PortraitImg);
        // Grey if the player has no record of the hero, or if its grade is 0.
        slot.faceImg.SetGrayScale(dataStore.GetServerCharacter(hero.Id) is not { grade: > 0 });
        slot.nameText.Text = GetText(hero.NameKey);
        slot.contentsAlarm.Enabled = dataStore.CheckCollectionAlarmCharacter(hero.Id);
    }

    private void RefreshCharacterRewards()
    {
        if (dataStore.GetCharacterData(selectedCharacterId) is not { } hero) return;
        illustrateImg.Object.IsActive = true;
        petIllustrateImg.Object.IsActive = false;
        illustrateImg.Sprite = CodeHelper.GetSprite(hero.IllustrateAtlas, hero.IllustrateName);
        ShowRewards(selectedCharacterId, GetText(hero.NameKey), dataStore.GetServerCharacter(selectedCharacterId)?.grade ?? 0);
    }
}
