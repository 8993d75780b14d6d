/*
 * Keeps named method calls in a queue sorted by due time. Add resolves the name to a delegate and
 * enqueues a pooled call, and World calls RunDue in each frame after the steps. Cancelling only
 * clears the owner of a call, whose entry stays in place until RunDue reaches and recycles it.
 * Calls that must wait for a later frame gather in tooYoung and return to the queue after the
 * loop.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Calls methods of components by name after a delay in game time. Destroying a component cancels its calls, but hiding it doesn't.
/// </summary>
public sealed class DelayedCalls(World world)
{
    /// <summary>
    /// The running number breaks ties, because PriorityQueue doesn't keep equal priorities in
    /// insertion order.
    /// </summary>
    private readonly PriorityQueue<Call, (double Due, long Order)> queue = new();
    /// <summary>
    /// A null value records that the search found no method, so it isn't repeated.
    /// </summary>
    private readonly Dictionary<(Type, string), Action<Component>?> methods = [];
    private readonly List<Call> tooYoung = [];
    private readonly Stack<Call> pool = [];
    private Call? running;
    private long order;

    /// <param name="rate">The repeat interval in seconds, or 0 for a single call. A call runs at most once per frame.</param>
    public void Add(Component owner, string method, float delay, float rate = 0)
    {
        if (!owner.Exists()) return;
        if (FindMethod(owner.GetType(), method) is not { } action)
        {
            Log.Error($"{owner.Object}: {owner.GetType().Name} has no method '{method}' to call later.");
            return;
        }

        var call = pool.Count > 0 ? pool.Pop() : new Call();
        (call.Owner, call.Method, call.Action, call.Rate) = (owner, method, action, rate);
        (call.Due, call.Frame) = (world.Clock.Time + Math.Max(0, delay), world.Clock.Frame);
        Enqueue(call);
    }

    public void Cancel(Component owner, string method)
    {
        foreach (var (call, _) in queue.UnorderedItems)
            if (call.Owner == owner && call.Method == method) call.Owner = null;
        foreach (var call in tooYoung)
            if (call.Owner == owner && call.Method == method) call.Owner = null;
        // The running call is in neither collection, so a method that cancels its own repetition
        // is handled here.
        if (running?.Owner == owner && running.Method == method) running.Owner = null;
    }

    public void CancelAll(Component owner)
    {
        if (queue.Count > 0)
            foreach (var (call, _) in queue.UnorderedItems)
                if (call.Owner == owner) call.Owner = null;
        foreach (var call in tooYoung)
            if (call.Owner == owner) call.Owner = null;
        if (running?.Owner == owner) running.Owner = null;
    }

    internal void RunDue()
    {
        // Run nothing while game time is paused, not even calls without a delay.
        if (world.Clock.Delta == 0) return;
        // Cancelled calls at the front are removed even before they are due.
        while (queue.TryPeek(out var call, out _) && (call.Owner == null || call.Due <= world.Clock.Time))
        {
            queue.Dequeue();
            if (call.Owner == null) Recycle(call);
            else if (call.Frame == world.Clock.Frame) tooYoung.Add(call);
            else Run(call);
        }

        // Enqueued only after the loop, which would otherwise meet an overdue call again at once
        // and never end.
        foreach (var call in tooYoung) Enqueue(call);
        tooYoung.Clear();
    }

    private void Run(Call call)
    {
        var owner = call.Owner!;
        var before = running;
        running = call;
        try
        {
            call.Action(owner);
        }
        catch (Exception fault) when (!world.Options.ThrowFaults)
        {
            World.Report(owner, call.Method, fault);
        }

        running = before;
        // The owner is null here if the method cancelled its own call. Recycling waits until now,
        // so that calls added by the method can't reuse this object.
        if (call.Owner == null || call.Rate <= 0)
        {
            Recycle(call);
            return;
        }

        // Counts from the previous due time, so late frames cause no drift: a call due at 10.5
        // with rate 0.2 is next due at 10.7, even if it ran at 10.6.
        call.Due += call.Rate;
        call.Frame = world.Clock.Frame;
        tooYoung.Add(call);
    }

    private void Enqueue(Call call) => queue.Enqueue(call, (call.Due, ++order));

    private void Recycle(Call call)
    {
        call.Owner = null;
        pool.Push(call);
    }

    private Action<Component>? FindMethod(Type type, string name)
    {
        if (methods.TryGetValue((type, name), out var known)) return known;
        return methods[(type, name)] = MethodByName.Find(type, name, mostParameters: 0) is { } method ? Open(method) : null;
    }

    private static Action<Component> Open(MethodInfo method)
    {
        var maker = typeof(DelayedCalls).GetMethod(nameof(OpenTyped), BindingFlags.Static | BindingFlags.NonPublic)!;
        return (Action<Component>)maker.MakeGenericMethod(method.DeclaringType!).Invoke(null, [method])!;
    }

    private static Action<Component> OpenTyped<T>(MethodInfo method) where T : Component
    {
        // An Action delegate can't bind to a method that returns a value, so this one is invoked
        // by reflection and its result is dropped.
        if (method.ReturnType != typeof(void)) return owner => method.Invoke(owner, null);
        var open = method.CreateDelegate<Action<T>>();
        return owner => open((T)owner);
    }

    private sealed class Call
    {
        public Component? Owner;
        public string Method = "";
        public Action<Component> Action = null!;
        public double Due;
        public float Rate;
        public long Frame;
    }
}
