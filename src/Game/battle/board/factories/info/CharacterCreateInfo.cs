using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>What a unit of the board is made from.</summary>
public class CharacterCreateInfo
{
    /// <summary>Its battle id; 0 issues a new one.</summary>
    public int uid;

    public int characterId;
    public Vector3 spawnPosition;
    public State<BattlePlayer>? state;
    public TeamType teamType = TeamType.Blue;
    public BattleSpawnType battleSpawnType = BattleSpawnType.Npc;

    public SceneObject? parent;

    /// <summary>Where the HP bar ends up.</summary>
    public SceneObject? uiParent;

    public float scale;

    /// <summary>Of game time, until it is set down where it stands: 0 unless nobody could see it yet.</summary>
    public float secondsToDrop;

    /// <summary>Multiplies the size in the character's row.</summary>
    public float spineSizeRate = 1;

    public GridPos spawnPosXZ = GridPos.None;
    public Camera? uiCamera;
    public Camera? characterCamera;
    public int battleGrade;
    public List<int> dropItemGrades = [];

    /// <summary>What it leaves when it dies.</summary>
    public List<ClientBattleItem> dropItems = [];

    public Action<CharacterDieInfo>? onDied;
    public int stageCount;
    public List<BattleSynergyInfo> synergyData = [];

    /// <summary>The player's hero; none for monsters, which have a level and grade here.</summary>
    public ServerCharacterData? serverCharacterData;

    public int level = 1;
    public int grade = 1;
    public CharacterGrowthTargetType characterGrowthTargetType = CharacterGrowthTargetType.Ally;

    /// <summary>A thing that no status effect touches.</summary>
    public bool isFixedType;

    public bool isArtifactScarecrow;

    /// <summary>Share of its side's best HP and defences that a scarecrow gets.</summary>
    public float artifactScarecrowHpRate;

    /// <summary>Stat changes that last for the whole run.</summary>
    public List<ChangeStatusInfo> eternalChangeStatusInfos = [];

    public bool isSummonedCharacter;

    /// <summary>For a copy of the unit, which has neither its items nor its lasting stat changes.</summary>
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
