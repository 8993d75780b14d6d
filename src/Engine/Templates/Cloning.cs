namespace Engine;

/// <summary>
/// Clones objects together with the event handlers that their template has set. Handlers that were added by code aren't cloned.
/// </summary>
public static class Cloning
{
    /// <summary>
    /// Returns a copy of the object and its descendants in their current state. References within the copied tree point to the copies.
    /// </summary>
    public static SceneObject Clone(this SceneObject source, SceneObject? parent)
    {
        var twins = new Dictionary<LiveObject, LiveObject>();
        var copy = CopyTree(source, parent, twins);
        foreach (var (from, to) in twins)
            if (from is Component component) CopyMembers(component, (Component)to, twins);
        copy.CreateComponents();
        return copy;
    }

    private static SceneObject CopyTree(SceneObject source, SceneObject? parent, Dictionary<LiveObject, LiveObject> twins)
    {
        var copy = new SceneObject(source.Name, parent, source.World) { Tag = source.Tag, Layer = source.Layer, IsActive = source.IsActive };
        twins[source] = copy;
        foreach (var component in source.Components)
        {
            if (component.IsDestroyed) continue;
            var twin = ComponentKind.Of(component.GetType()).Create();
            copy.Attach(twin);
            twins[component] = twin;
        }

        copy.Rect?.CopyFrom(source.Rect!);
        (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (source.LocalPosition, source.LocalRotation, source.LocalScale);
        foreach (var child in source.Children) CopyTree(child, copy, twins);
        return copy;
    }

    private static void CopyMembers(Component from, Component to, Dictionary<LiveObject, LiveObject> twins)
    {
        if (from is UI.RectNode) return;
        foreach (var member in ComponentKind.Of(from.GetType()).Members)
        {
            if (member.IsEvent) CopyEvent(member, from, to, twins);
            else if (member.ItemType != null) CopyList(member, from, to, twins);
            else if (member.CanWrite) member.Set(to, Twin(member.Get(from), twins));
        }
    }

    private static void CopyEvent(Member member, Component from, Component to, Dictionary<LiveObject, LiveObject> twins)
    {
        var value = member.Get(from);
        // Only copy handlers whose target is in the copied tree, because these were set by the template. Other handlers were set by code.
        if (value is Delegate { Target: LiveObject target } action && twins.ContainsKey(target))
            member.Set(to, Delegate.CreateDelegate(action.GetType(), twins[target], action.Method));
        if (value is not ITemplateEvent source) return;
        foreach (var handler in source.BoundHandlers)
            ((ITemplateEvent)member.Get(to)!).Bind(Delegate.CreateDelegate(handler.GetType(), Twin(handler.Target, twins), handler.Method));
    }

    private static void CopyList(Member member, Component from, Component to, Dictionary<LiveObject, LiveObject> twins)
    {
        if (member.Get(from) is not System.Collections.IEnumerable items) return;
        if (member.Get(to) is System.Collections.IList { IsFixedSize: false } own) own.Clear();
        if (member.Type.IsArray) member.Set(to, Array.CreateInstance(member.ItemType!, 0));
        foreach (var item in items) member.Add(to, Twin(item, twins));
    }

    private static object? Twin(object? value, Dictionary<LiveObject, LiveObject> twins) =>
        value is LiveObject live && twins.TryGetValue(live, out var twin) ? twin : value;
}
