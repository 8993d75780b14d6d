using System.Numerics;
using Karvex.Battle.Skills;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A skill of one unit. Derived classes define what the skill does.</summary>
public partial class Skill
{
    public Skill(ClientSkillData row)
    {
        SkillData = row.Copy();
        eventCondition = row.ESkillCastCondition1;
        UsableCountStage = row.UsableCountStage;
        if (row.IsPetSkill == 1 && ClientLocalDataStore.Instance.StageBattleMode == StageBattleMode.TwoXMode) UsableCountStage *= 2;
    }

    /// <summary>Whether the skill can be used. A disabled skill is never ready, ignores its owner's events and doesn't cool down.</summary>
    public bool Enabled { get; private set; } = true;

    public BattlePlayer Owner { get; private set; } = null!;

    /// <summary>This skill's own copy of its table row. The level and buffs only change this copy.</summary>
    public ClientSkillData SkillData { get; }

    /// <summary>The level, or 0 if the skill has none.</summary>
    public int Level { get; set; }

    public SkillCoolDownTimer CoolDownTimer { get; } = new();

    /// <summary>Whether the skill was cast in this round. Only reset for the skills of pets.</summary>
    public bool IsUsedRound { get; private set; }

    /// <summary>The number of casts left in this run.</summary>
    public int UsableCountStage { get; private set; }

    /// <summary>Whether the skill is locked after a cast. <see cref="SkillController.UpdateIsPreviousUse"/> unlocks it.</summary>
    public bool IsPreviousUse { get; set; }

    /// <summary>
    /// The direction that the skill's animation faces, and in which <see cref="SkillStandingFireAttack"/> fires. If zero, the animation faces
    /// the attack target.
    /// </summary>
    public Vector3 FireDir { get; protected set; }

    /// <summary>The value of the status effects that this skill applies to its owner, or 0 if they keep their own values.</summary>
    public float ChangeStatusEffectValue { get; set; }

    protected static BattleMapManager Board => BattleMapManager.Instance;

    public void SetSkillLevelData(ClientSkillLevelData? level) => SkillData.ChangeLevelData(level);

    /// <summary>Sets up the cooldown. Called when the unit gets the skill.</summary>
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
