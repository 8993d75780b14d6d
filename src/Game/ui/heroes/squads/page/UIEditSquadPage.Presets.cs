using Engine;
using Karvex.Misc;
using static Karvex.Global.GameFixedConfig;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the selected preset, and the drop-down for choosing another preset.</summary>
public sealed partial class UIEditSquadPage
{
    public DropdownEx presetDropDown = null!;

    /// <summary>The presets of a mode whose squads can't share members, or an empty list for other modes.</summary>
    [SetByCode]
    public List<int> duplicationCheckPresetIds = [];

    /// <summary>Raised when another preset has been selected. Argument: its id.</summary>
    [SetByCode]
    public Action<int>? onClickPresetNum;

    /// <summary>
    /// Raised when a preset has been selected in the drop-down. Argument: the preset's index, or its id if the preset is for a special mode.
    /// </summary>
    [SetByCode]
    public Action<int>? onPresetDropdownValueChanged;

    /// <summary>Whether one of the player's presets is shown, and not a saved formation or another player's squad.</summary>
    public bool IsOwnPreset => !IsSavedFormation && !IsOtherInfo;

    private bool IsSavedFormation => pvpType != PvPType.None || battleMode.IsSavedFormationBattleMode();

    /// <summary>Selects a preset. Also called when the player chooses one from the drop-down.</summary>
    public void OnClick_PresetNum(int presetId)
    {
        if (presetId == selectedPresetId) return;
        if (battleMode != PresetBattleMode.PvPTotalWar || pvpType != PvPType.None) eventHandler.OnClick_SquadPresetNum(battleMode, presetId);
        selectedPresetId = presetId;
        squadPageNumber = 1;
        Refresh();
        onClickPresetNum?.Invoke(presetId);
        EnableCharacterSlotClickInfo(false);
    }

    /// <summary>Selects the preset that the next refresh shows, and closes the panel with all synergies.</summary>
    public void Begin(int presetId)
    {
        selectedPresetId = presetId;
        squadPageNumber = 1;
        allSynergyObject.IsActive = false;
        duplicationCheckPresetIds = IsSavedFormation ? [] : SquadPresets.WithoutSharing(battleMode);
    }

    /// <summary>Returns the name of the preset in the drop-down.</summary>
    public string NameOf(int presetId) => PresetOptions()[EntryOf(presetId)].Text;

    private List<OptionDataPreset> PresetOptions() => battleMode switch
    {
        PresetBattleMode.Trial => SquadNumbers(TRIAL_DUNGEON_SQUAD_COUNT),
        PresetBattleMode.AlchemistDungeon => SquadNumbers(ALCHEMIST_DUNGEON_SQUAD_COUNT),
        PresetBattleMode.PvPTotalWar => Options(OptionDataPresetType.PvPTotalWar, "AdvanceParty", "RearParty"),
        PresetBattleMode.StageTotalWar => Options(OptionDataPresetType.TotalWar, "TotalWarPreset1", "TotalWarPreset2"),
        PresetBattleMode.EditSquad => [.. OrdinaryPresets(), .. Options(OptionDataPresetType.TotalWar, "TotalWarPreset1", "TotalWarPreset2")],
        _ => OrdinaryPresets(),
    };

    private int OrdinaryCount => dataStore.GetGameConfigInt("MaxSquadPresetCount");

    private List<OptionDataPreset> OrdinaryPresets()
    {
        var names = dataStore.GetBattlePresetNames();
        return
        [
            .. from id in Enumerable.Range(1, OrdinaryCount)
               let name = names.Find(one => one.presetId == id)?.name
               select new OptionDataPreset(string.IsNullOrWhiteSpace(name)
                   ? string.Format(GetText("SquadNumber"), id) : name, OptionDataPresetType.Normal),
        ];
    }

    private static List<OptionDataPreset> SquadNumbers(int count) =>
    [
        .. from number in Enumerable.Range(1, count)
           select new OptionDataPreset(string.Format(GetText("SquadNumber"), number), OptionDataPresetType.Alchemist),
    ];

    private static List<OptionDataPreset> Options(OptionDataPresetType type, params string[] keys) =>
        [.. keys.Select(key => new OptionDataPreset(GetText(key), type))];

    private void RefreshDropDown()
    {
        presetDropDown.Object.IsActive = battleMode.IsShowPresetDropDown();
        presetDropDown.OnValueChanged.RemoveAll();
        presetDropDown.OnValueChanged.Add(OnPresetChosen);
        // Update the names, because a preset may have been renamed.
        presetDropDown.Options = PresetOptions();
        presetDropDown.SetSilently(Math.Max(0, EntryOf(selectedPresetId)));
    }

    /// <summary>Returns the preset's index in the drop-down. In the squad editor, the total war presets come after the ordinary presets.</summary>
    private int EntryOf(int presetId)
    {
        var place = presetId - SquadPresets.KindOf(presetId);
        var isLater = battleMode == PresetBattleMode.EditSquad && SquadPresets.KindOf(presetId) == TOTAL_WAR_SQUAD_PRESET_START_ID;
        return isLater ? OrdinaryCount + place : place;
    }

    private void OnPresetChosen(int index)
    {
        currentSynergyPage = 1;
        var options = presetDropDown.Options.Cast<OptionDataPreset>().ToList();
        var type = options[index].PresetType;
        // Ordinary presets come first in the drop-down. Subtract their number to get the position among the other presets.
        var place = index - (type == OptionDataPresetType.Normal ? 0 : options.Count(one => one.PresetType == OptionDataPresetType.Normal));
        var presetId = place + type switch
        {
            OptionDataPresetType.PvPTotalWar => PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
            OptionDataPresetType.Alchemist => ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
            OptionDataPresetType.TotalWar => TOTAL_WAR_SQUAD_PRESET_START_ID,
            _ => 1,
        };
        OnClick_PresetNum(presetId);
        onPresetDropdownValueChanged?.Invoke(type == OptionDataPresetType.Normal ? index : presetId);
    }
}
