using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.StatusEffects;

/// <summary>One buff, debuff or control effect on one unit.</summary>
public abstract partial class StatusEffect : IStatusEffect
{
    private readonly StatusEffectLevelStat levelStat = new();
    private ClientStatusEffectData effectData;

    protected StatusEffect(ClientStatusEffectData effectData) => this.effectData = effectData;

    public ClientStatusEffectData EffectData => effectData;

    public StatusEffectType EffectType => effectData.GetEffectType();

    /// <summary>The unit that applied it.</summary>
    public BattlePlayer? Caster { get; internal set; }

    /// <summary>The unit that carries it.</summary>
    public BattlePlayer? Target { get; internal set; }

    /// <summary>The skill that applied it; 0 for none.</summary>
    public int OwnerSkillId { get; internal set; }

    public bool IsExpired { get; private set; }

    /// <summary>Above 0 for effects that take control of a unit; the higher one holds.</summary>
    public int CCPriority { get; internal set; }

    public float AddPower { get; internal set; } = 1;

    public float EffectAngle { get; internal set; }

    public virtual void Start() => throw new NotImplementedException();

    public virtual void Update() => throw new NotImplementedException();

    public virtual void End() => throw new NotImplementedException();

    public void SetLevelData(ClientStatusEffectLevelData? level) => throw new NotImplementedException();

    public float GetEffectValue() => levelStat.effectValue;

    public float GetEffectValue2() => levelStat.effectValue2;

    public float GetEffectDuration() => levelStat.duration;

    public float GetIncreaseRateValue() => levelStat.increaseRateValue;

    public int GetOverlapCount() => levelStat.overlapCount;

    public void ChangeLevelEffectValue(float value) => levelStat.effectValue += value;

    public bool IsDebuff() => throw new NotImplementedException();
}
