namespace Engine;

/// <summary>Runs the start, step and late step callbacks of components, in the order of their creation.</summary>
internal sealed class StepList(World world)
{
    private readonly List<Component> steppers = [];
    private readonly List<Component> late = [];
    private readonly List<Component> incoming = [];
    private readonly List<Component> starting = [];
    private readonly List<Component> nowStarting = [];

    public void Add(Component component)
    {
        if (!component.IsStarted) starting.Add(component);
        if (component is IStep or ILateStep) incoming.Add(component);
    }

    /// <summary>
    /// Starts the components that have begun to run since the last call. A component that has been hidden in the meantime is added
    /// again when it is shown.
    /// </summary>
    public void RunStarts()
    {
        if (starting.Count == 0) return;
        nowStarting.AddRange(starting);
        starting.Clear();
        foreach (var component in nowStarting)
        {
            if (!component.IsRunning || component.IsStarted) continue;
            component.IsStarted = true;
            world.Guard(component, Callback.Start);
        }

        nowStarting.Clear();
    }

    public void RunSteps()
    {
        // Add new components only here, so that the lists don't change while they are used. A component that begins to run during a
        // frame takes its first step in the next one.
        foreach (var component in incoming)
        {
            if (component is IStep) Insert(steppers, component);
            if (component is ILateStep) Insert(late, component);
        }

        incoming.Clear();
        Run(steppers, Callback.Step);
    }

    public void RunLateSteps() => Run(late, Callback.LateStep);

    private void Run(List<Component> list, Callback callback)
    {
        var frame = world.Clock.Frame;
        var kept = 0;
        for (var i = 0; i < list.Count; i++)
        {
            var component = list[i];
            if (component.IsRunning && component.IsStarted && component.RunningSince < frame)
                world.Guard(component, callback);
            if (component.IsDestroyed) continue;
            // Write only if the index has changed, because storing a reference costs more than everything else in this loop.
            if (kept != i) list[kept] = component;
            kept++;
        }

        list.RemoveRange(kept, list.Count - kept);
    }

    /// <summary>
    /// Inserts the component in the order of ids. The search begins at the end, because the component is nearly always the newest.
    /// </summary>
    private static void Insert(List<Component> list, Component component)
    {
        var at = list.Count;
        while (at > 0 && list[at - 1].Id > component.Id) at--;
        if (at > 0 && list[at - 1] == component) return;
        list.Insert(at, component);
    }
}
