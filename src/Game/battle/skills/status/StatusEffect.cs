using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.StatusEffects;

/// <summary>A buff, debuff or control effect on one unit. Derived classes define what happens when it starts, ticks and ends.</summary>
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

    /// <summary>The unit that applied the effect.</summary>
    public BattlePlayer? Caster { get; internal set; }

    /// <summary>The unit that has the effect.</summary>
    public BattlePlayer? Target { get; internal set; }

    /// <summary>The id of the skill that applied the effect, or 0.</summary>
    public int OwnerSkillId { get; internal set; }

    public bool IsExpired { get; private set; }

    /// <summary>The priority of a control effect, such as a stun; 0 for all other effects. The effect with the highest priority wins.</summary>
    public int CCPriority { get; internal set; }

    public float AddPower { get; internal set; } = 1;

    public float EffectAngle { get; internal set; }

    /// <summary>Called when the duration of the effect is over. The controller sets this callback to end the effect.</summary>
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

    /// <summary>Called when the effect has ended. May be called more than once.</summary>
    protected virtual void OnEnded(BattlePlayer target) { }

    /// <summary>Ends the effect. The controller removes it from its lists in one of the next steps.</summary>
    internal void Expire()
    {
        IsExpired = true;
        End();
    }

    public void OnEffectTimeOver()
    {
        if (EffectData.IsInfinite == 0) onEffectTimeOver?.Invoke(this);
    }

    /// <summary>Overrides the effect's values with those of a level. A value of 0 changes nothing.</summary>
    public void SetLevelData(ClientStatusEffectLevelData? level)
    {
        if (level is null) return;
        if (level.EffectValue != 0) levelStat.effectValue = level.EffectValue;
        if (level.Duration != 0) levelStat.duration = level.Duration;
    }

    /// <summary>Replaces the value of this effect only. Other effects keep the value in the table row.</summary>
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

    /// <summary>Sends the unit a message that its special state, such as a stun, is over.</summary>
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
