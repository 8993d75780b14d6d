using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A battle scene, such as a stage, dungeon or duel, or a scene for setting up a formation.</summary>
public sealed class ClientBattleScene
{
    public int Id { get; set; }

    /// <summary>The name by which a battle finds its table row, so it must be unique.</summary>
    public string SceneName { get; set; } = "";

    /// <summary>The template that defines where each monster stands in each round.</summary>
    public string SpawnName { get; set; } = "";

    /// <summary>The battle gold that the scene gives at the start of a run.</summary>
    public int BattleGold { get; set; }

    public string NameKey { get; set; } = "";
    public string IconName { get; set; } = "";

    public string SceneType { get; set { field = value; ESceneType = Cell.Enum<SceneType>(value); } } = "";
    public SceneType ESceneType { get; private set; }

    public string DailyDungeonType { get; set { field = value; EDailyDungeonType = Cell.Enum<DailyDungeonType>(value); } } = "";
    public DailyDungeonType EDailyDungeonType { get; private set; }

    /// <summary>The price of the battle, in entrance points.</summary>
    public int EntrancePoint { get; set; }

    public string MonsterIds { get; set { field = value; MonsterIdList = Cell.Ints(value); } } = "";
    public List<int> MonsterIdList { get; private set; } = [];

    public int BossId { get; set; }
    public int MaxDifficulty { get; set; }
    public int MaxRoundCount { get; set; }
    public string EntranceIconName { get; set; } = "";
    public string BgName { get; set; } = "";

    /// <summary>The second layer of the background.</summary>
    public string BgNameSub { get; set; } = "";

    public string BGMName { get; set; } = "";

    /// <summary>The picture behind the enemies in the window that opens before the battle.</summary>
    public string UIBgName { get; set; } = "";

    public int GameLifeCount { get; set; }

    public string BuffSynergies { get; set { field = value; BuffSynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> BuffSynergyList { get; private set; } = [];

    /// <summary>The damage factor for the player's heroes with one of the synergies in <see cref="BuffSynergies"/>; 1.2 means 20% more damage.</summary>
    public float BuffSynergyPowerRate { get; set; }

    /// <summary>The id of the boss in <see cref="ClientGuildRaid"/>, if the scene is a guild raid.</summary>
    public int SubId { get; set; }

    public string PresetBattleMode { get; set { field = value; EPresetBattleMode = Cell.Enum<PresetBattleMode>(value); } } = "";
    public PresetBattleMode EPresetBattleMode { get; private set; }

    /// <summary>The time limit of a round, in seconds. 0 means no limit, except in guild raids, where a default limit applies.</summary>
    public float RoundLimitTimeSeconds { get; set; }

    public int NextSceneId { get; set; }
    public int StartStoryDialogId { get; set; }
    public int ClearStoryDialogId { get; set; }

    public bool IsTutorialScene() => Id == GameFixedConfig.TUTORIAL_SCENE_ID;

    public bool IsApplyRoundLimitTimer() => ESceneType.IsApplyRoundLimitTimer() || RoundLimitTimeSeconds > 0f;
}
