namespace Engine;

/// <summary>
/// Tests once per frame which colliders touch. Listeners are notified when the contact with another object begins or ends, not for each of
/// its colliders.
/// </summary>
public sealed partial class ContactSystem
{
    private readonly World world;
    private readonly List<Collider> colliders = [];
    private readonly List<Contact> contacts = [];
    private readonly HashSet<(Collider Own, SceneObject Other)> known = [];
    private readonly List<(Collider Own, SceneObject Other)> left = [];
    private readonly List<Contact> changes = [];
    private readonly List<IContactListener> listeners = [];

    public ContactSystem(World world)
    {
        this.world = world;
        world.On(FramePhase.Contacts, Test);
    }

    internal void Add(Collider collider)
    {
        var at = colliders.Count;
        while (at > 0 && colliders[at - 1].Id > collider.Id) at--;
        colliders.Insert(at, collider);
    }

    /// <summary>Removes a disabled, hidden or destroyed collider. Its contacts end immediately.</summary>
    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        // Drop the collider's pending changes, because it may be enabled again at another position in the same frame.
        for (var i = 0; i < changes.Count; i++)
            if (changes[i].Own == collider || changes[i].Other == collider) changes[i] = default;
        for (var i = contacts.Count - 1; i >= 0; i--)
        {
            // Check the index again, because the listeners that are called below may have removed more contacts.
            if (i >= contacts.Count) continue;
            var contact = contacts[i];
            if (contact.Own != collider && contact.Other != collider) continue;
            contacts.RemoveAt(i);
            if (contact.Other == collider && FindTouch(contact.Own, collider.Object) is { } second)
            {
                contacts.Add(contact with { Other = second });
                continue;
            }

            known.Remove((contact.Own, contact.Other.Object));
            Tell(contact, entered: false);
        }
    }

    private void Test()
    {
        // Collect all changes first. Listeners may remove colliders, so check again whether a change is still valid before reporting it.
        FindLeaves();
        for (var i = 0; i < changes.Count; i++)
        {
            var contact = changes[i];
            if (contact.Own == null || !contacts.Remove(contact)) continue;
            left.Add((contact.Own, contact.Other.Object));
            Tell(contact, entered: false);
        }

        FindEnters();
        // Remove the ended contacts only after FindEnters. Otherwise, FindEnters would report them again, because it also tests earlier
        // positions of moving colliders.
        foreach (var pair in left) known.Remove(pair);
        left.Clear();
        for (var i = 0; i < changes.Count; i++)
        {
            var contact = changes[i];
            if (contact.Own == null || !known.Add((contact.Own, contact.Other.Object))) continue;
            contacts.Add(contact);
            Tell(contact, entered: true);
        }

        changes.Clear();
        foreach (var collider in colliders) collider.TestedAt = Place(collider);
    }

    private void FindLeaves()
    {
        changes.Clear();
        for (var i = 0; i < contacts.Count; i++)
        {
            var contact = contacts[i];
            if (Touches(contact.Own, contact.Other)) continue;
            if (FindTouch(contact.Own, contact.Other.Object) is { } second) contacts[i] = contact with { Other = second };
            else changes.Add(contact);
        }

        changes.Sort();
    }

    private void FindEnters()
    {
        changes.Clear();
        FindNeighbours();
        foreach (var (a, b) in neighbours)
        {
            AddEnter(a, b);
            AddEnter(b, a);
        }

        changes.Sort();
    }

    private void AddEnter(Collider own, Collider other)
    {
        if (!own.Reports || !MayTouch(own, other) || known.Contains((own, other.Object))) return;
        if (TouchOnTheWay(own, other) is { } share) changes.Add(new(own, other, share));
    }

    private void Tell(Contact contact, bool entered)
    {
        var start = listeners.Count;
        var components = contact.Own.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IContactListener listener && !components[i].IsDestroyed) listeners.Add(listener);
        for (var i = start; i < listeners.Count; i++)
            if (!((Component)listeners[i]).IsDestroyed) Tell(listeners[i], contact.Other, entered);
        listeners.RemoveRange(start, listeners.Count - start);
    }

    private void Tell(IContactListener listener, Collider other, bool entered)
    {
        try
        {
            if (entered) listener.OnContactEnter(other);
            else listener.OnContactLeave(other);
        }
        catch (Exception fault) when (!world.Options.ThrowFaults)
        {
            World.Report((Component)listener, entered ? "contact enter" : "contact leave", fault);
        }
    }

    /// <summary>
    /// A contact between two colliders. Sorted by the age of the other collider, then by the time at which the contact began.
    /// </summary>
    private readonly record struct Contact(Collider Own, Collider Other, float Share) : IComparable<Contact>
    {
        public int CompareTo(Contact to) =>
            Other.Id != to.Other.Id ? Other.Id.CompareTo(to.Other.Id)
            : Share != to.Share ? Share.CompareTo(to.Share)
            : Own.Id.CompareTo(to.Own.Id);
    }
}
