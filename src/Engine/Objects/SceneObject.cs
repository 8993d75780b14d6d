namespace Engine;

/// <summary>An object in the tree of a scene, with a name, a position, children and components.</summary>
public sealed partial class SceneObject : LiveObject
{
    private bool active = true;
    private bool isDying;

    public SceneObject(string name, SceneObject? parent = null, World? world = null)
    {
        World = parent?.World ?? world ?? World.Current;
        Name = name;
        if (parent.Exists()) SetParent(parent, keepWorld: false);
        else World.Scenes.Active.Add(this);
        IsShown = ComputeShown();
    }

    public World World { get; }

    public string Name { get; set; }

    /// <summary>The kind of object, such as "Player" or "Projectile". Other code uses the tag to recognise objects.</summary>
    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>The scene to which the object belongs, or null if the root of its tree was destroyed.</summary>
    public Scene? Scene => Parent != null ? Root.scene : scene;

    /// <summary>Whether the object itself is switched on. Its ancestors may still be hidden.</summary>
    public bool IsActive
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshShown();
        }
    }

    /// <summary>Whether this object and all its ancestors are active.</summary>
    public bool IsShown { get; private set; }

    private SceneObject Root
    {
        get
        {
            var root = this;
            while (root.Parent != null) root = root.Parent;
            return root;
        }
    }

    /// <summary>Keeps the object when the scene changes. The object must not have a parent.</summary>
    public void KeepAcrossScenes()
    {
        if (Parent != null) throw new InvalidOperationException($"'{this}' has a parent; only objects without a parent can be kept across scenes.");
        World.Scenes.Kept.Add(this);
        World.NotifyTreeChanged();
    }

    public void SetLayerOfAll(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerOfAll(layer);
    }

    /// <summary>
    /// Sets the layer of this object and its descendants, but only of those that have a component of type <typeparamref name="T"/>.
    /// </summary>
    public void SetLayerOfAll<T>(int layer) where T : class
    {
        if (GetComponent<T>() != null) Layer = layer;
        foreach (var child in children) child.SetLayerOfAll<T>(layer);
    }

    /// <summary>
    /// Destroys the object and its descendants. <see cref="LiveObjects.Exists"/> returns false for all of them immediately.
    /// </summary>
    public void Destroy() => World.DestructionQueue.Add(this);

    public void Destroy(float delay, bool unscaled = false) => World.DestructionQueue.AddLater(this, delay, unscaled);

    public void Destroy(Component component) => World.DestructionQueue.Add(component);

    private bool ComputeShown() => active && !IsDestroyed && (Parent == null || Parent.IsShown);

    private void RefreshShown()
    {
        var shown = ComputeShown();
        if (shown == IsShown) return;
        IsShown = shown;
        if (!shown) World.Routines.StopAll(this);
        // Use indices and check the state in every iteration, because callbacks can add, remove, enable or disable components and children.
        for (var i = 0; i < components.Count && IsShown == shown; i++) components[i].RefreshRunning();
        for (var i = 0; i < children.Count && IsShown == shown; i++) children[i].RefreshShown();
    }

    /// <summary>Marks the object and its descendants as destroyed. Returns false if the object is already destroyed or being destroyed.</summary>
    internal bool MarkDestroyed()
    {
        if (isDying) return false;
        isDying = true;
        for (var i = components.Count - 1; i >= 0; i--) components[i].MarkDestroyed();
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1) children[i].MarkDestroyed();
        IsDestroyed = true;
        IsShown = false;
        return true;
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
