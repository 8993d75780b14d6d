using System.Numerics;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>One ability of one unit. Its kinds say what happens at <see cref="Cast"/>.</summary>
public partial class Skill
{
    public Skill(ClientSkillData row) => throw new NotImplementedException();

    /// <summary>Off is never ready, hears no events of its owner and does not cool down.</summary>
    public bool Enabled { get; private set; } = true;

    /// <summary>Whom the last check of the cast conditions found, or the unit of the owner's last event.</summary>
    public List<BattlePlayer> Targets { get; } = [];

    public BattlePlayer Owner { get; private set; } = null!;

    /// <summary>This skill's own copy of its row: level and synergies change only this.</summary>
    public ClientSkillData SkillData { get; }

    /// <summary>0 without a level.</summary>
    public int Level { get; set; }

    /// <summary>Uses left in this stage.</summary>
    public int UsableCountStage { get; private set; }

    /// <summary>Keeps a skill from being ready until another skill of the rotation was cast.</summary>
    public bool IsPreviousUse { get; set; }

    /// <summary>Where the cast animation faces; zero faces the attack target.</summary>
    public Vector3 FireDir { get; protected set; }

    /// <summary>Above 0 it replaces the value of every status effect that this skill applies.</summary>
    public float ChangeStatusEffectValue { get; set; }

    public void SetSkillLevelData(ClientSkillLevelData? level) => throw new NotImplementedException();

    public void SetOwner(BattlePlayer owner) => throw new NotImplementedException();

    /// <summary>Lets go of the owner's events.</summary>
    public void ResetAction() => throw new NotImplementedException();

    public void Start() => throw new NotImplementedException();

    /// <summary>At the start of a round.</summary>
    public void CastStartSkill() => throw new NotImplementedException();

    public virtual void Update() => throw new NotImplementedException();

    public virtual void StartCast() => throw new NotImplementedException();

    /// <summary>The moment at which the skill takes effect.</summary>
    public virtual void Cast() => throw new NotImplementedException();

    /// <summary>The cast animation has ended.</summary>
    public virtual void EndCast()
    {
    }

    /// <summary>Plays the cast animation, which leads to <see cref="Cast"/>; without an animation it casts at once.</summary>
    public void ChangeSkillState() => throw new NotImplementedException();

    public bool IsReady() => throw new NotImplementedException();

    public bool CheckSkillCondition(List<SkillCastConditionInfo> conditions) => throw new NotImplementedException();

    public List<BattlePlayer> GetSkillTargets(SkillTargetType type) => throw new NotImplementedException();

    public virtual List<BattlePlayer> GetSkillTargets() => throw new NotImplementedException();

    public List<BattlePlayer> GetMultiTargets() => throw new NotImplementedException();

    public BattlePlayer? GetSingleTarget() => throw new NotImplementedException();

    public void ApplyStatusEffect() => throw new NotImplementedException();

    /// <summary>Each target applies the effects to itself.</summary>
    public void ApplyStatusEffectTargets() => throw new NotImplementedException();

    public Vector3 GetTargetDirection(BattlePlayer target) => throw new NotImplementedException();

    public void AddTarget(BattlePlayer unit) => Targets.Add(unit);

    public void AddTargets(List<BattlePlayer> units) => Targets.AddRange(units);

    public void SetForceUsableCountStage(int count) => UsableCountStage = count;

    public void IncreaseUsableCountStage(int count) => UsableCountStage += count;

    public void DisableUsedRound() => throw new NotImplementedException();

    public void ForceEnable(bool enabled) => Enabled = enabled;

    public void AddAttachedProjectile(Projectiles.Projectile projectile) => throw new NotImplementedException();

    public void RemoveAttachedProjectiles() => throw new NotImplementedException();

    public void SetRotationAttachedProjectile(Vector3 direction) => throw new NotImplementedException();

    public int GetSkillId() => SkillData.Id;

    public string GetAnimationName() => SkillData.AnimationName;

    public string GetAnimationName2() => SkillData.AnimationName2;

    public string GetCastingAnimName() => SkillData.CastingAnimName;

    public int GetEffectRange() => SkillData.EffectRange;

    public AttackRangeType GetEffectRangeType() => SkillData.EEffectRangeType;
}
