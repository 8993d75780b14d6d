namespace Engine;

public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private Scene? scene;

    public SceneObject? Parent { get; private set; }

    public ListView<SceneObject> Children => new(children);

    /// <summary>The index of the object among its siblings. On a canvas, later siblings are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? scene?.Roots.IndexOf(this) ?? 0;
        set
        {
            var siblings = Parent?.children ?? scene?.Roots;
            if (siblings == null || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.NotifyTreeChanged();
        }
    }

    /// <summary>Moves the object to another parent, or to the top level of the active scene if the parent is null.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        parent = parent.OrNone();
        if (parent == Parent) return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"'{Name}' cannot become a child of its own descendant.");

        var (position, rotation, scale) = keepWorld ? (Position, Rotation, Scale) : default;
        Detach();
        Parent = parent;
        if (parent != null) parent.children.Add(this);
        else World.Scenes.Active.Add(this);
        if (HasLayouts) parent?.MarkLayouts();
        MarkMoved();
        if (keepWorld) (Position, Rotation, Scale) = (position, rotation, scale);
        Rect?.ParentChanged(keepWorld);
        World.NotifyTreeChanged();
        RefreshShown();
    }

    /// <summary>Returns the first descendant with this name in tree order, or null. Hidden objects are also searched.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.Find(name) is { } found) return found;
        }

        return null;
    }

    internal void EnterScene(Scene? next) => scene = next;

    /// <summary>
    /// Removes the object from its parent or scene. <see cref="Parent"/> keeps its value, so that it can still be read after the object was
    /// destroyed.
    /// </summary>
    internal void Detach()
    {
        Parent?.children.Remove(this);
        scene?.Roots.Remove(this);
        scene = null;
    }
}
