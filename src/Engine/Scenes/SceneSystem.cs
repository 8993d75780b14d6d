namespace Engine;

public sealed class Scene(string name)
{
    public string Name { get; } = name;
    public List<SceneObject> Roots { get; } = [];

    internal void Add(SceneObject root)
    {
        root.Detach();
        Roots.Add(root);
        root.EnterScene(this);
    }
}

/// <summary>The active scene, the objects that survive scene changes, and the requested scene changes.</summary>
public sealed class SceneSystem(World world)
{
    private readonly Dictionary<string, Action<Scene>> builtIn = [];
    private readonly Dictionary<string, string> keys = [];
    private readonly Queue<SceneLoad> loads = new();

    public Scene Active { get; private set; } = new("");

    /// <summary>The objects that survive scene changes.</summary>
    public Scene Kept { get; } = new("Kept");

    /// <summary>Registers a scene that is built by code. <paramref name="build"/> is called after the scene has become active.</summary>
    public void Register(string name, Action<Scene> build) => builtIn[name] = build;

    /// <summary>Registers a short name for a scene from a content file.</summary>
    public void Register(string name, string key) => keys[name] = key;

    /// <summary>Switches to a scene at the end of the next frame, so that a loading screen can be drawn first.</summary>
    /// <param name="name">The registered name or the content key of the scene.</param>
    public SceneLoad Load(string name)
    {
        var load = new SceneLoad(name, world.Clock.Frame);
        loads.Enqueue(load);
        return load;
    }

    /// <summary>
    /// Returns the first component of this type, or null. Searches the active scene before the objects that survive scene changes.
    /// </summary>
    public T? FindComponent<T>(bool includeHidden = false) where T : class
    {
        foreach (var root in Active.Roots)
            if (root.GetComponentInChildren<T>(includeHidden) is { } found) return found;
        foreach (var root in Kept.Roots)
            if (root.GetComponentInChildren<T>(includeHidden) is { } found) return found;
        return null;
    }

    public List<T> FindComponents<T>(bool includeHidden = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Active.Roots) root.CollectComponents(found, includeHidden);
        foreach (var root in Kept.Roots) root.CollectComponents(found, includeHidden);
        return found;
    }

    public SceneObject? FindObject(string name)
    {
        foreach (var root in Active.Roots.Concat(Kept.Roots))
        {
            if (root.Name == name) return root;
            if (root.Find(name) is { } found) return found;
        }

        return null;
    }

    internal void Advance()
    {
        while (loads.TryPeek(out var load) && load.AskedInFrame < world.Clock.Frame)
        {
            loads.Dequeue();
            load.Finish(Change(load.Name));
        }
    }

    /// <summary>Changes the scene. The old scene is destroyed completely before the first object of the new scene is created.</summary>
    private Scene? Change(string name)
    {
        if (Find(name) is not { } build)
        {
            Log.Error($"Scene '{name}' does not exist; '{Active.Name}' stays.");
            return null;
        }

        Unload(Active);
        Active = new Scene(Path.GetFileNameWithoutExtension(name));
        build(Active);
        world.Clock.ForgetLoad();
        return Active;
    }

    /// <summary>Destroys all objects of a scene, including any that are created by destroy callbacks.</summary>
    private void Unload(Scene scene)
    {
        while (scene.Roots.Count > 0)
        {
            while (scene.Roots.Count > 0) scene.Roots[0].Destroy();
            world.DestructionQueue.Empty();
        }
    }

    private Action<Scene>? Find(string name) =>
        builtIn.GetValueOrDefault(name) ?? world.Service<Templates>().FindScene(keys.GetValueOrDefault(name, name));
}

/// <summary>A requested scene change.</summary>
public sealed class SceneLoad(string name, long askedInFrame) : IWaitable
{
    public string Name { get; } = name;
    public bool IsDone { get; private set; }
    public bool Succeeded => Scene != null;
    public float Progress => IsDone ? 1 : 0;
    public Scene? Scene { get; private set; }
    internal long AskedInFrame { get; } = askedInFrame;

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        IsDone = true;
    }
}
