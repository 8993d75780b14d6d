namespace Engine;

/// <summary>A piece of behaviour on a <see cref="SceneObject"/>. Implement <see cref="IStep"/> or
/// <see cref="ILateStep"/> to be called once per frame while enabled and shown.</summary>
public abstract class Component : LiveObject
{
    private bool enabled = true;

    public SceneObject Object { get; internal set; } = null!;

    public World World => Object.World;

    /// <summary>The component's own switch; it acts only while the object is shown.</summary>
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

    /// <summary>Switched on, and its object is shown.</summary>
    public bool IsRunning { get; private set; }

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; set; }

    /// <summary>The frame in which it last began to run; the first step comes in the next one.</summary>
    internal long RunningSince { get; private set; }

    /// <summary>Runs once, inside the creating call, also under a hidden parent.</summary>
    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>Runs once, before the first step of a shown object.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnDestroy() { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    public Routine StartRoutine(IEnumerator<Wait> steps) => World.Routines.Start(this, steps);

    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>Calls a parameterless method of this component by name, after a delay in seconds of game
    /// time and then, with a rate above 0, at every interval.</summary>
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

    /// <summary>Disabled callback now, missing from now on; the destroy callback follows at the end of the frame.</summary>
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
