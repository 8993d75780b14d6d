namespace Engine;

/// <summary>A method that goes on frame by frame; it ends with its owner and when its object is hidden.</summary>
public sealed class Routine : IWaitable
{
    private readonly IEnumerator<Wait>? steps;
    private Wait wait;
    private double due;
    private long startedWaiting;
    private bool isMoving;

    internal Routine(Component owner, IEnumerator<Wait>? steps)
    {
        Owner = owner;
        this.steps = steps;
        IsDone = steps == null;
    }

    public bool IsDone { get; private set; }
    internal Component Owner { get; }
    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!isMoving) steps!.Dispose();
    }

    /// <summary>Goes on to the next wait if the present one is over.</summary>
    internal void Resume(Clock clock)
    {
        if (IsDone || startedWaiting == clock.Frame && !WaitsForEndOfFrame || !IsWaitOver(clock)) return;
        Move(clock);
    }

    internal void Move(Clock clock)
    {
        isMoving = true;
        try
        {
            IsDone |= !steps!.MoveNext();
        }
        finally
        {
            isMoving = false;
        }

        if (IsDone) steps.Dispose();
        else Await(steps.Current, clock);
    }

    private void Await(Wait next, Clock clock)
    {
        wait = next;
        startedWaiting = clock.Frame;
        due = wait.What switch
        {
            Wait.Kind.Seconds => clock.Time + wait.Time,
            Wait.Kind.RealSeconds => clock.UnscaledTime + wait.Time,
            _ => 0,
        };
    }

    private bool IsWaitOver(Clock clock) => wait.What switch
    {
        Wait.Kind.Seconds => clock.Delta > 0 && clock.Time >= due,
        Wait.Kind.RealSeconds => clock.UnscaledTime >= due,
        Wait.Kind.Until => wait.Condition!(),
        Wait.Kind.Done => wait.Target!.IsDone,
        _ => true,
    };
}

/// <summary>All running routines, in the order they were started.</summary>
public sealed class RoutineList(World world)
{
    private readonly List<Routine> running = [];

    /// <summary>Runs at once up to the first wait. On a hidden object nothing starts, which is harmless.</summary>
    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        if (!owner.Exists() || !owner.Object.IsShown) return new Routine(owner, null);
        var routine = new Routine(owner, steps);
        running.Add(routine);
        Run(routine, isNew: true);
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Stop();
    }

    internal void StopAll(SceneObject on)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner.Object == on) running[i].Stop();
    }

    internal void Resume(bool endOfFrame)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].WaitsForEndOfFrame == endOfFrame) Run(running[i], isNew: false);
        if (endOfFrame) running.RemoveAll(static routine => routine.IsDone);
    }

    /// <summary>A routine that fails, or whose condition does, is over.</summary>
    private void Run(Routine routine, bool isNew)
    {
        try
        {
            if (isNew) routine.Move(world.Clock);
            else routine.Resume(world.Clock);
        }
        catch (Exception fault) when (!world.Options.ThrowFaults)
        {
            routine.Stop();
            World.Report(routine.Owner, "routine", fault);
        }
    }
}
