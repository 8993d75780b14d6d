namespace Karvex.Battle.Skills;

/// <summary>The cooldown of a skill between two casts.</summary>
public sealed class SkillCoolDownTimer
{
    private readonly EventTimer eventTimer = new();

    public SkillCoolDownTimer() => eventTimer.onTimeOver = () => IsCoolingDown = false;

    public bool IsCoolingDown { get; private set; }

    /// <summary>The length of the cooldown, in seconds.</summary>
    public float CoolDownTime { get => eventTimer.Period; set => eventTimer.Period = value; }

    /// <summary>Starts the cooldown. If its length is 0, the cooldown lasts until the next round.</summary>
    public void StartCoolDown()
    {
        IsCoolingDown = true;
        if (CoolDownTime != 0) eventTimer.Start();
    }

    /// <summary>
    /// Repeats the cooldown, and calls <paramref name="cast"/> each time it ends. Meanwhile, <see cref="IsCoolingDown"/> stays true.
    /// </summary>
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

    /// <summary>Despite its name, returns the elapsed fraction of the cooldown.</summary>
    public float GetRemainTimeRate() => eventTimer.GetRemainTimeRate();
}
