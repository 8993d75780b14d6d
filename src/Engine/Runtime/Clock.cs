using System.Diagnostics;

namespace Engine;

/// <summary>
/// The time of the current frame. Only <see cref="Worked"/> and, without a fixed step, <see cref="UtcNow"/> change within a frame.
/// </summary>
public sealed class Clock(WorldOptions options)
{
    /// <summary>The maximum real time of a frame, in seconds. Longer frames are treated as if they had taken only this long.</summary>
    private const double LongestFrame = 0.1;

    private readonly long started = Stopwatch.GetTimestamp();
    private readonly List<(double Due, TaskCompletionSource Done)> delays = [];
    private long frameBegan;
    private float timeScale = 1;
    private bool shortNext;

    public long Frame { get; private set; }

    /// <summary>The number of the last frame that was drawn.</summary>
    internal long DrawnFrame { get; private set; }

    /// <summary>
    /// The maximum game time of a frame, in seconds. Longer frames are split into several, of which only the last is drawn. Set this
    /// while game rules depend on the length of a frame.
    /// </summary>
    public float LongestStep { get; set; } = float.PositiveInfinity;

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>The game time of this frame in seconds: its real time multiplied by the time scale.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>The speed of game time. A new value takes effect in the next frame.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    public int TargetFrameRate { get; set; } = 60;

    /// <summary>Seconds of real time since the start, as of this frame.</summary>
    public double SinceStart { get; private set; }

    /// <summary>Milliseconds of real time spent on this frame so far.</summary>
    public double Worked => Stopwatch.GetElapsedTime(frameBegan).TotalMilliseconds;

    /// <summary>The current UTC time. With a fixed step, it starts at a given date and advances with the frames.</summary>
    public DateTime UtcNow => options.FixedStep == null ? DateTime.UtcNow : options.FixedStart.AddSeconds(UnscaledTime);

    /// <summary>Returns a task that completes after this many seconds of unscaled frame time, on the main thread.</summary>
    public Task Delay(double seconds)
    {
        var done = new TaskCompletionSource();
        delays.Add((UnscaledTime + seconds, done));
        return done.Task;
    }

    /// <summary>Makes the next frame as long as a frame at the target rate, because its real time includes loading a scene.</summary>
    internal void ForgetLoad() => shortNext = true;

    /// <summary>Starts a frame and returns the number of frames that the elapsed time is split into.</summary>
    /// <param name="part">The length of each of these frames, in seconds.</param>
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
