namespace Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Called once per frame if it implements <see cref="IStep"/> or
/// <see cref="ILateStep"/>.
/// </summary>
public abstract class Component : LiveObject
{
    private bool enabled = true;

    public SceneObject Object { get; internal set; } = null!;

    public World World => Object.World;

    /// <summary>Whether the component is switched on. An enabled component only runs while its object is shown.</summary>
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

    /// <summary>The number of the frame in which the component last started to run. Its first step follows in the next frame.</summary>
    internal long RunningSince { get; private set; }

    /// <summary>Called once after the component was added to an object, even if the object is hidden.</summary>
    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnDisabled() { }

    /// <summary>Called once, before the first step of the component.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnDestroy() { }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    public Routine StartRoutine(IEnumerator<Wait> steps) => World.Routines.Start(this, steps);

    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>Calls a method of this component after a delay, in seconds of game time.</summary>
    /// <param name="method">The name of a method without parameters.</param>
    /// <param name="rate">The interval of further calls in seconds, or 0 for a single call.</param>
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
