/*
 * Collects victims in two lists that Empty works through in order. First it moves the due entries
 * of doomed to dead through Bury, then it runs the callbacks for dead and clears it. An object is
 * detached as soon as it is buried, but a component stays on its object until its callback has
 * run.
 */
namespace Engine;

/// <summary>Keeps destroyed objects until the end of the frame and then calls their destroy callbacks.</summary>
internal sealed class Graveyard(World world)
{
    private readonly List<LiveObject> dead = [];
    private readonly List<(LiveObject Who, double Due, bool Unscaled)> doomed = [];

    public void Bury(SceneObject victim)
    {
        if (!victim.MarkDestroyed()) return;
        victim.Detach();
        world.NotifyTreeChanged();
        dead.Add(victim);
    }

    public void Bury(Component victim)
    {
        if (victim.IsDestroyed) return;
        victim.MarkDestroyed();
        world.NotifyTreeChanged();
        dead.Add(victim);
    }

    public void BuryLater(SceneObject victim, float delay, bool unscaled) =>
        doomed.Add((victim, Now(unscaled) + delay, unscaled));

    public void Empty()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            // With a delay of 2 at time 10, the entry is skipped until its own clock, scaled or
            // unscaled, reaches 12.
            if (doomed[i].Due > Now(doomed[i].Unscaled)) continue;
            var victim = (SceneObject)doomed[i].Who;
            doomed.RemoveAt(i--);
            Bury(victim);
        }

        for (var i = 0; i < dead.Count; i++) RunCallbacks(dead[i]);
        dead.Clear();
    }

    private double Now(bool unscaled) => unscaled ? world.Clock.UnscaledTime : world.Clock.Time;

    private void RunCallbacks(LiveObject victim)
    {
        if (victim is Component component)
        {
            if (component.IsCreated) world.Guard(component, Callback.Destroy);
            component.Object.Remove(component);
            return;
        }

        var target = (SceneObject)victim;
        // The object's own components get their callbacks before those of its children, which
        // follow depth first.
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i].IsCreated) world.Guard(target.Components[i], Callback.Destroy);
        for (var i = 0; i < target.Children.Count; i++) RunCallbacks(target.Children[i]);
    }
}
