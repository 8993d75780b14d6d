using System.Numerics;
using Engine;

namespace Karvex.Global;

/// <summary>Assets and objects by their content keys. Every call is complete when it returns; a missing asset is nothing.</summary>
public static partial class ResourceLoader
{
    private static ContentSystem Content => World.Current.Service<ContentSystem>();

    private static Templates Templates => World.Current.Service<Templates>();

    public static T? LoadSync<T>(string key) where T : class, IAsset<T> => Content.Load<T>(key);

    /// <summary>What ships with the program, such as "Data/TextData", before any download.</summary>
    public static T? LoadResource<T>(string path) where T : class, IAsset<T> => Content.LoadResource<T>(path);

    /// <summary>Makes the template's objects at a place of the world.</summary>
    public static SceneObject? Instantiate(string key, Vector3 position, float rotation, SceneObject? parent) =>
        Templates.Create(key, parent, position, rotation);

    public static SceneObject? Instantiate(string key, SceneObject? parent = null) => Instantiate(key, Vector3.Zero, 0, parent);

    /// <summary>Makes the template's objects at the parent's own place and gives the component of their root.</summary>
    public static T? CreatePrefab<T>(string key, SceneObject parent) where T : class
    {
        if (Templates.Create(key, parent) is not { } made) return null;
        made.LocalPosition = Vector3.Zero;
        made.LocalScale = Vector3.One;
        return made.GetComponent<T>();
    }
}
