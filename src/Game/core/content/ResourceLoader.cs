using System.Numerics;
using Engine;

namespace Karvex.Global;

/// <summary>Loads assets and creates objects by their content keys. All methods are synchronous.</summary>
public static partial class ResourceLoader
{
    private static ContentSystem Content => World.Current.Service<ContentSystem>();

    private static Templates Templates => World.Current.Service<Templates>();

    public static T? LoadSync<T>(string key) where T : class, IAsset<T> => Content.Load<T>(key);

    /// <summary>Loads an asset that ships with the program, such as "Data/TextData". This works before any download.</summary>
    public static T? LoadResource<T>(string path) where T : class, IAsset<T> => Content.LoadResource<T>(path);

    /// <summary>Creates the template's objects at a position in the world.</summary>
    public static SceneObject? Instantiate(string key, Vector3 position, float rotation, SceneObject? parent) =>
        Templates.Create(key, parent, position, rotation);

    public static SceneObject? Instantiate(string key, SceneObject? parent = null) => Instantiate(key, Vector3.Zero, 0, parent);

    /// <summary>Creates the template's objects at the parent's position and returns a component of the root object.</summary>
    public static T? CreatePrefab<T>(string key, SceneObject parent) where T : class
    {
        if (Templates.Create(key, parent) is not { } made) return null;
        made.LocalPosition = Vector3.Zero;
        made.LocalScale = Vector3.One;
        return made.GetComponent<T>();
    }
}
