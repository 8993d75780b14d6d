namespace Engine;

/// <summary>A piece of behaviour on a <see cref="SceneObject"/>. Implement <see cref="IStep"/> or
/// <see cref="ILateStep"/> to be called once per frame while enabled and shown.</summary>
public abstract class Component : LiveObject
{
    private bool enabled = true;

    public SceneObject Object { get; internal set; } = null!;

    public World World => Object.World;

    /// <summary>Whether the component is switched on. To run, it also needs an object that is shown.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (IsCreated) RefreshRunning();
        }
    }

    /// <summary>Whether the component is enabled and its object is shown.</summary>
    public bool IsRunning { get; private set; }

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; set; }

    /// <summary>The frame in which the component last began to run. Its first step follows in the next frame.</summary>
    internal long RunningSince { get; private set; }

    /// <summary>Called once, while the component is being created, even if its object is hidden.</summary>
    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>Called once, before the first step in which the component runs.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnDestroy() { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    public Routine StartRoutine(IEnumerator<Wait> steps) => World.Routines.Start(this, steps);

    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>
    /// Calls a parameterless method of this component by name, after a delay in seconds of game time. If the rate is above 0, the
    /// call is repeated at that interval.
    /// </summary>
    public void CallLater(string method, float delay, float rate = 0) => World.Calls.Add(this, method, delay, rate);

    public void CancelCalls(string method) => World.Calls.Cancel(this, method);

    public void CancelAllCalls() => World.Calls.CancelAll(this);

    internal void Create()
    {
        IsCreated = true;
        World.Guard(this, Callback.Create);
        RefreshRunning();
    }

    internal void RefreshRunning()
    {
        var runs = IsCreated && enabled && !IsDestroyed && Object.IsShown;
        if (runs == IsRunning) return;
        IsRunning = runs;
        if (!runs)
        {
            World.Guard(this, Callback.Disabled);
            return;
        }

        RunningSince = World.Clock.Frame;
        World.Steps.Add(this);
        World.Guard(this, Callback.Enabled);
    }

    /// <summary>
    /// Calls <see cref="OnDisabled"/> and marks the component as destroyed. <see cref="OnDestroy"/> follows at the end of the frame.
    /// </summary>
    internal void MarkDestroyed()
    {
        if (IsDestroyed) return;
        if (IsRunning)
        {
            IsRunning = false;
            World.Guard(this, Callback.Disabled);
        }

        IsDestroyed = true;
        World.Calls.CancelAll(this);
        World.Routines.StopAll(this);
    }
}

public interface IStep
{
    void Step();
}

public interface ILateStep
{
    void LateStep();
}

internal enum Callback { Create, Enabled, Disabled, Start, Step, LateStep, Destroy }
