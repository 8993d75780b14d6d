using Engine;

namespace Karvex.Global;

/// <summary>What battles load for themselves. The content system shares its assets, so nothing is kept here a second time.</summary>
public static class ResourceLoadCache
{
    public static T? LoadSync<T>(string key) where T : class, IAsset<T> => ResourceLoader.LoadSync<T>(key);

    public static SceneObject? Instantiate(string key) => ResourceLoader.Instantiate(key);

    /// <summary>Called at the end of a battle; shared assets stay for the next one.</summary>
    public static void Clear() { }
}
