using System.Numerics;
using Karvex.Battle.Skills;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>One ability of one unit. Its kinds say what happens at <see cref="Cast"/>.</summary>
public partial class Skill
{
    public Skill(ClientSkillData row)
    {
        SkillData = row.Copy();
        eventCondition = row.ESkillCastCondition1;
        UsableCountStage = row.UsableCountStage;
        if (row.IsPetSkill == 1 && ClientLocalDataStore.Instance.StageBattleMode == StageBattleMode.TwoXMode) UsableCountStage *= 2;
    }

    /// <summary>Off is never ready, hears no events of its owner and does not cool down.</summary>
    public bool Enabled { get; private set; } = true;

    public BattlePlayer Owner { get; private set; } = null!;

    /// <summary>This skill's own copy of its row: level and synergies change only this.</summary>
    public ClientSkillData SkillData { get; }

    /// <summary>0 without a level.</summary>
    public int Level { get; set; }

    public SkillCoolDownTimer CoolDownTimer { get; } = new();

    /// <summary>Was cast in this round.</summary>
    public bool IsUsedRound { get; private set; }

    /// <summary>Uses left in this stage.</summary>
    public int UsableCountStage { get; private set; }

    /// <summary>Keeps a skill from being ready until another skill of the rotation was cast.</summary>
    public bool IsPreviousUse { get; set; }

    /// <summary>Where the cast animation faces; zero faces the attack target.</summary>
    public Vector3 FireDir { get; protected set; }

    /// <summary>Above 0 it replaces the value of every status effect that this skill applies.</summary>
    public float ChangeStatusEffectValue { get; set; }

    protected static BattleMapManager Board => BattleMapManager.Instance;

    public void SetSkillLevelData(ClientSkillLevelData? level) => SkillData.ChangeLevelData(level);

    /// <summary>Called once the skill has an owner.</summary>
    public void Start()
    {
        CoolDownTimer.CoolDownTime = SkillData.CoolDownTime;
        if (SkillData.IsStartCoolTimer == 1) CoolDownTimer.StartCoolDown();
    }

    public virtual void Update()
    {
        if (Enabled) CoolDownTimer.Update();
    }

    public void ForceEnable(bool enabled) => Enabled = enabled;

    public void DisableUsedRound() => IsUsedRound = false;

    public void SetForceUsableCountStage(int count) => UsableCountStage = count;

    public void IncreaseUsableCountStage(int count) => UsableCountStage += count;

    public int GetSkillId() => SkillData.Id;

    public string GetAnimationName() => SkillData.AnimationName;

    public string GetAnimationName2() => SkillData.AnimationName2;

    public string GetCastingAnimName() => SkillData.CastingAnimName;

    public int GetEffectRange() => SkillData.EffectRange;

    public AttackRangeType GetEffectRangeType() => SkillData.EEffectRangeType;
}
