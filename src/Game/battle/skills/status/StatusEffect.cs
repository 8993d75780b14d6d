using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.StatusEffects;

/// <summary>One buff, debuff or control effect on one unit. Kinds act when it starts, ticks and ends.</summary>
public abstract class StatusEffect : IStatusEffect
{
    protected readonly StatusEffectLevelStat levelStat;
    private readonly EventTimer effectEndTimer = new();
    private Lent<VisualEffect> mark;

    protected StatusEffect(ClientStatusEffectData effectData)
    {
        EffectData = effectData;
        levelStat = new(effectData);
    }

    public ClientStatusEffectData EffectData { get; private set; }

    public StatusEffectType EffectType => EffectData.GetEffectType();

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

    /// <summary>The controller, which ends effects, hears through it that the time of this one is over.</summary>
    internal Action<StatusEffect>? onEffectTimeOver;

    public virtual void Start()
    {
        if (EffectData.Eternally == 0)
        {
            effectEndTimer.Period = levelStat.duration;
            effectEndTimer.onTimeOver = OnEffectTimeOver;
            effectEndTimer.Start();
        }

        if (!Target.Exists()) return;
        PlayMark(Target);
        OnStarted(Target);
    }

    public virtual void Update() => effectEndTimer.Update();

    public virtual void End()
    {
        effectEndTimer.End();
        mark.Return();
        if (Target.Exists()) OnEnded(Target);
    }

    protected virtual void OnStarted(BattlePlayer target) { }

    /// <summary>It counts as expired by now. A unit that loses all its effects hears this of ended ones a second time.</summary>
    protected virtual void OnEnded(BattlePlayer target) { }

    /// <summary>Ends it; its controller drops it with one of the next steps.</summary>
    internal void Expire()
    {
        IsExpired = true;
        End();
    }

    public void OnEffectTimeOver()
    {
        if (EffectData.IsInfinite == 0) onEffectTimeOver?.Invoke(this);
    }

    /// <summary>0 keeps the row's own value.</summary>
    public void SetLevelData(ClientStatusEffectLevelData? level)
    {
        if (level is null) return;
        if (level.EffectValue != 0) levelStat.effectValue = level.EffectValue;
        if (level.Duration != 0) levelStat.duration = level.Duration;
    }

    /// <summary>Replaces the value for this effect alone; others keep the one of the table.</summary>
    internal void OverrideEffectValue(float value)
    {
        EffectData = EffectData.Copy();
        EffectData.EffectValue = value;
        levelStat.effectValue = value;
    }

    public float GetEffectValue() => levelStat.effectValue;

    public float GetEffectValue2() => levelStat.effectValue2;

    public float GetEffectDuration() => levelStat.duration;

    public int GetOverlapCount() => levelStat.overlapCount;

    public void ChangeLevelEffectValue(float value) => levelStat.effectValue += value;

    public bool IsDebuff() => EffectType.IsDebuffType() || (EffectType.IsStatType() && levelStat.effectValue < 0);

    /// <summary>Lets a unit's state hear that what held it is over.</summary>
    protected static void Tell(BattlePlayer target, BattleMessageType message) =>
        MessageDispatcher.Instance.DispatchMessage(0, target.Id, target.Id, message);

    protected Vector3 AwayFromCaster(BattlePlayer target) =>
        Caster is null ? Vector3.Zero : CodeHelper.GetDirection(Caster.Object.Position, target.Object.Position);

    private void PlayMark(BattlePlayer target)
    {
        if (target.PlayVisualEffectPointFollow(EffectData.VisualEffect) is not { } effect) return;
        effect.IsPlayedStatusEffect = true;
        mark = new(effect);
    }
}
