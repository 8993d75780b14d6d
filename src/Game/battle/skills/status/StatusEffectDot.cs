using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>An effect that acts repeatedly and ends after its last tick.</summary>
public abstract class StatusEffectTicking(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected readonly EventTimer dotTimer = new() { IsLoop = true };

    public override void Start()
    {
        base.Start();
        dotTimer.onTimeOver = DotProcess;
        dotTimer.onTimeEnd = OnEffectTimeOver;
        dotTimer.SetLoopCount((int)levelStat.duration);
        dotTimer.Start();
    }

    public override void Update() => dotTimer.Update();

    public override void End()
    {
        base.End();
        dotTimer.onTimeOver = null;
    }

    protected abstract void DotProcess();

    protected void RecoverMp()
    {
        if (!Caster.Exists() || !Target.Exists()) return;
        Target.PlayVisualEffectPointFollow(EffectData.VisualEffect2);
        Target.ChangeMp((int)GetEffectValue());
    }
}

/// <summary>An effect that acts once per second. The number of ticks is its duration in seconds, rounded down.</summary>
public abstract class StatusEffectDot(ClientStatusEffectData effectData) : StatusEffectTicking(effectData)
{
    public override void Start()
    {
        dotTimer.Period = 1;
        base.Start();
        if ((int)levelStat.duration != 0) return;
        dotTimer.Stop();
        OnEffectTimeOver();
    }
}

/// <summary>An effect that acts at the interval given in its table row. Its duration is measured in ticks, not in seconds.</summary>
public abstract class StatusEffectDotPeriod(ClientStatusEffectData effectData) : StatusEffectTicking(effectData)
{
    public override void Start()
    {
        dotTimer.Period = levelStat.period;
        dotTimer.IsInfiniteLoop = EffectData.IsInfinite == 1 || EffectData.Eternally == 1;
        base.Start();
    }
}
