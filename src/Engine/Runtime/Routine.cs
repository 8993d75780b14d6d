namespace Engine;

/// <summary>A coroutine of a component. The routine ends when the component is destroyed or its object is hidden.</summary>
public sealed class Routine : IWaitable
{
    /// <summary>The steps that are running. Each entry was started by the previous entry, which continues when this entry has ended.</summary>
    private readonly List<(IEnumerator<Wait> Steps, Func<bool>? IsOver)> steps = new(1);

    private Wait wait;
    private double due;
    private long startedWaiting;
    private bool isMoving;

    internal Routine(Component owner, IEnumerator<Wait>? steps)
    {
        Owner = owner;
        if (steps == null) IsDone = true;
        else this.steps.Add((steps, null));
    }

    public bool IsDone { get; private set; }
    internal Component Owner { get; }
    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!isMoving) GiveUp();
    }

    /// <summary>If the current wait is over, runs the routine up to its next wait.</summary>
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
            while (!IsDone && !TryAwait(clock)) IsDone |= steps.Count == 0;
        }
        finally
        {
            isMoving = false;
        }

        if (IsDone) GiveUp();
    }

    /// <summary>Continues the most deeply nested steps.</summary>
    /// <returns>True if the routine has reached its next wait, false if steps have just started or ended.</returns>
    private bool TryAwait(Clock clock)
    {
        var over = steps.FindIndex(static one => one.IsOver?.Invoke() == true);
        if (over < 0 && !steps[^1].Steps.MoveNext()) over = steps.Count - 1;
        if (over >= 0)
        {
            GiveUp(over);
            return false;
        }

        var next = steps[^1].Steps.Current;
        if (next.What == Wait.Kind.Steps) steps.Add((next.Steps!, next.Condition));
        else Await(next, clock);
        return next.What != Wait.Kind.Steps;
    }

    /// <summary>Ends the steps from index <paramref name="first"/> on, starting with the most deeply nested ones.</summary>
    private void GiveUp(int first = 0)
    {
        while (steps.Count > first)
        {
            var last = steps[^1].Steps;
            steps.RemoveAt(steps.Count - 1);
            last.Dispose();
        }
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

/// <summary>All running routines, in the order in which they were started.</summary>
public sealed class RoutineList(World world)
{
    private readonly List<Routine> running = [];

    /// <summary>
    /// Starts a routine and runs it up to its first wait. If the component is hidden or destroyed, the routine ends without running.
    /// </summary>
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

    /// <summary>Runs a routine up to its next wait. An exception is logged and ends the routine.</summary>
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
