using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// One squad with all that belongs to it: heroes, pet, artifacts, masteries and synergies. A <see cref="Window.UISquadWindowBase"/>
/// makes it, tells it what to show, and draws it anew with itself.
/// </summary>
public sealed partial class UIEditSquadPage : Widget
{
    public int selectedPresetId;
    public PresetBattleMode battleMode;

    /// <summary>The screen around it, which decides what can be done here.</summary>
    public EditSquadPagePlace place = EditSquadPagePlace.Normal;

    /// <summary>Set for the formation that the server keeps for duels.</summary>
    public PvPType pvpType;

    /// <summary>The line with the preset and the power of the squad.</summary>
    public SceneObject header = null!;
    public Label battlePowerText = null!;

    /// <summary>Covers the places while the formation is not set yet.</summary>
    public SceneObject notOrganizeObj = null!;

    /// <summary>The empty page leads to where one is set up.</summary>
    [SetByCode]
    public Action? onClickSetFormation;

    /// <summary>Sends everybody home.</summary>
    public Button initFormationBtn = null!;

    public Button editBtn = null!;

    private IUICommonDataStore dataStore = null!;
    private IUILobbyEventHandler eventHandler = null!;

    /// <summary>Of another player: only to be looked at.</summary>
    private bool IsOtherInfo => place is EditSquadPagePlace.PvPRanking or EditSquadPagePlace.BattlePowerRanking;

    private bool IsPowerShown => place.IsShowBattlePower() && battleMode != PresetBattleMode.Trial;

    /// <summary>A saved formation is ready with its first hero, a squad with its last.</summary>
    public bool IsReady => IsSavedFormation
        ? allCharacterIds.Exists(static id => id != 0)
        : allCharacterIds.Count > 0 && !allCharacterIds.Contains(0);

    public void Init(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, PresetBattleMode battleMode)
    {
        (this.dataStore, this.eventHandler, this.battleMode) = (dataStore, eventHandler, battleMode);
        initFormationBtn.Object.IsActive = battleMode.IsCanInit();
    }

    /// <summary>Draws everything anew.</summary>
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

    /// <summary>Makes the cells for a squad, a kind a frame, before the page is first seen.</summary>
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

    /// <summary>The small buttons of a member, or the panel with all synergies.</summary>
    /// <returns>False when nothing was open.</returns>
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

    /// <summary>The squad has entered the alchemist's dungeon and stays as it is.</summary>
    private bool IsLocked(int presetId) => dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
}
