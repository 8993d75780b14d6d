namespace Karvex.Global;

/// <summary>
/// Numbers that only change with a new version of the client. Numbers that designers adjust are in the table GameConfig. GOLD in a name means battle
/// gold. Times are in seconds unless their name contains another unit.
/// </summary>
public static class GameFixedConfig
{
    // Board, bench and battle display
    public const int ASTAR_NODE_WIDTH = 14;
    public const int ASTAR_NODE_HEIGHT = 7;
    public const int BATTLE_ASTAR_MAX_POSITION_X = 13;
    public const int BATTLE_ASTAR_MAX_POSITION_Y = 6;
    public const int WAIT_ROOM_CAPACITY = 14;
    public const int BATTLE_ROOM_CAPACITY = 28;
    public const int MAX_DAMAGE_FLOATER_POOL_COUNT = 50;
    public const int MAX_SYNERGY_SLOT_COUNT = 10;
    public const int MAX_SYNERGY_SLOT_SALE_CHARACTER = 3;

    // Battle run
    public const int BATTLE_CHARACTER_COST = 3;
    public const int BATTLE_CHARACTER_MAX_BUY_COUNT = 16;
    public const int BATTLE_BASE_SQUAD_CAPACITY = 3;
    public const int SQUAD_MAX_EXPAND_COUNT = 8;
    public const int MAX_BATTLE_CHARACTER_GRADE = 5;
    public const int MAX_BATTLE_EQUIPMENT_COUNT = 1;
    public const int MAX_BATTLE_ITEM_INVENTORY_COUNT = 6;
    public const int MAX_BATTLE_SELECT_ITEM_COUNT = 3;
    public const int MAX_BATTLE_ITEM_SHOP_ITEM_COUNT = 3;
    public const int BATTLE_ITEM_SHOP_REFRESH_COST = 4;
    public const float MAX_GRADE_BATTLE_CHARACTER_SPINE_SIZE = 2f;
    public const int DEFAULT_BATTLE_GAME_LIFE_COUNT = 3;

    // Stages and rounds
    public const int TUTORIAL_SCENE_ID = 500;
    public const int SHORT_STAGE_ROUND = 10;
    public const int MAX_STAGE_ROUND = 20;
    public const int STAGE_ROUND_FAIL_GOLD = 10;
    public const int MAX_STAGE_BRIEF_SLOT_COUNT = 5;
    public const int MAX_STAGE_SHOP_PRODUCT_COUNT = 3;
    public static readonly IReadOnlyList<int> STAGE_REWARD_ROUNDS = [5, 10, 15, 20];

    // Speed and time limits
    public const int MAX_SPEED_STEP = 3;
    public const float DEFAULT_BATTLE_TIME_SCALE = 1.25f;
    public const float USER_SPEED_UP_BATTLE_TIME_SCALE = 1.5f;
    public const float USER_SPEED_UP_BATTLE_TIME_SCALE_BY_AD = 1.7f;

    /// <summary>The time scale that applies automatically when a fight has lasted for <see cref="SPEED_UP_BATTLE_TIME"/>.</summary>
    public const float SPEED_UP_BATTLE_TIME_SCALE = 2f;

    public const float SPEED_UP_BATTLE_TIME = 10f;
    public const float DAMAGE_UP_PVP_LIMIT_TIME_FIRST = 30f;
    public const float DAMAGE_UP_PVP_LIMIT_TIME_REPEAT = 10f;
    public const float PVP_AUTO_PET_SKILL_DURATION = 5f;
    public const float BATTLE_GAME_OVER_TIME = 30f;
    public const float GUILD_RAID_GAME_OVER_TIME = 180f;

    // Guild raid boss
    public const int GUILD_RAID_INCREASE_LEVEL = 4;
    public const int GUILD_RAID_MAX_STEP = 30;

    // Heroes, pets and gear
    public const int MAX_CHARACTER_LEVEL = 60;
    public const int MAX_CHARACTER_GRADE = 20;
    public const int AUTO_DICE_STATUS_COUNT = 3;
    public const int MAX_PET_GRADE = 20;
    public const int MAX_ARTIFACT_GRADE = 10;
    public const int MAX_EXCLUSIVE_WEAPON_EQUIP_COUNT = 5;

    // Squads
    public const int MAX_CHARACTER_SQUAD_MEMBER_COUNT = 8;
    public const int MAX_CHARACTER_SQUAD_TOTAL_WAR_MEMBER_COUNT = 16;
    public const int MAX_SQUARD_ARTIFACT_COUNT = 3;
    public const int MAX_SQUARD_PET_COUNT = 1;

    // Squad presets that are reserved for a mode. Each mode has its own range of ids. The ids of ordinary presets start at 1.
    public const int PVP_TOTAL_WAR_SQUAD_PRESET_START_ID = 50;
    public const int PVP_TOTAL_WAR_SQUAD_COUNT = 2;
    public const int TOTAL_WAR_SQUAD_PRESET_START_ID = 100;
    public const int MAX_PAGE_NUM_TOTAL_WAR = 2;
    public const int ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID = 200;
    public const int ALCHEMIST_DUNGEON_SQUAD_COUNT = 3;
    public const int TRIAL_DUNGEON_SQUAD_PRESET_START_ID = 300;
    public const int TRIAL_DUNGEON_SQUAD_COUNT = 1;
    public const int TRIAL_CHARACTER_BATTLE_GRADE = 4;

    // Lobby
    public const int MAX_NORMAL_CHAT_COUNT = 50;
    public const int MAX_SHOP_BUY_COUNT = 100;
    public const int MAX_DISPATCH_CHARACTER_COUNT = 10;
    public const int MAX_DISPATCH_PASS_MINUTE = 1440;
    public const int MAX_OFFLINE_MODE_CHARACTER_COUNT = 5;

    // Sound
    public const int SOUND_EFFECT_LIMIT_COUNT = 3;

    // Unused constants. Changing them has no effect.
    public const int START_BATTLE_GOLD = 10;
    public const float BATTLE_GRADE_STAT_RATE = 0.5f;
    public const int BATTLE_MAX_EXTEND_COUNT = 15;
    public const int BATTLE_MISSION_MAX_COUNT = 3;
    public const int BATTLE_OPEN_EQIUIPMENT_COST = 5;
    public const int CHARACTER_DICE_STATUS_MATERIALITEM_ID = 3;
    public const int MAX_BATTLE_ROULETTE_ITEM_COUNT = 8;
    public const int MAX_CHARACTER_DICE_STATUS = 5;
    public const int MAX_CHARACTER_FORMATION_PRESET_COUNT = 5;
    public const int MAX_CHARACTER_GRADE_LINE = 5;
    public const int MAX_DAMAGE_MARK_POOL_COUNT = 50;
    public const int MAX_STAGE_COUNT = 5;
    public const float SOUND_EFFECT_LIMIT_LIFE_TIME = 1f;
    public const int STAGE_FINAL_ROUND = 20;
    public const int STAGE_TWO_X_MODE_LEVEL = 8;
}
