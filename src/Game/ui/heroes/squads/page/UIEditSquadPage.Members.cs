using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the squad's heroes. Large squads have two pages.</summary>
public sealed partial class UIEditSquadPage
{
    public SceneObject formationGrid = null!;

    /// <summary>The parent of <see cref="squadPageGrid"/>, which contains the page toggles. Hidden if the squad has only one page.</summary>
    public SceneObject pageObj = null!;
    public ToggleGroup squadPageGrid = null!;

    [SetByCode]
    public List<UICharacterFormationSlot> formationCharacterSlots = [];

    [SetByCode]
    public List<UIEditSquadPageSlot> squadPageSlots = [];

    /// <summary>The number of heroes on a page.</summary>
    public int maxSquadMemberCount = GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    /// <summary>The hero ids of all pages. Empty slots are 0.</summary>
    private readonly List<int> allCharacterIds = [];

    private int squadPageNumber = 1;

    /// <summary>The number of the visible page of a large squad, starting at 1.</summary>
    public int PageNumber
    {
        get => squadPageNumber;
        set => squadPageSlots.Find(slot => slot.pageNum == value)?.toggle.IsOn = true;
    }

    public void OnClick_SetFormation() => onClickSetFormation?.Invoke();

    /// <summary>Shows or hides the action buttons of all heroes.</summary>
    public void EnableCharacterSlotClickInfo(bool isOn)
    {
        if (IsOtherInfo) return;
        foreach (var slot in formationCharacterSlots) slot.clickInfo.IsActive = isOn;
    }

    /// <summary>Switches to the page of the slot into which a hero was last put.</summary>
    private void TurnToLastChange()
    {
        if (dataStore.GetLastUpdateSquadFormationId() is not (> 0 and var changed)) return;
        squadPageNumber = (changed - 1) / maxSquadMemberCount + 1;
        dataStore.SetLastUpdateSquadFormationId(0);
    }

    private void RefreshMembers()
    {
        CreateFormationSlots();
        foreach (var slot in formationCharacterSlots) slot.clickInfo.IsActive = false;
        if (IsSavedFormation)
            UIHelper.UpdateSquadSavedFormation(
                formationCharacterSlots, dataStore, allCharacterIds, pvpType, battleMode, IsOtherInfo, squadPageNumber);
        else
            UIHelper.UpdateSquad(formationCharacterSlots, dataStore, allCharacterIds, selectedPresetId, IsOtherInfo, squadPageNumber, battleMode);
        notOrganizeObj.IsActive = IsSavedFormation && pvpType != PvPType.TotalWar && !formationCharacterSlots.Exists(slot => slot.characterId != 0);
        ShowBattlePower();
    }

    /// <summary>Creates the slots from last to first. Each new slot becomes the first sibling, so that they end up in order.</summary>
    private void CreateFormationSlots()
    {
        for (var id = maxSquadMemberCount - formationCharacterSlots.Count; id > 0; id--)
        {
            if (UIHelper.CreateSlot(nameof(UICharacterFormationSlot), formationCharacterSlots, formationGrid) is not { } slot) return;
            slot.id = id;
            slot.Object.SiblingIndex = 0;
            (slot.onClickSlot, slot.onClickInfoBtn, slot.onClickReleaseBtn) = (OnClick_Member, OnClick_MemberInfo, OnClick_MemberRelease);
        }
    }

    private void ShowBattlePower()
    {
        battlePowerText.Object.Parent!.IsActive = IsPowerShown;
        var savedMode = UIHelper.SavedModeOf(pvpType, battleMode);
        var power = formationCharacterSlots.Sum(slot => CodeHelper.GetBattlePower(slot.characterId, selectedPresetId, savedMode));
        battlePowerText.Text = string.Format(TextManagerExtension.GetText("BattlePowerDesc"), CodeHelper.GetCommaDigit(power));
    }

    private void RefreshPageSlots()
    {
        for (var number = squadPageSlots.Count + 1; number <= GameFixedConfig.MAX_PAGE_NUM_TOTAL_WAR; number++)
        {
            if (UIHelper.CreateSlot(nameof(UIEditSquadPageSlot), squadPageSlots, squadPageGrid.Object) is not { } slot) break;
            slot.pageNum = number;
            slot.pageNumText.Text = number.ToString();
            slot.toggle.Group = squadPageGrid;
            slot.onValueChanged = OnChanged_Page;
        }

        pageObj.IsActive = SquadPresets.KindOf(selectedPresetId) == GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID;
        PageNumber = squadPageNumber;
    }

    private void OnChanged_Page(int pageNum, bool isOn)
    {
        if (!isOn || pageNum == squadPageNumber) return;
        squadPageNumber = pageNum;
        RefreshMembers();
        RefreshSynergySlots();
    }

    private void OnClick_Member(int characterId)
    {
        if (IsOtherInfo) return;
        if (characterId == 0) eventHandler.OnClick_EmptySquadPlace(battleMode, selectedPresetId, UICharacterListTabType.Hero);
        foreach (var slot in formationCharacterSlots)
        {
            slot.clickInfo.IsActive = characterId != 0 && slot.characterId == characterId && !slot.clickInfo.IsActive;
            ShowRelease(slot.releaseBtn);
        }
    }

    /// <summary>Shows the button that removes a hero or pet, but only where players can edit their own squads.</summary>
    private void ShowRelease(Button button)
    {
        button.Object.IsActive = IsOwnPreset && (duplicationCheckPresetIds.Count > 0 || place == EditSquadPagePlace.Normal);
        button.SetRefusal(eventHandler, IsLocked(selectedPresetId) ? "SquadIsConfirmed" : "");
    }

    private void OnClick_MemberInfo(int characterId)
    {
        EnableCharacterSlotClickInfo(false);
        eventHandler.OnClick_CharacterSlot(characterId);
    }

    private void OnClick_MemberRelease(int presetId, int id) =>
        eventHandler.OnClick_CharacterReleaseBtn(presetId, id + maxSquadMemberCount * (squadPageNumber - 1), isAllRelease: false);
}
