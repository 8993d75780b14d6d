using System.Diagnostics;

namespace Engine;

/// <summary>All clocks stand still within a frame, except UTC on the real clock.</summary>
public sealed class Clock(WorldOptions options)
{
    /// <summary>A hitch counts at most this much, in seconds.</summary>
    private const double LongestFrame = 0.1;

    private readonly long started = Stopwatch.GetTimestamp();
    private readonly List<(double Due, TaskCompletionSource Done)> delays = [];
    private long frameBegan;
    private float timeScale = 1;
    private bool shortNext;

    public long Frame { get; private set; }

    /// <summary>The last frame that was drawn.</summary>
    internal long DrawnFrame { get; private set; }

    /// <summary>Seconds of game time that a frame may count while rules depend on it. A longer one is divided into several, of which only
    /// the last is drawn.</summary>
    public float LongestStep { get; set; } = float.PositiveInfinity;

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>Game time of this frame: real time x time scale.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>A new value counts from the next frame on.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    public int TargetFrameRate { get; set; } = 60;

    /// <summary>Seconds of real time since the start, as of this frame.</summary>
    public double SinceStart { get; private set; }

    /// <summary>Milliseconds of real time that this frame has worked so far.</summary>
    public double Worked => Stopwatch.GetElapsedTime(frameBegan).TotalMilliseconds;

    /// <summary>In a fixed-step run it starts at a given date and moves with the frames.</summary>
    public DateTime UtcNow => options.FixedStep == null ? DateTime.UtcNow : options.FixedStart.AddSeconds(UnscaledTime);

    /// <summary>Ends after that many seconds of unscaled frame time, on the main thread.</summary>
    public Task Delay(double seconds)
    {
        var done = new TaskCompletionSource();
        delays.Add((UnscaledTime + seconds, done));
        return done.Task;
    }

    /// <summary>The coming frame counts as one of the target rate: it carries the time of a scene load.</summary>
    internal void ForgetLoad() => shortNext = true;

    /// <summary>Gives the number of frames that this time counts as; each takes an equal part of it.</summary>
    internal int Divide(double elapsed, out double part)
    {
        frameBegan = Stopwatch.GetTimestamp();
        part = options.FixedStep ?? Math.Clamp(elapsed, 0, LongestFrame);
        if (shortNext && options.FixedStep == null) part = 1.0 / TargetFrameRate;
        shortNext = false;
        var count = Math.Max(1, (int)Math.Ceiling(part * timeScale / LongestStep));
        part /= count;
        return count;
    }

    internal void Advance(double delta)
    {
        Frame++;
        UnscaledDelta = (float)delta;
        Delta = (float)(delta * timeScale);
        UnscaledTime += delta;
        Time += delta * timeScale;
        SinceStart = options.FixedStep == null ? Stopwatch.GetElapsedTime(started).TotalSeconds : UnscaledTime;
        EndDelays();
    }

    internal void NoteDrawn() => DrawnFrame = Frame;

    private void EndDelays()
    {
        for (var i = 0; i < delays.Count; i++)
        {
            if (delays[i].Due > UnscaledTime) continue;
            var done = delays[i].Done;
            delays.RemoveAt(i--);
            done.SetResult();
        }
    }
}
