/*
 * Lets the value reader resolve asset keys through the world's ContentSystem. AddAssets has to run
 * first, since it sets the world and registers sprites. Readers for other asset types are built by
 * TryAddAsset when TryRead first meets the type, then kept in the shared readers table.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>Reads assets. Templates refer to an asset by its content key, and to a sprite as "Atlas/sprite".</summary>
public sealed partial class ValueReader
{
    private static readonly MethodInfo LoadMethod = typeof(ContentSystem).GetMethod(nameof(ContentSystem.Load))!;
    private World? world;

    internal void AddAssets(World owner)
    {
        world = owner;
        Add<Sprite>("an existing sprite as Atlas/sprite", FindSprite);
    }

    /// <summary>
    /// Exactly one slash is required: "Icons/star" is looked up, while "star" and "a/b/c" give
    /// null.
    /// </summary>
    private Sprite? FindSprite(string text) =>
        text.Split('/') is [var atlas, var name] ? world!.Service<ContentSystem>().FindSprite(atlas, name) : null;

    private bool TryAddAsset(Type type, [NotNullWhen(true)] out Func<string, object?>? read)
    {
        read = null;
        // A refusal isn't stored, so a type refused for lack of a world can still be accepted
        // after AddAssets.
        if (world == null || !type.GetInterfaces().Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IAsset<>))) return false;
        var load = LoadMethod.MakeGenericMethod(type);
        readers[type] = read = key => load.Invoke(world.Service<ContentSystem>(), [key]);
        return true;
    }
}
