using Engine;
using Karvex.Global;
using Karvex.Misc;
using static Karvex.Global.GameFixedConfig;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Which preset is shown, and the drop-down that chooses another.</summary>
public sealed partial class UIEditSquadPage
{
    public DropdownEx presetDropDown = null!;

    /// <summary>Squads of a mode that must not share members; empty for other modes.</summary>
    [SetByCode]
    public List<int> duplicationCheckPresetIds = [];

    /// <summary>Another preset has been chosen.</summary>
    [SetByCode]
    public Action<int>? onClickPresetNum;

    /// <summary>The drop-down was used. Takes the entry for an ordinary preset, and the preset's id for all others.</summary>
    [SetByCode]
    public Action<int>? onPresetDropdownValueChanged;

    /// <summary>The server keeps the squad by itself, apart from the presets.</summary>
    private bool IsSavedFormation => pvpType != PvPType.None || battleMode.IsSavedFormationBattleMode();

    /// <summary>Selects a preset, as its drop-down does.</summary>
    public void OnClick_PresetNum(int presetId)
    {
        if (presetId == selectedPresetId) return;
        if (battleMode != PresetBattleMode.PvPTotalWar || pvpType != PvPType.None) eventHandler.OnClick_SquadPresetNum(battleMode, presetId);
        selectedPresetId = presetId;
        squadPageNumber = 1;
        Draw();
        onClickPresetNum?.Invoke(presetId);
        EnableCharacterSlotClickInfo(false);
    }

    /// <summary>Each time the page appears: the preset that the mode was last played with, as far as it suits the mode.</summary>
    private void ChoosePreset()
    {
        allSynergyObject.IsActive = false;
        squadPageNumber = 1;
        duplicationCheckPresetIds = IsSavedFormation ? [] : SquadsOfMode();
        if (!IsSavedFormation) selectedPresetId = ClientLocalDataStore.Instance.LastSelectedPresetId = PresetOfMode();
        presetDropDown.Options = PresetOptions();
        ShowChoice();
    }

    /// <summary>
    /// The squad window, opened from a battle's entry, may have turned to another squad, which the battle would take. The entry
    /// shows that one, or insists on its own if the mode has others.
    /// </summary>
    private void FollowSquadWindow()
    {
        var device = ClientLocalDataStore.Instance;
        if (device.IsOpenEditSquadWindow || isOtherInfo || IsSavedFormation || battleMode == PresetBattleMode.PvPTotalWar) return;
        if (IsOfMode(device.LastSelectedPresetId)) selectedPresetId = device.LastSelectedPresetId;
        else device.LastSelectedPresetId = selectedPresetId;
        ShowChoice();
    }

    private bool IsOfMode(int presetId) => battleMode switch
    {
        PresetBattleMode.StageTotalWar => presetId is >= TOTAL_WAR_SQUAD_PRESET_START_ID and < ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.Trial => presetId == TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.AlchemistDungeon => duplicationCheckPresetIds.Contains(presetId),
        _ => presetId < PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
    };

    private void ShowChoice() => presetDropDown.SetSilently(battleMode switch
    {
        PresetBattleMode.StageTotalWar => selectedPresetId - TOTAL_WAR_SQUAD_PRESET_START_ID,
        PresetBattleMode.Trial => selectedPresetId - TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.AlchemistDungeon => selectedPresetId - ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.PvPTotalWar => selectedPresetId - PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => selectedPresetId < PVP_TOTAL_WAR_SQUAD_PRESET_START_ID ? selectedPresetId - 1 : 0,
    });

    private List<int> SquadsOfMode() => battleMode switch
    {
        PresetBattleMode.PvPTotalWar => [.. Enumerable.Range(PVP_TOTAL_WAR_SQUAD_PRESET_START_ID, PVP_TOTAL_WAR_SQUAD_COUNT)],
        PresetBattleMode.AlchemistDungeon => [.. Enumerable.Range(ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, ALCHEMIST_DUNGEON_SQUAD_COUNT)],
        _ => [],
    };

    private int PresetOfMode()
    {
        var kept = dataStore.GetServerBattlePreset(battleMode)?.presetId;
        switch (battleMode)
        {
            case PresetBattleMode.PvPTotalWar: return PVP_TOTAL_WAR_SQUAD_PRESET_START_ID;
            case PresetBattleMode.Trial: return TRIAL_DUNGEON_SQUAD_PRESET_START_ID;
            case PresetBattleMode.AlchemistDungeon:
                return kept is { } squad && duplicationCheckPresetIds.Contains(squad) ? squad : ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
            case PresetBattleMode.StageTotalWar:
                return kept is >= TOTAL_WAR_SQUAD_PRESET_START_ID ? kept.Value : TOTAL_WAR_SQUAD_PRESET_START_ID;
        }

        var last = ClientLocalDataStore.Instance.LastSelectedPresetId;
        if (last >= PVP_TOTAL_WAR_SQUAD_PRESET_START_ID && battleMode != PresetBattleMode.EditSquad) last = 1;
        var chosen = kept ?? last;
        return chosen >= TOTAL_WAR_SQUAD_PRESET_START_ID ? 1 : chosen;
    }

    private List<OptionDataPreset> PresetOptions() => battleMode switch
    {
        PresetBattleMode.Trial => SquadNumbers(TRIAL_DUNGEON_SQUAD_COUNT),
        PresetBattleMode.AlchemistDungeon => SquadNumbers(ALCHEMIST_DUNGEON_SQUAD_COUNT),
        PresetBattleMode.PvPTotalWar => Options(OptionDataPresetType.PvPTotalWar, "AdvanceParty", "RearParty"),
        PresetBattleMode.StageTotalWar => Options(OptionDataPresetType.TotalWar, "TotalWarPreset1", "TotalWarPreset2"),
        PresetBattleMode.EditSquad => [.. OrdinaryPresets(), .. Options(OptionDataPresetType.TotalWar, "TotalWarPreset1", "TotalWarPreset2")],
        _ => OrdinaryPresets(),
    };

    private List<OptionDataPreset> OrdinaryPresets()
    {
        var names = dataStore.GetBattlePresetNames();
        return
        [
            .. from id in Enumerable.Range(1, dataStore.GetGameConfigInt("MaxSquadPresetCount"))
               select new OptionDataPreset(names.Find(one => one.presetId == id)?.name ?? id.ToString(), OptionDataPresetType.Normal),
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
        // A preset may have a new name.
        presetDropDown.Options = PresetOptions();
    }

    private void OnPresetChosen(int index)
    {
        currentSynergyPage = 1;
        var options = presetDropDown.Options.Cast<OptionDataPreset>().ToList();
        var type = options[index].PresetType;
        // Entries of other kinds stand behind the ordinary ones.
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
