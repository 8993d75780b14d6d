/*
 * Fills the page of the selected tab from the selection fields that Select sets. RefreshPage runs
 * within the window's Refresh, after an ended summon has been left, and switches the hero and pet
 * panels before it fills in the picture, price, time and guarantee progress. The click handlers
 * pass the current selection on to eventHandler and change no fields here themselves.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the featured hero or pet, the remaining time, and the cards that are guaranteed after many summons.</summary>
public sealed partial class UISummonWindow
{
    public SceneObject characterNormal = null!;
    public SceneObject characterPickup = null!;

    /// <summary>The panel with the button for choosing the featured hero. Visible only in summons that let the player choose.</summary>
    public SceneObject characterCustomPickupUnder = null!;

    /// <summary>The panel with the button that resets the player's choice of the featured hero. Visible once the player has chosen a hero.</summary>
    public SceneObject characterCustomPickupOver = null!;
    public SceneObject petNormal = null!;
    public SceneObject petPickup = null!;
    public SceneObject petCustomPickupUnder = null!;
    public SceneObject petCustomPickupOver = null!;

    public Image pickupIllustrateImage = null!;
    public Label characterPickupName = null!;
    public SceneObject synergyGrid = null!;
    public Image petPickupIllustrateImage = null!;
    public Label petPickupName = null!;

    /// <summary>The price for choosing another featured hero or pet.</summary>
    public List<Label> initCustomCharacterSummonCostText = [];

    public SceneObject remainTimeObj = null!;
    public Label remainTimeText = null!;

    public SceneObject ceilingObj = null!;
    public Label ceilingCountText = null!;
    public Label ceilingDescText = null!;
    public Image ceilingProgressImage = null!;
    public Button rewardCeilingBtn = null!;

    private readonly List<UISummonWindowSynergySlot> synergySlots = [];

    public void OnClick_ReceiveMileageBtn() => eventHandler.OnClick_RewardSummonMileageBtn(selectedDrawType, selectedPickupId);

    public void OnClick_OpenCustomCharacterSummonWindow() => eventHandler.OnClick_OpenCustomCharacterSummonWindow(selectedPickupId);

    public void OnClick_OpenCustomPetSummonWindow() => eventHandler.OnClick_OpenCustomPetSummonWindow(selectedPickupId);

    /// <summary>
    /// Heroes and pets share one method of the event handler, so the draw type tells it whose
    /// choice to reset.
    /// </summary>
    public void OnClick_InitCustomSummonCharacter() => eventHandler.OnClick_InitCustomSummonCharacter(CommonDrawType.Character, selectedPickupId);

    public void OnClick_InitCustomSummonPet() => eventHandler.OnClick_InitCustomSummonCharacter(CommonDrawType.Pet, selectedPickupId);

    public void OnClick_PickupCharacterInfoBtn() => eventHandler.OnClick_CharacterSlot(selectedPickupDid);

    public void OnClick_PickupPetInfoBtn() => eventHandler.OnClick_PetInfoBtn(0, selectedPickupDid);

    private void RefreshPage()
    {
        // Both sets are updated on each pass, because a switch between a hero tab and a pet tab
        // must also hide the panels of the other kind.
        ShowPanels(!IsPet, characterNormal, characterPickup, characterCustomPickupUnder, characterCustomPickupOver);
        ShowPanels(IsPet, petNormal, petPickup, petCustomPickupUnder, petCustomPickupOver);
        if (IsPet) ShowPet();
        else ShowCharacter();
        foreach (var cost in initCustomCharacterSummonCostText) cost.Text = $"{dataStore.Prices.NewSummonChoice}";
        ShowRemainTime();
        ShowCeiling();
    }

    /// <summary>
    /// Combines two facts: whether something is featured and whether the player may choose it. An
    /// ordinary summon shows only normal, a fixed feature only pickup. A summon with a choice shows
    /// customUnder at first, and pickup, customUnder and customOver once a choice is made. If
    /// isShown is false, all four are hidden.
    /// </summary>
    private void ShowPanels(bool isShown, SceneObject normal, SceneObject pickup, SceneObject customUnder, SceneObject customOver)
    {
        var isFeatured = selectedPickupDid != 0;
        normal.IsActive = isShown && !isFeatured && !isCustom;
        pickup.IsActive = isShown && isFeatured;
        customUnder.IsActive = isShown && isCustom;
        customOver.IsActive = isShown && isCustom && isFeatured;
    }

    private void ShowCharacter()
    {
        // If there is no data, the previous picture and texts stay. For id 0, ShowPanels has
        // already hidden the featured panel.
        if (dataStore.GetCharacterData(selectedPickupDid) is not { } hero) return;
        pickupIllustrateImage.Sprite = CodeHelper.GetSprite(hero.IllustrateAtlas, hero.IllustrateName);
        characterPickupName.Text = GetText(hero.NameKey);
        var synergies = UIHelper.GetCharacterSynergyData(dataStore, hero.Id);
        UIHelper.CreateSlot(nameof(UISummonWindowSynergySlot), synergySlots, synergyGrid, 1, synergies.Count);
        UIHelper.ShowSlots(synergySlots, synergies, (slot, synergy) =>
        {
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Synergy", synergy.ResourceIcon);
            slot.nameText.Text = GetText(synergy.NameKey);
        });
    }

    private void ShowPet()
    {
        if (dataStore.GetPetData(selectedPickupDid) is not { } pet) return;
        petPickupIllustrateImage.Sprite = CodeHelper.GetSprite(pet.IllustrateAtlas, pet.IllustrateName);
        petPickupName.Text = GetText(pet.NameKey);
    }

    /// <summary>Shows the remaining time in days and hours, or in hours and minutes on the last day.</summary>
    private void ShowRemainTime()
    {
        var rotation = FindRotation();
        remainTimeObj.IsActive = rotation != null;
        if (rotation == null) return;
        var time = rotation.EndDateTime - CodeHelper.UtcNow;
        // An expired time would otherwise appear with minus signs, because the parts of a negative
        // TimeSpan are negative: 90 minutes past the end gives -1 hours and -30 minutes.
        if (time < TimeSpan.Zero) time = TimeSpan.Zero;
        // Days, Hours and Minutes are parts and not totals: 49.5 hours left shows 2 days and 1
        // hour, and 45 minutes left shows 0 hours and 45 minutes.
        remainTimeText.Text = time.Days > 0
            ? $"{time.Days}{GetText("Day")} {time.Hours}{GetText("Hour")}"
            : $"{time.Hours}{GetText("Hour")} {time.Minutes}{GetText("Minute")}";
    }

    private void ShowCeiling()
    {
        ceilingObj.IsActive = selectedPickupId != 0;
        // A summon without a record counts as 0.
        var count = dataStore.GetSummonCounts().Find(one => one.pickupId == selectedPickupId)?.summonCount ?? 0;
        var ceiling = dataStore.GetGameConfigInt("CharacterDrawCeilingCount");
        ceilingCountText.Text = $"{count}/{ceiling}";
        // The cast avoids integer division, which would leave the bar at 0 until the ceiling is
        // reached: 30 of 120 gives 0.25. The configured ceiling must be above 0 for this to be a
        // usable fraction.
        ceilingProgressImage.FillAmount = count / (float)ceiling;
        rewardCeilingBtn.SetEnable(count >= ceiling);
        ceilingDescText.Text = string.Format(GetText("CeilingSummonDesc"), ceiling, dataStore.GetGameConfigInt("CharacterDrawCeilingCardCount"));
    }
}
