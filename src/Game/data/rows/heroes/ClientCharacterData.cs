namespace Karvex.Data.Client;

/// <summary>A hero or monster. Its stats are added to the base stats of its class.</summary>
public sealed class ClientCharacterData : CharacterStatusData
{
    private BattleAttackType attackType;
    private List<int> openSkillIds = [];
    private readonly List<int> statusEffectIds = [];

    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";

    public string ClassType { get; set { field = value; ECharacterClassType = Cell.Enum<CharacterClassType>(value); } } = "";
    public CharacterClassType ECharacterClassType { get; private set; }

    public string SpineName { get; set; } = "";

    public string AttackRangeType { get; set { field = value; EAttackRangeType = Cell.Enum<AttackRangeType>(value); } } = "";
    public AttackRangeType EAttackRangeType { get; private set; }

    public string AttackType { get; set { field = value; attackType = Cell.Enum<BattleAttackType>(value); } } = "";

    /// <summary>Only used by tools and tests, to distinguish ranged units from others. The game itself uses the stat AttackDistance.</summary>
    public int AttackRange { get; set; }

    public string NormalProjectile { get; set; } = "";
    public string OpenSkillId { set => openSkillIds = Cell.Ints(value).FindAll(id => id != 0); }

    public string Synergies { get; set { field = value; SynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> SynergyList { get; private set; } = [];

    /// <summary>1 for heroes that a player can own.</summary>
    public int Drawable { get; set; }

    public float SpineSize { get; set; }

    /// <summary>Unused column.</summary>
    public float SpineOffsetY { get; set; }

    public string HitEffectName { get; set; } = "";
    public string Thumbnail { get; set; } = "";
    public string IllustrateName { get; set; } = "";
    public string IllustrateAtlas { get; set; } = "";
    public string PortraitImg { get; set; } = "";

    public string AttackAnimNames { set => AttackAnimNameList = Cell.Texts(value); }
    public List<string> AttackAnimNameList { get; private set; } = [];

    /// <summary>Unused column.</summary>
    public string StatusEffectIds { get; set { field = value; Cell.AppendInts(statusEffectIds, value); } } = "";

    /// <summary>1 for units that can gain MP, which most skills need.</summary>
    public int UseMana { get; set; }

    public string HitSoundName { get; set; } = "";
    public int IsBoss { get; set; }

    /// <summary>Unused column.</summary>
    public int IsSummonCharacter { get; set; }

    /// <summary>Unused column.</summary>
    public int StageChapter { get; set; }

    /// <summary>The width of the unit's collider.</summary>
    public float ColliderSizeX { get; set; }

    public float ColliderSizeY { get; set; }

    /// <summary>1 for a fixed unit such as a scarecrow. It can't be sold, merged or equipped, and has no AI.</summary>
    public int IsFixedType { get; set; }

    /// <summary>1 for a boss that revives at a higher level when it dies.</summary>
    public int IsGuildRaidBoss { get; set; }

    /// <summary>The scale of the HP bar.</summary>
    public float HpBarRate { get; set; }

    /// <summary>1 for units that are immune to crowd control.</summary>
    public int ImmuneCC { get; set; }

    /// <summary>1 if the hero can be chosen for a custom summon.</summary>
    public int IsCustomPickup { get; set; }

    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    public BattleAttackType GetAttackType() => attackType;

    public List<int> GetOpenSkillIds() => openSkillIds;

    public List<int> GetStatusEffectIds() => statusEffectIds;

    public List<ChangeStatusInfo> GetChangeStatusInfos() =>
        StatusLists.ToInfos(this, StatusTypeList, StatusValueList, ChangeStatusTypeList);
}
