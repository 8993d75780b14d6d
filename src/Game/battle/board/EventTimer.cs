using Engine;

namespace Karvex.Battle;

/// <summary>A countdown that its owner ticks with <see cref="Update"/>. The owner can restart it any number of times.</summary>
public sealed class EventTimer
{
    public Action? onTimeOver;

    /// <summary>Raised when the timer has expired. Only <see cref="Start"/> restarts an expired timer.</summary>
    public Action? onTimeEnd;

    public Action? onOverLoopCount;

    /// <summary>Raised once in each period, when the remaining time reaches the value set with <see cref="SetNotifyRemainTime"/>.</summary>
    public Action? onNotifyRemainSeconds;

    /// <summary>Raised after each tick. Arguments: the elapsed and the remaining time of the period, in seconds.</summary>
    public Action<float, float>? onUpdateTime;

    private float elapseTime;
    private float notifyRemainTime;
    private bool isTimeOver;
    private bool isNotifiedRemainSeconds;
    private int loopCount;
    private int curLoopCount = -1;
    private DateTime? lastUpdateUtc;

    public float ElapseTime => elapseTime;

    public bool IsPlay { get; private set; }

    public bool IsExpired { get; set; }

    /// <summary>A name for the owner's use. The timer itself doesn't use it.</summary>
    public string Name { get; set; } = "";

    /// <summary>The length of a period in seconds, or 0 if the timer never expires.</summary>
    public float Period { get; set; }

    /// <summary>Whether the timer restarts after each period, until the loop count is reached.</summary>
    public bool IsLoop { get; set; }

    /// <summary>Whether a looping timer ignores the loop count and never expires.</summary>
    public bool IsInfiniteLoop { get; set; }

    /// <summary>Whether the timer measures real time, which doesn't depend on the game speed.</summary>
    public bool UseRealTime { get; set; }

    public void Start()
    {
        curLoopCount = 0;
        IsExpired = false;
        Reset();
    }

    /// <summary>Restarts the current period. To restart an expired timer, call <see cref="Start"/> instead.</summary>
    public void Reset()
    {
        lastUpdateUtc = UseRealTime ? Now : null;
        elapseTime = 0;
        IsPlay = true;
        isTimeOver = false;
        isNotifiedRemainSeconds = false;
    }

    public void ResetForLoop() => Reset();

    public void Stop() => IsPlay = false;

    public void Resume()
    {
        if (IsExpired) return;
        if (UseRealTime) lastUpdateUtc = Now;
        IsPlay = true;
    }

    public void Update()
    {
        if (IsExpired || !IsPlay) return;
        elapseTime += UseRealTime ? TakeRealTime() : World.Current.Clock.Delta;
        if (notifyRemainTime > 0 && GetRemainTime() <= notifyRemainTime && !isNotifiedRemainSeconds)
        {
            onNotifyRemainSeconds?.Invoke();
            isNotifiedRemainSeconds = true;
        }

        if (Period > 0 && Period <= elapseTime) TimeOver();
        onUpdateTime?.Invoke(elapseTime, GetRemainTime());
    }

    public void ForceTimeOver() => TimeOver();

    public void End()
    {
        IsPlay = false;
        isTimeOver = true;
        IsExpired = true;
        onTimeEnd?.Invoke();
    }

    /// <summary>
    /// Sets the number of periods of a looping timer. If it is 0, the timer only loops if <see cref="IsInfiniteLoop"/> is set.
    /// </summary>
    public void SetLoopCount(int loopCount)
    {
        this.loopCount = loopCount;
        curLoopCount = 0;
    }

    public void SetNotifyRemainTime(float time)
    {
        notifyRemainTime = time;
        isNotifiedRemainSeconds = false;
    }

    /// <summary>Adds to the elapsed time. The period doesn't end before the next <see cref="Update"/>.</summary>
    public void AddElapseTime(float sec) => elapseTime += sec;

    public void SetElapsedTime(float seconds)
    {
        elapseTime = Math.Max(0, seconds);
        if (Period > 0 && Period <= elapseTime) TimeOver();
    }

    public float GetElapseTime() => elapseTime;

    public float GetRemainTime() => Math.Max(0, Period - elapseTime);

    /// <summary>Returns the elapsed fraction of the period, not the remaining one. Returns 1 if the timer has no period.</summary>
    public float GetRemainTimeRate() => Period <= 0 ? 1 : elapseTime / Period;

    public bool IsTimeOver() => isTimeOver;

    private static DateTime Now => World.Current.Clock.UtcNow;

    /// <summary>Ends the current period. If the last tick overshot the end, the excess time isn't carried over to the next period.</summary>
    private void TimeOver()
    {
        if (IsExpired) return;
        onTimeOver?.Invoke();
        if (loopCount >= 1 && ++curLoopCount >= loopCount) onOverLoopCount?.Invoke();
        if (IsLoop && (curLoopCount < loopCount || IsInfiniteLoop)) ResetForLoop();
        else End();
    }

    /// <summary>Returns the seconds of real time since the last tick, or 0 if this time is unknown.</summary>
    private float TakeRealTime()
    {
        var now = Now;
        var passed = now - (lastUpdateUtc ?? now);
        lastUpdateUtc = now;
        // The difference is negative if the system clock was set back.
        return (float)Math.Max(0, passed.TotalSeconds);
    }
}
