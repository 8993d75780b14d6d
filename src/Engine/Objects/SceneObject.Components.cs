using Engine.UI;

namespace Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> components = [];

    public ListView<Component> Components => new(components);

    /// <summary>Objects on a canvas have a rectangle.</summary>
    public RectNode? Rect { get; private set; }

    /// <summary>A layout has stood here or below: the others need no look each frame.</summary>
    internal bool HasLayouts { get; private set; }

    /// <summary>Its own, in the order of its components.</summary>
    internal ILayout[] Layouts { get; private set; } = [];

    /// <summary>Adds a component; <paramref name="setUp"/> fills its fields before the creation callback runs.</summary>
    public T AddComponent<T>(Action<T>? setUp = null) where T : Component, new()
    {
        if (Rect == null && typeof(T).IsAssignableTo(typeof(Widget))) AddComponent<RectNode>();
        var component = new T();
        Attach(component);
        setUp?.Invoke(component);
        component.Create();
        return component;
    }

    /// <summary>First half of making objects from a template: all components stand and are filled before
    /// the first of them is created by <see cref="CreateComponents"/>.</summary>
    public void Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        World.NotifyTreeChanged();
        if (component is RectNode rect) Rect = rect;
        if (component is not ILayout layout) return;
        Layouts = [.. Layouts, layout];
        MarkLayouts();
    }

    private void MarkLayouts()
    {
        for (var at = this; at is { HasLayouts: false }; at = at.Parent) at.HasLayouts = true;
    }

    /// <summary>Second half: runs the creation callbacks of this object and all below it, in tree order.</summary>
    public void CreateComponents()
    {
        for (var i = 0; i < components.Count; i++)
            if (!components[i].IsCreated) components[i].Create();
        for (var i = 0; i < children.Count; i++) children[i].CreateComponents();
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components)
            if (component is T { } found && !component.IsDestroyed) return found;
        return null;
    }

    /// <summary>On this object or the nearest ancestor that has one.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>On this object or below it, in tree order.</summary>
    public T? GetComponentInChildren<T>(bool includeHidden = false) where T : class
    {
        if (!includeHidden && !IsShown) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetComponentInChildren<T>(includeHidden) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeHidden = false) where T : class
    {
        var found = new List<T>();
        CollectComponents(found, includeHidden);
        return found;
    }

    /// <summary>Adds to a list that the caller reuses.</summary>
    public void CollectComponents<T>(List<T> found, bool includeHidden = false) where T : class
    {
        if (!includeHidden && !IsShown) return;
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        foreach (var child in children) child.CollectComponents(found, includeHidden);
    }

    internal void Remove(Component component)
    {
        components.Remove(component);
        if (component is ILayout) Layouts = Array.FindAll(Layouts, layout => layout != component);
    }
}
