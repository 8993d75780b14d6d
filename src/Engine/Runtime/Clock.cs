using System.Diagnostics;

namespace Engine;

/// <summary>The time of the current frame. Only <see cref="Worked"/> and <see cref="UtcNow"/> advance during a frame.</summary>
public sealed class Clock(WorldOptions options)
{
    /// <summary>
    /// The maximum real time by which the game advances from one drawn frame to the next, in seconds. If more time has passed, the excess
    /// is ignored.
    /// </summary>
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
    /// The maximum game time of a frame, in seconds. Longer frames are split, because they could change the outcome of a fight.
    /// </summary>
    public float LongestStep { get; set; } = float.PositiveInfinity;

    /// <summary>The game time since the start, in seconds.</summary>
    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>The game time that passes in this frame, in seconds: real time multiplied by <see cref="TimeScale"/>.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>The speed of game time relative to real time. A new value takes effect in the next frame.</summary>
    public float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    public int TargetFrameRate { get; set; } = 60;

    /// <summary>The real time between the start of the world and the start of this frame, in seconds.</summary>
    public double SinceStart { get; private set; }

    /// <summary>The real time that the current call to <see cref="World.Step"/> has taken so far, in milliseconds.</summary>
    public double Worked => Stopwatch.GetElapsedTime(frameBegan).TotalMilliseconds;

    /// <summary>The current UTC time. With a fixed time step, it starts at a given date and advances with the frames.</summary>
    public DateTime UtcNow => options.FixedStep == null ? DateTime.UtcNow : options.FixedStart.AddSeconds(UnscaledTime);

    /// <summary>
    /// Returns a task that completes on the main thread after this many seconds. The time scale doesn't affect the delay.
    /// </summary>
    public Task Delay(double seconds)
    {
        var done = new TaskCompletionSource();
        delays.Add((UnscaledTime + seconds, done));
        return done.Task;
    }

    /// <summary>Gives the next frame the standard duration, because its real duration includes the time for loading a scene.</summary>
    internal void ForgetLoad() => shortNext = true;

    /// <summary>
    /// Called at the start of <see cref="World.Step"/>. Divides the elapsed time into one or more frames and returns their number.
    /// </summary>
    /// <param name="part">The duration of each frame, in seconds.</param>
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
