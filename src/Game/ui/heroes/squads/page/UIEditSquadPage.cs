using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// One squad with all that belongs to it: heroes, pet, artifacts, masteries and synergies. Windows make it with
/// <see cref="UIHelper.CreateEditSquadPage"/> when they first open, tell it what it is for, and refresh it with themselves.
/// </summary>
public sealed partial class UIEditSquadPage : Widget
{
    public int selectedPresetId;
    public PresetBattleMode battleMode;

    /// <summary>The screen around it, which decides what can be done here.</summary>
    public EditSquadPagePlace place = EditSquadPagePlace.Normal;

    /// <summary>Set for the formation that the server keeps for duels.</summary>
    public PvPType pvpType;

    /// <summary>Squads of a mode that must not share members; empty for other modes.</summary>
    [SetByCode]
    public List<int> duplicationCheckPresetIds = [];

    /// <summary>Another preset has been chosen.</summary>
    [SetByCode]
    public Action<int>? onClickPresetNum;

    /// <summary>The drop-down was used. Takes the entry for an ordinary preset, and the preset's id for all others.</summary>
    [SetByCode]
    public Action<int>? onPresetDropdownValueChanged;

    public void Init(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, PresetBattleMode battleMode) => throw new NotImplementedException();

    /// <summary>Draws everything anew.</summary>
    public void Refresh() => throw new NotImplementedException();

    /// <summary>Selects a preset, as its drop-down does.</summary>
    public void OnClick_PresetNum(int presetId) => throw new NotImplementedException();

    public void SetPvPType(PvPType pvpType) => this.pvpType = pvpType;

    public void SetPresetBattleMode(PresetBattleMode battleMode) => this.battleMode = battleMode;

    /// <summary>Shows or hides the row of preset numbers.</summary>
    public void SetEnablePresetBtn(bool isOn) => throw new NotImplementedException();

    /// <summary>Shows or hides the small buttons of all heroes.</summary>
    public void EnableCharacterSlotClickInfo(bool isOn) => throw new NotImplementedException();
}
