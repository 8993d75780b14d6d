namespace Engine;

/// <summary>What a routine waits for before its next step.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, EndOfFrame, Seconds, RealSeconds, Until, Done, Steps }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal IWaitable? Target { get; private init; }
    internal IEnumerator<Wait>? Steps { get; private init; }

    public static Wait Frame => default;

    /// <summary>After layout and drawing, also at time scale 0.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Game time.</summary>
    public static Wait Seconds(float time) => new() { What = Kind.Seconds, Time = time };

    /// <summary>Unscaled frame time.</summary>
    public static Wait RealSeconds(float time) => new() { What = Kind.RealSeconds, Time = time };

    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };

    /// <summary>A routine, a load, a request.</summary>
    public static Wait For(IWaitable target) => new() { What = Kind.Done, Target = target };

    /// <summary>Steps within the routine: they begin at once, and end with it.</summary>
    /// <param name="isOver">Asked before each of them; what is left is then given up.</param>
    public static Wait For(IEnumerator<Wait> steps, Func<bool>? isOver = null) => new() { What = Kind.Steps, Steps = steps, Condition = isOver };

    /// <summary>The task runs on the main thread; look at its outcome afterwards.</summary>
    public static Wait For(Task task) => new() { What = Kind.Until, Condition = () => task.IsCompleted };
}

/// <summary>Something that a routine can wait for.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}
