namespace Karvex.Battle.Skills;

/// <summary>Keeps a skill waiting between two casts.</summary>
public sealed class SkillCoolDownTimer
{
    private readonly EventTimer eventTimer = new();

    public SkillCoolDownTimer() => eventTimer.onTimeOver = () => IsCoolingDown = false;

    public bool IsCoolingDown { get; private set; }

    /// <summary>Seconds.</summary>
    public float CoolDownTime { get => eventTimer.Period; set => eventTimer.Period = value; }

    /// <summary>Without a length the skill waits for the next round.</summary>
    public void StartCoolDown()
    {
        IsCoolingDown = true;
        if (CoolDownTime != 0) eventTimer.Start();
    }

    /// <summary>From now on each end of the time casts, and the skill never stops cooling down.</summary>
    public void CastEachTime(Action cast)
    {
        (eventTimer.IsLoop, eventTimer.IsInfiniteLoop) = (true, true);
        eventTimer.onTimeOver = cast;
    }

    public void Disable()
    {
        IsCoolingDown = true;
        eventTimer.Stop();
    }

    public void ForceIsCoolingDown(bool isCoolingDown) => IsCoolingDown = isCoolingDown;

    public void ForceCoolDown() => eventTimer.ForceTimeOver();

    public void Update() => eventTimer.Update();

    public float GetElapseTime() => eventTimer.GetElapseTime();

    public float GetRemainCoolDownTime() => eventTimer.GetRemainTime();

    /// <summary>The share that is over: it grows from 0 to 1.</summary>
    public float GetRemainTimeRate() => eventTimer.GetRemainTimeRate();
}
