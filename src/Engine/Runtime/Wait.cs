namespace Engine;

/// <summary>Something that a routine waits for before it continues.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, EndOfFrame, Seconds, RealSeconds, Until, Done, Steps }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal IWaitable? Target { get; private init; }
    internal IEnumerator<Wait>? Steps { get; private init; }

    public static Wait Frame => default;

    /// <summary>Waits until layout and drawing are done, even if the time scale is 0.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Waits for this many seconds of game time.</summary>
    public static Wait Seconds(float time) => new() { What = Kind.Seconds, Time = time };

    /// <summary>Waits for this many seconds of unscaled frame time.</summary>
    public static Wait RealSeconds(float time) => new() { What = Kind.RealSeconds, Time = time };

    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };

    /// <summary>Waits for another routine, a load or a request.</summary>
    public static Wait For(IWaitable target) => new() { What = Kind.Done, Target = target };

    /// <summary>Runs nested steps immediately, and continues when they have ended. They stop if the routine stops.</summary>
    /// <param name="isOver">Checked before each nested step. Once it returns true, the remaining steps are dropped.</param>
    public static Wait For(IEnumerator<Wait> steps, Func<bool>? isOver = null) => new() { What = Kind.Steps, Steps = steps, Condition = isOver };

    /// <summary>Waits for a task. Exceptions are not rethrown, so check the task's result afterwards.</summary>
    public static Wait For(Task task) => new() { What = Kind.Until, Condition = () => task.IsCompleted };
}

/// <summary>Something that a routine can wait for.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
