using Engine;

namespace Karvex.Global;

/// <summary>Loads assets without caching them, because the content system already shares its assets.</summary>
public static class ResourceLoadCache
{
    public static T? LoadSync<T>(string key) where T : class, IAsset<T> => ResourceLoader.LoadSync<T>(key);

    public static SceneObject? Instantiate(string key) => ResourceLoader.Instantiate(key);

    /// <summary>Called at the end of a battle. Does nothing, because shared assets stay loaded for the next battle.</summary>
    public static void Clear() { }
}
