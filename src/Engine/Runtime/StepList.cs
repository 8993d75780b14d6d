namespace Engine;

/// <summary>Calls the start, step and late step callbacks of components. Older components take their steps first.</summary>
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
    /// Calls the start callbacks of components that run for the first time. Hidden components must wait until they are shown.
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
        // Add new components only here, because the lists must not change while they are enumerated.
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
            // Only write if the index has changed, because writing a reference is slow.
            if (kept != i) list[kept] = component;
            kept++;
        }

        list.RemoveRange(kept, list.Count - kept);
    }

    /// <summary>Inserts the component into the list, which is sorted by age. Searches from the end, where new components belong.</summary>
    private static void Insert(List<Component> list, Component component)
    {
        var at = list.Count;
        while (at > 0 && list[at - 1].Id > component.Id) at--;
        if (at > 0 && list[at - 1] == component) return;
        list.Insert(at, component);
    }
}
