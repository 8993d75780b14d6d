/*
 * Switches between the hero, pet, artifact and mastery tabs. Clicks, ChangeTab and the window's
 * refresh all lead to OnClick_MainTab, which shows one panel, updates the alarms and then redraws
 * that panel's contents. It also stores the tab in lastTabType, which later refreshes use when no
 * tab is reserved.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed partial class UIEditSquadWindow
{
    public ToggleGroup mainTabGrid = null!;
    public SceneObject characterInventory = null!;
    public SceneObject petParent = null!;

    /// <summary>The artifact panel.</summary>
    public SceneObject rune = null!;
    public SceneObject mastery = null!;

    [SetByCode]
    public List<UICharacterListTab> mainTabSlots = [];

    private UICharacterListTabType lastTabType = UICharacterListTabType.Hero;

    public void ChangeTab(UICharacterListTabType tabType)
    {
        // Before CreateMainTabs has run there are no tabs to find, so the call does nothing.
        if (FindTab(tabType) is not { } tab) return;
        // Ignore taps on the draw button for a moment, because it appears where the player has just tapped an empty artifact slot.
        World.Service<CanvasInput>().AwaitPause(drawArtifactBtn.Object);
        // A toggle that is already on wouldn't change, so the tab is redrawn directly.
        if (tab.toggle.IsOn) OnClick_MainTab(tabType);
        else tab.toggle.IsOn = true;
    }

    private void CreateMainTabs()
    {
        foreach (var tabType in Enum.GetValues<UICharacterListTabType>())
        {
            if (tabType == UICharacterListTabType.None) continue;
            if (UIHelper.CreateSlot(nameof(UICharacterListTab), mainTabSlots, mainTabGrid.Object) is not { } tab) continue;
            tab.tabType = tabType;
            tab.nameText.Text = TextManagerExtension.GetText(tabType.ToString());
            tab.toggle.Group = mainTabGrid;
            // Set silently because the cells of the other tabs don't exist yet at this point.
            // Refresh draws the contents once all cells have been created.
            tab.toggle.SetSilently(tabType == lastTabType);
            tab.onClick = OnClick_MainTab;
        }
    }

    private void OnClick_MainTab(UICharacterListTabType tabType)
    {
        lastTabType = tabType;
        // A reservation counts only once. Without this, each later refresh would jump back to the
        // reserved tab.
        reservedTabType = UICharacterListTabType.None;
        characterInventory.IsActive = tabType == UICharacterListTabType.Hero;
        petParent.IsActive = tabType == UICharacterListTabType.Pet;
        rune.IsActive = tabType == UICharacterListTabType.Artifact;
        mastery.IsActive = tabType == UICharacterListTabType.Mastery;
        // Must come before the switch, because the hero and pet updates replace their tab's alarm
        // with one based on the cells they have just filled.
        RefreshAlarm();
        switch (tabType)
        {
            case UICharacterListTabType.Hero: UpdateCharacterInventory(); break;
            case UICharacterListTabType.Pet: UpdatePetInventory(); break;
            case UICharacterListTabType.Artifact: RefreshArtifact(); break;
            case UICharacterListTabType.Mastery: UpdateMastery(lastCategoryTab); break;
        }

        ShowGoodsDisplay(tabType == UICharacterListTabType.Artifact && !IsTrial ? [UIHelper.GetGoodsInfo(DrawItem, dataStore)] : []);
        // Hide the squad page while the masteries are shown, because they need the space.
        editSquadPagePivot.IsActive = tabType != UICharacterListTabType.Mastery;
    }

    private void RefreshAlarm()
    {
        // In a confirmed squad, free mastery points and artifacts that could be equipped raise no
        // alarm, since the player can't use them there.
        var canChange = !IsLocked(Page.selectedPresetId);
        var heroes = dataStore.GetCharacterDataAll();
        var canPromote = heroes.Exists(static hero => CodeHelper.CanCharacterPromotion(hero.Id, out _));
        ShowAlarm(UICharacterListTabType.Hero,
            !IsTrial && (canPromote || heroes.Exists(static hero => CodeHelper.CheckCharacterStoryReward(hero.Id))));
        FindTab(UICharacterListTabType.Hero)?.alarmImage.SetAlarm(canPromote);
        ShowAlarm(UICharacterListTabType.Pet, dataStore.GetPets().Exists(pet => CodeHelper.CanPetPromotion(pet.did)));
        var canGrow = dataStore.GetServerArtifacts().Exists(artifact => CodeHelper.CanEnhanceArtifact(artifact.did)) || dataStore.CanDrawArtifact();
        // The && binds more tightly than the ||. In a trial, enhancing and drawing are therefore
        // ignored, but an artifact that can be equipped still turns the alarm on.
        ShowAlarm(UICharacterListTabType.Artifact, !IsTrial && canGrow || canChange && dataStore.CanEquipArtifact(Page.selectedPresetId));
        ShowAlarm(UICharacterListTabType.Mastery, !IsTrial && canChange && dataStore.GetRemainMasterPoint(Page.selectedPresetId) > 0);
    }

    /// <summary>
    /// Does nothing if the tab doesn't exist.
    /// </summary>
    private void ShowAlarm(UICharacterListTabType tabType, bool isOn) => FindTab(tabType)?.alarmImage.Enabled = isOn;

    private UICharacterListTab? FindTab(UICharacterListTabType tabType) => mainTabSlots.Find(tab => tab.tabType == tabType);
}
