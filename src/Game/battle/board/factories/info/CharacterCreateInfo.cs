using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The values from which a unit is created.</summary>
public class CharacterCreateInfo
{
    /// <summary>The unit's battle id, or 0 to issue a new one.</summary>
    public int uid;

    public int characterId;
    public Vector3 spawnPosition;
    public State<BattlePlayer>? state;
    public TeamType teamType = TeamType.Blue;
    public BattleSpawnType battleSpawnType = BattleSpawnType.Npc;

    public SceneObject? parent;

    /// <summary>The parent object of the HP bar.</summary>
    public SceneObject? uiParent;

    public float scale;

    /// <summary>Seconds of game time until the unit drops onto its cell. Nonzero while the dark cover after a banner still hides the board.</summary>
    public float secondsToDrop;

    /// <summary>The factor by which the size in the character's table row is multiplied.</summary>
    public float spineSizeRate = 1;

    public GridPos spawnPosXZ = GridPos.None;
    public Camera? uiCamera;
    public Camera? characterCamera;
    public int battleGrade;
    public List<int> dropItemGrades = [];

    /// <summary>The items that the unit drops when it dies.</summary>
    public List<ClientBattleItem> dropItems = [];

    public Action<CharacterDieInfo>? onDied;
    public int stageCount;
    public List<BattleSynergyInfo> synergyData = [];

    /// <summary>The hero whose level and grade the unit has. If null, <see cref="level"/> and <see cref="grade"/> are used instead.</summary>
    public ServerCharacterData? serverCharacterData;

    public int level = 1;
    public int grade = 1;
    public CharacterGrowthTargetType characterGrowthTargetType = CharacterGrowthTargetType.Ally;

    /// <summary>Whether the unit is an object, such as a scarecrow, and not a fighter.</summary>
    public bool isFixedType;

    public bool isArtifactScarecrow;

    /// <summary>The HP and defences of a scarecrow, relative to the highest values in its team.</summary>
    public float artifactScarecrowHpRate;

    /// <summary>Stat changes that last for the whole run.</summary>
    public List<ChangeStatusInfo> eternalChangeStatusInfos = [];

    public bool isSummonedCharacter;

    /// <summary>Returns the values for a duplicated or summoned unit, which gets neither equipment nor permanent stat changes.</summary>
    public virtual CharacterCreateInfo Clone() => new()
    {
        uid = uid,
        characterId = characterId,
        spawnPosition = spawnPosition,
        state = state,
        teamType = teamType,
        battleSpawnType = battleSpawnType,
        parent = parent,
        uiParent = uiParent,
        scale = scale,
        spawnPosXZ = spawnPosXZ,
        uiCamera = uiCamera,
        characterCamera = characterCamera,
        battleGrade = battleGrade,
        dropItems = dropItems,
        onDied = onDied,
        stageCount = stageCount,
        synergyData = synergyData,
        serverCharacterData = serverCharacterData,
        level = level,
        grade = grade,
        characterGrowthTargetType = characterGrowthTargetType,
    };
}
