using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The player's last selections in the lobby, and temporary values that windows pass to each other.</summary>
public sealed partial class ClientLocalDataStore
{
    private readonly Setting<int> lastSelectedPresetId = Setting.Integer(PlayerPrefabsName.LastSelectedPresetId, 1);
    private readonly Setting<int> lobbyPresetId = Setting.Integer(PlayerPrefabsName.LobbyPresetId, 1);
    private readonly Setting<string> modePresetIds = Setting.Text(PlayerPrefabsName.ModePresetIds);
    private readonly Setting<StageBattleMode> stageBattleMode = Setting.Choice(PlayerPrefabsName.StageBattleMode, StageBattleMode.NormalMode);
    private readonly Setting<AlchemistDifficultyType> selectedAlchemistDifficultyType =
        Setting.Choice(PlayerPrefabsName.SelectedAlchemistDifficultyType, AlchemistDifficultyType.Normal);
    private readonly Setting<int> selectedAlchemistNodeId = Setting.Integer(PlayerPrefabsName.SelectedAlchemistNodeId, 1);
    private readonly Setting<int> eventDungeonSubId = Setting.Integer(PlayerPrefabsName.EventDungeonSubId, 0);

    private readonly Setting<string> unseenSummon = Setting.Text(PlayerPrefabsName.UnseenSummon);

    private int lastGuildRaidBossId;

    /// <summary>The summon whose result the player hasn't seen yet; empty for none.</summary>
    public string UnseenSummon { get => unseenSummon.Value; set => unseenSummon.Value = value; }

    /// <summary>The preset that was selected last, either for a battle or in the squad editor.</summary>
    public int LastSelectedPresetId
    {
        get => lastSelectedPresetId.Value;
        set
        {
            lastSelectedPresetId.Value = value;
            if (SquadPresets.IsOrdinary(value)) lobbyPresetId.Value = value;
        }
    }

    /// <summary>The last selected preset that isn't reserved for a mode.</summary>
    public int LobbyPresetId => SquadPresets.IsOrdinary(LastSelectedPresetId) ? LastSelectedPresetId : lobbyPresetId.Value;

    /// <summary>The presets that were last selected, by the name of the mode or event.</summary>
    private Dictionary<string, int> ModePresetIds => GeneralJson.ReadIfSound<Dictionary<string, int>>(modePresetIds.Value) ?? [];

    /// <summary>Returns the preset that the player last selected for a mode, or null if there was none.</summary>
    public int? LastPresetIdOf(string mode) => ModePresetIds.TryGetValue(mode, out var presetId) ? presetId : null;

    /// <summary>Saves the preset for a mode on this machine, because the server only saves it when a battle starts.</summary>
    public void SetLastPresetIdOf(string mode, int presetId) =>
        modePresetIds.Value = GeneralJson.Write(new Dictionary<string, int>(ModePresetIds) { [mode] = presetId });

    public StageBattleMode StageBattleMode { get => stageBattleMode.Value; set => stageBattleMode.Value = value; }

    public AlchemistDifficultyType SelectedAlchemistDifficultyType
    {
        get => selectedAlchemistDifficultyType.Value;
        set => selectedAlchemistDifficultyType.Value = value;
    }

    public int SelectedAlchemistNodeId { get => selectedAlchemistNodeId.Value; set => selectedAlchemistNodeId.Value = value; }

    public int EventDungeonSubId { get => eventDungeonSubId.Value; set => eventDungeonSubId.Value = value; }

    public int SelectedWorldDifficulty
    {
        get => Stored(PlayerPrefabsName.SelectedWorldDifficulty);
        set => Store(PlayerPrefabsName.SelectedWorldDifficulty, value);
    }

    public int SelectedInfiniteTowerFloor
    {
        get => Stored(PlayerPrefabsName.SelectedInfiniteTowerFloor);
        set => Store(PlayerPrefabsName.SelectedInfiniteTowerFloor, value);
    }

    public int SelectedEventBossDungeonDifficulty
    {
        get => Stored(PlayerPrefabsName.SelectedEventBossDungeonDifficulty);
        set => Store(PlayerPrefabsName.SelectedEventBossDungeonDifficulty, value);
    }

    public int LastSelectedSavedTotalWarPresetId { get; set; } = 1;
    public PvPType SelectedPvPType { get; set; } = PvPType.Normal;
    public PresetBattleMode LastPresetBattleMode { get; set; }
    public GameEventType LastStartedBattleEventType { get; set; }
    public bool IsGuildRaidPractice { get; set; }
    public int SelectedTrialStageId { get; set; }
    public bool IsOpenEditSquadWindow { get; set; }
    public int SelectedCharacterPickupId { get; set; }
    public int SelectedPetPickupId { get; set; }
    public DailyDungeonType SelectedDailyDungeonType { get; set; }
    public SceneType SelectedSceneType { get; set; }
    public int SelectedSceneId { get; set; }
    public DrawCountType LastSelectedCountType { get; set; } = DrawCountType.Count1;

    public bool IsAutoDice { get; set; }

    /// <summary>The minimum grade of the stat that the player wants from automatic dice rolling.</summary>
    public CharacterDiceGrade AutoDiceGrade { get; set; }

    public Dictionary<CharacterStatusType, bool> AutoDiceStatusInfos { get; set; } = [];

    /// <summary>The runes or accessories that the player has selected to sell together.</summary>
    public List<ulong> SellRuneUids { get; private set; } = [];

    /// <summary>Selects the scene that the stage's information window shows.</summary>
    public void SelectScene(int sceneId, SceneType type) =>
        (SelectedSceneId, SelectedSceneType, SelectedDailyDungeonType) = (sceneId, type, DailyDungeonType.None);

    public void SetSellRuneUids(List<ulong> uids) => SellRuneUids = uids;

    public void SetLastGuildRaidBossId(int bossId) => lastGuildRaidBossId = bossId;

    public int GetLastGuildBossId() => lastGuildRaidBossId;

    public bool IsLastSelectedTrialPresetId() => LastSelectedPresetId == GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    private static int Stored(PlayerPrefabsName key) => Setting.Store.GetInt(key.ToString(), 1);

    private static void Store(PlayerPrefabsName key, int value)
    {
        Setting.Store.Set(key.ToString(), value);
        Setting.Store.Flush();
    }
}
