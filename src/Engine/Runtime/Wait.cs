namespace Engine;

/// <summary>A condition that a routine waits for.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, EndOfFrame, Seconds, RealSeconds, Until, Done, Steps }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal IWaitable? Target { get; private init; }
    internal IEnumerator<Wait>? Steps { get; private init; }

    public static Wait Frame => default;

    /// <summary>Waits until the end of the frame, after layout and drawing, even while game time is paused.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Waits for this many seconds of game time.</summary>
    public static Wait Seconds(float time) => new() { What = Kind.Seconds, Time = time };

    /// <summary>Waits for this many seconds of unscaled time.</summary>
    public static Wait RealSeconds(float time) => new() { What = Kind.RealSeconds, Time = time };

    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };

    /// <summary>Waits until another routine, a loading process or a request has ended.</summary>
    public static Wait For(IWaitable target) => new() { What = Kind.Done, Target = target };

    /// <summary>Runs nested steps immediately and waits until they have ended. They also stop when the routine stops.</summary>
    /// <param name="isOver">Checked before each nested step. If it returns true, the remaining steps are skipped.</param>
    public static Wait For(IEnumerator<Wait> steps, Func<bool>? isOver = null) => new() { What = Kind.Steps, Steps = steps, Condition = isOver };

    /// <summary>Waits until a task has ended. The caller must check the task for an exception, because none is thrown here.</summary>
    public static Wait For(Task task) => new() { What = Kind.Until, Condition = () => task.IsCompleted };
}

/// <summary>Something that a routine can wait for.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
