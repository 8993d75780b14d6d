using Engine;
using Karvex.Global;
using Karvex.Misc;
using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>A pool of effects and projectiles, so that battles rarely create new objects.</summary>
public sealed partial class BattleObjectPool : Singleton<BattleObjectPool>
{
    private const int effectPoolCount = 3;
    private const int projectilePoolCount = 3;

    /// <summary>The objects that can be borrowed, by the key of their template.</summary>
    private readonly Dictionary<string, List<SceneObject>> pool = [];

    /// <summary>The objects that have been borrowed and not yet returned.</summary>
    private readonly List<PoolObject> outsideObjects = [];

    private readonly List<Texture> textures = [];
    private SceneObject? parent;

    private BattleObjectPool() { }

    /// <summary>Whether the pool has been filled for this battle.</summary>
    public bool IsPreload { get; set; }

    public int FreeCount => pool.Values.Sum(static copies => copies.Count);

    public int LentCount => outsideObjects.Count;

    /// <summary>Sets the parent object of all objects in the pool.</summary>
    public void SetPoolParent(SceneObject? poolParent) => parent = poolParent;

    public void AddEffectResource(string key, Template template) => AddPool(key, template, effectPoolCount);

    public void AddProjectileResource(string key, Template template) => AddPool(key, template, projectilePoolCount);

    public void AddPool(string key, Template template) => Store(key, template.Create(parent.OrNone(), World.Current));

    public void AddPool(string key)
    {
        if (ResourceLoader.Instantiate(key, parent.OrNone()) is { } made) Store(key, made);
    }

    /// <summary>Keeps a texture loaded for the battle.</summary>
    public void AddTexture(string key, Texture texture) => textures.Add(texture);

#pragma warning disable CS0465 // The method isn't virtual, so it isn't a finaliser.
    /// <summary>Empties the pool before the next battle. The objects themselves are destroyed with their scene.</summary>
    public void Finalize()
    {
        pool.Clear();
        outsideObjects.Clear();
        textures.Clear();
        parent = null;
    }
#pragma warning restore CS0465

    private void AddPool(string key, Template template, int count)
    {
        for (var i = 0; i < count; i++) AddPool(key, template);
    }

    private void Store(string key, SceneObject made)
    {
        made.IsActive = false;
        if (made.GetComponent<PoolObject>() is not { } poolObject)
        {
            made.Destroy();
            return;
        }

        poolObject.ResourcePath = key;
        poolObject.CachingTime = made.World.Clock.Time;
        FreeCopies(key).Add(made);
    }

    private List<SceneObject> FreeCopies(string key)
    {
        if (!pool.TryGetValue(key, out var free)) pool[key] = free = [];
        return free;
    }
}
