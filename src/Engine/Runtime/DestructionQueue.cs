/*
 * Splits destruction into marking and callbacks. Add marks the target and queues it at once,
 * whereas AddLater only notes a due time, and the target stays unmarked until Empty passes it to
 * Add. World calls Empty after the end-of-frame routines, so objects that fall due get their
 * callbacks in that same call.
 */
namespace Engine;

/// <summary>Keeps destroyed objects until the end of the frame and then calls their destroy callbacks.</summary>
internal sealed class DestructionQueue(World world)
{
    private readonly List<LiveObject> destroyed = [];
    private readonly List<(LiveObject Who, double Due, bool Unscaled)> delayed = [];

    public void Add(SceneObject target)
    {
        if (!target.MarkDestroyed()) return;
        target.Detach();
        world.NotifyTreeChanged();
        destroyed.Add(target);
    }

    public void Add(Component target)
    {
        if (target.IsDestroyed) return;
        target.MarkDestroyed();
        world.NotifyTreeChanged();
        destroyed.Add(target);
    }

    public void AddLater(SceneObject target, float delay, bool unscaled) =>
        delayed.Add((target, Now(unscaled) + delay, unscaled));

    public void Empty()
    {
        for (var i = 0; i < delayed.Count; i++)
        {
            if (delayed[i].Due > Now(delayed[i].Unscaled)) continue;
            var target = (SceneObject)delayed[i].Who;
            // Steps back, because the next entry moves into the freed slot.
            delayed.RemoveAt(i--);
            Add(target);
        }

        // Reads the count anew each time, so targets that a callback destroys are appended and
        // handled in this pass too.
        for (var i = 0; i < destroyed.Count; i++) RunCallbacks(destroyed[i]);
        destroyed.Clear();
    }

    private double Now(bool unscaled) => unscaled ? world.Clock.UnscaledTime : world.Clock.Time;

    private void RunCallbacks(LiveObject target)
    {
        if (target is Component component)
        {
            if (component.IsCreated) world.Guard(component, Callback.Destroy);
            component.Object.Remove(component);
            return;
        }

        var node = (SceneObject)target;
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i].IsCreated) world.Guard(node.Components[i], Callback.Destroy);
        for (var i = 0; i < node.Children.Count; i++) RunCallbacks(node.Children[i]);
    }
}
