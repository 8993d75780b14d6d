using Engine;

namespace Karvex.Battle;

/// <summary>A countdown that its owner ticks with <see cref="Update"/>. One timer serves for the owner's whole life.</summary>
public sealed class EventTimer
{
    public Action? onTimeOver;

    /// <summary>It has ended for good; only <see cref="Start"/> revives it.</summary>
    public Action? onTimeEnd;

    public Action? onOverLoopCount;

    /// <summary>Once in each run, when no more than the time of <see cref="SetNotifyRemainTime"/> is left.</summary>
    public Action? onNotifyRemainSeconds;

    /// <summary>Seconds gone and seconds left, after each tick.</summary>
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

    /// <summary>The timer does not read it: it is for the owner's own use.</summary>
    public string Name { get; set; } = "";

    /// <summary>Seconds of one run; 0 never times out.</summary>
    public float Period { get; set; }

    /// <summary>Runs again until the loop count is reached.</summary>
    public bool IsLoop { get; set; }

    /// <summary>A looping timer runs again whatever the count.</summary>
    public bool IsInfiniteLoop { get; set; }

    /// <summary>Counts the wall clock, which no speed-up of the battle moves.</summary>
    public bool UseRealTime { get; set; }

    public void Start()
    {
        curLoopCount = 0;
        IsExpired = false;
        Reset();
    }

    /// <summary>Begins the run anew, but revives no expired timer.</summary>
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

    /// <summary>How often a looping timer runs; 0 does not count.</summary>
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

    /// <summary>The next tick sees whether the time is over.</summary>
    public void AddElapseTime(float sec) => elapseTime += sec;

    public void SetElapsedTime(float seconds)
    {
        elapseTime = Math.Max(0, seconds);
        if (Period > 0 && Period <= elapseTime) TimeOver();
    }

    public float GetElapseTime() => elapseTime;

    public float GetRemainTime() => Math.Max(0, Period - elapseTime);

    /// <summary>The share of the run that is gone: it grows from 0 to 1.</summary>
    public float GetRemainTimeRate() => Period <= 0 ? 1 : elapseTime / Period;

    public bool IsTimeOver() => isTimeOver;

    private static DateTime Now => World.Current.Clock.UtcNow;

    /// <summary>What is left of a long tick after the period is dropped: the next run starts from 0.</summary>
    private void TimeOver()
    {
        if (IsExpired) return;
        onTimeOver?.Invoke();
        if (loopCount >= 1 && ++curLoopCount >= loopCount) onOverLoopCount?.Invoke();
        if (IsLoop && (curLoopCount < loopCount || IsInfiniteLoop)) ResetForLoop();
        else End();
    }

    /// <summary>Nothing in the first tick after a switch to real time, nor when the clock was set back.</summary>
    private float TakeRealTime()
    {
        var now = Now;
        var passed = now - (lastUpdateUtc ?? now);
        lastUpdateUtc = now;
        return (float)Math.Max(0, passed.TotalSeconds);
    }
}
