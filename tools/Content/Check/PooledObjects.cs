using System.Xml.Linq;
using Engine;
using Karvex.Battle.Projectiles;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks the names, tags and colliders in the templates of visual effects and projectiles, because battles rely on them.</summary>
internal static class PooledObjects
{
    private const string Effects = "Assets/Prefabs/Battle/VisualEffect/";
    private const string Projectiles = "Assets/Prefabs/Battle/Projectile/";

    /// <summary>The names of all projectile classes. The root element of a projectile's template must be one of them.</summary>
    private static readonly HashSet<string> ProjectileKinds =
        [.. typeof(Projectile).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(Projectile))).Select(type => type.Name)];

    public static void Check(AssetFiles assets, Report report)
    {
        var effects = assets.KeysBelow(Effects).ToList();
        foreach (var key in effects) CheckName(key, effects, report);
        foreach (var key in assets.KeysBelow(Projectiles))
            if (TemplateCheck.ReadXml(File.ReadAllText(assets.PathOf(key)!)) is { } root) CheckProjectile(key, root, report);
    }

    /// <summary>Checks that an effect's name isn't part of another effect's name, because units remove effects by a part of their name.</summary>
    private static void CheckName(string key, List<string> effects, Report report)
    {
        var name = Path.GetFileNameWithoutExtension(key);
        foreach (var other in effects.Select(other => Path.GetFileNameWithoutExtension(other))
            .Where(other => other != name && other.Contains(name, StringComparison.Ordinal)))
            report.Error($"content/{key}", 1, $"{name}, expected a name that is no part of {other}");
    }

    private static void CheckProjectile(string key, XElement root, Report report)
    {
        if (!ProjectileKinds.Contains(root.Name.LocalName))
            report.Error($"content/{key}", 1, $"<{root.Name}>, expected one of {string.Join(", ", ProjectileKinds.Order())}");
        // Units identify projectiles that touch them by this tag.
        if (root.Attribute("tag")?.Value != "Projectile")
            report.Error($"content/{key}", 1, $"tag: \"{root.Attribute("tag")?.Value}\", expected Projectile");
        if (!root.Elements().Any(element => element.Name.LocalName is nameof(CircleCollider) or nameof(BoxCollider)))
            report.Error($"content/{key}", 1, "no collider, expected a CircleCollider or BoxCollider");
    }
}
