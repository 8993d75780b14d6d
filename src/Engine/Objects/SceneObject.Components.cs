using Engine.UI;

namespace Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> components = [];

    public ListView<Component> Components => new(components);

    /// <summary>The rectangle, or null if the object has none. All widgets have one.</summary>
    public RectNode? Rect { get; private set; }

    /// <summary>Whether this object or a descendant has ever had a layout. If not, the object is skipped when the layouts run.</summary>
    internal bool HasLayouts { get; private set; }

    /// <summary>The layouts on this object, in the order of its components.</summary>
    internal ILayout[] Layouts { get; private set; } = [];

    /// <summary>
    /// Adds a component. <paramref name="setUp"/> can set its properties before <see cref="Component.OnCreate"/> is called.
    /// </summary>
    public T AddComponent<T>(Action<T>? setUp = null) where T : Component, new()
    {
        if (Rect == null && typeof(T).IsAssignableTo(typeof(Widget))) AddComponent<RectNode>();
        var component = new T();
        Attach(component);
        setUp?.Invoke(component);
        component.Create();
        return component;
    }

    /// <summary>
    /// Adds a component without calling <see cref="Component.OnCreate"/>. <see cref="CreateComponents"/> must be called when the object
    /// tree is complete.
    /// </summary>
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

    /// <summary>
    /// Calls <see cref="Component.OnCreate"/> for all attached components of this object and its descendants, in tree order.
    /// </summary>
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

    /// <summary>Returns the component of this type from this object or from the nearest ancestor that has one, or null.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Returns the first component of this type from this object and its descendants, in tree order, or null.</summary>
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

    /// <summary>
    /// Adds the components of this object and its descendants to a list, which the caller can reuse to avoid allocations.
    /// </summary>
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
