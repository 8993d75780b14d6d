using System.Reflection;

namespace Engine;

/// <summary>A method that goes on frame by frame; it ends with its owner and when its object is hidden.</summary>
public sealed class Routine : IWaitable
{
    private readonly IEnumerator<Wait>? steps;
    private Wait wait;
    private double due;
    private long startedWaiting;

    internal Routine(Component? owner, IEnumerator<Wait>? steps)
    {
        Owner = owner;
        this.steps = steps;
        IsDone = steps == null;
    }

    public bool IsDone { get; private set; }
    internal Component? Owner { get; }
    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!isMoving) steps!.Dispose();
    }

    private bool isMoving;

    /// <summary>Goes on to the next wait if the present one is over.</summary>
    internal void Resume(World world)
    {
        if (IsDone || startedWaiting == world.Clock.Frame && wait.What != Wait.Kind.EndOfFrame || !IsWaitOver(world.Clock)) return;
        Move(world);
    }

    internal void Move(World world)
    {
        isMoving = true;
        var goesOn = false;
        try
        {
            goesOn = steps!.MoveNext();
        }
        catch (Exception fault) when (!world.Options.ThrowFaults && Owner != null)
        {
            World.Report(Owner, "routine", fault);
        }

        isMoving = false;
        if (IsDone || !goesOn)
        {
            IsDone = true;
            steps!.Dispose();
            return;
        }

        wait = steps!.Current;
        startedWaiting = world.Clock.Frame;
        due = wait.What switch
        {
            Wait.Kind.Seconds => world.Clock.Time + wait.Time,
            Wait.Kind.RealSeconds => world.Clock.UnscaledTime + wait.Time,
            _ => 0,
        };
    }

    private bool IsWaitOver(Clock clock) => wait.What switch
    {
        Wait.Kind.Seconds => clock.Time >= due,
        Wait.Kind.RealSeconds => clock.UnscaledTime >= due,
        Wait.Kind.Until => wait.Condition!(),
        Wait.Kind.Done => wait.Target!.IsDone,
        _ => true,
    };
}

/// <summary>All running routines, in the order they were started.</summary>
public sealed class RoutineList(World world)
{
    private const BindingFlags AnyMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private readonly List<Routine> running = [];

    /// <summary>Runs at once up to the first wait. On a hidden object nothing starts, which is harmless.</summary>
    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        if (!owner.Exists() || !owner.Object.IsShown) return new Routine(owner, null);
        var routine = new Routine(owner, steps);
        running.Add(routine);
        routine.Move(world);
        return routine;
    }

    public Routine Start(Component owner, string method, object? argument)
    {
        var found = owner.GetType().GetMethod(method, AnyMethod);
        if (found == null || !typeof(IEnumerator<Wait>).IsAssignableFrom(found.ReturnType))
        {
            Log.Error($"{owner.Object}: {owner.GetType().Name} has no routine '{method}'.");
            return new Routine(owner, null);
        }

        object?[] arguments = found.GetParameters().Length == 0 ? [] : [argument];
        return Start(owner, (IEnumerator<Wait>)found.Invoke(owner, arguments)!);
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Stop();
    }

    internal void StopAll(SceneObject on)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner!.Object == on) running[i].Stop();
    }

    internal void Resume(bool endOfFrame)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].WaitsForEndOfFrame == endOfFrame) running[i].Resume(world);
        if (endOfFrame) running.RemoveAll(static routine => routine.IsDone);
    }
}
