using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Shows a squad with its pet, artifacts, masteries and synergies. Managed by a <see cref="Window.UISquadWindowBase"/>.</summary>
public sealed partial class UIEditSquadPage : Widget
{
    public int selectedPresetId;
    public PresetBattleMode battleMode;

    /// <summary>The kind of window that contains the page. It decides what the player can do on the page.</summary>
    public EditSquadPagePlace place = EditSquadPagePlace.Normal;

    /// <summary>The kind of duel whose saved formation is shown, or None.</summary>
    public PvPType pvpType;

    /// <summary>The line with the preset and the power of the squad.</summary>
    public SceneObject header = null!;
    public Label battlePowerText = null!;

    /// <summary>The overlay that covers the slots while no formation has been saved.</summary>
    public SceneObject notOrganizeObj = null!;

    /// <summary>Raised when the player clicks <see cref="notOrganizeObj"/> to set up a formation.</summary>
    [SetByCode]
    public Action? onClickSetFormation;

    /// <summary>The button that removes all heroes from the squad.</summary>
    public Button initFormationBtn = null!;

    public Button editBtn = null!;

    private IUICommonDataStore dataStore = null!;
    private IUILobbyEventHandler eventHandler = null!;

    /// <summary>Whether the squad belongs to another player and therefore can't be changed.</summary>
    private bool IsOtherInfo => place is EditSquadPagePlace.PvPRanking or EditSquadPagePlace.BattlePowerRanking;

    private bool IsPowerShown => place.IsShowBattlePower() && battleMode != PresetBattleMode.Trial;

    /// <summary>Whether the squad can fight. A saved formation needs at least one hero, but any other squad must be full.</summary>
    public bool IsReady => IsSavedFormation
        ? allCharacterIds.Exists(static id => id != 0)
        : allCharacterIds.Count > 0 && !allCharacterIds.Contains(0);

    public void Init(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, PresetBattleMode battleMode)
    {
        (this.dataStore, this.eventHandler, this.battleMode) = (dataStore, eventHandler, battleMode);
        initFormationBtn.Object.IsActive = battleMode.IsCanInit();
    }

    /// <summary>Redraws the whole page.</summary>
    public void Refresh()
    {
        ClientLocalDataStore.Instance.LastPresetBattleMode = battleMode;
        TurnToLastChange();
        foreach (var draw in Parts) draw();
        editBtn.Object.IsActive = place == EditSquadPagePlace.Normal && battleMode.IsShowPresetDropDown() && SquadPresets.IsOrdinary(selectedPresetId);
        header.IsActive = battleMode.IsShowPresetDropDown() || IsPowerShown;
        initFormationBtn.SetRefusal(eventHandler,
            IsLocked(selectedPresetId) ? "SquadIsConfirmed" : allCharacterIds.Exists(static id => id != 0) ? "" : "SquadIsEmpty");
    }

    /// <summary>Creates the cells for a squad in advance, one kind of cell per frame to keep the game smooth.</summary>
    public IEnumerator<Wait> MakeAhead(int presetId)
    {
        Begin(presetId);
        foreach (var draw in Parts)
        {
            draw();
            yield return Wait.Frame;
        }
    }

    private Action[] Parts => [RefreshPageSlots, RefreshMembers, RefreshGear, RefreshSynergySlots, RefreshDropDown];

    /// <summary>Hides the action buttons of all members, and the panel with all synergies.</summary>
    /// <returns>False if nothing was open.</returns>
    public bool TryCloseMenu()
    {
        var open = formationCharacterSlots.Select(static slot => slot.clickInfo).Concat(formationPetSlots.Select(static slot => slot.clickInfo))
            .Append(allSynergyObject).Where(static menu => menu.IsShown).ToList();
        open.ForEach(static menu => menu.IsActive = false);
        return open.Count > 0;
    }

    public void SetPvPType(PvPType pvpType) => this.pvpType = pvpType;

    public void SetPresetBattleMode(PresetBattleMode battleMode) => this.battleMode = battleMode;

    public void OnClick_Background() => EnableCharacterSlotClickInfo(false);

    public void OnClick_ReleaseAll() => eventHandler.OnClick_CharacterReleaseBtn(selectedPresetId, 0, isAllRelease: true);

    public void OnClick_EditName() => eventHandler.OnClick_PresetDropDownEditBtn(selectedPresetId);

    /// <summary>Whether the squad has been confirmed for the alchemist's dungeon and therefore can't be changed.</summary>
    private bool IsLocked(int presetId) => dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
}
