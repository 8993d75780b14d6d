using System.Reflection;

namespace Engine;

/// <summary>
/// The public component classes that templates can use. Classes with the same name need the last part of their namespace, as in
/// "Title.Manager".
/// </summary>
public sealed class ComponentKinds
{
    private readonly Dictionary<string, Type?> types = [];
    private readonly HashSet<Assembly> assemblies = [];

    public ComponentKinds() => Add(typeof(ComponentKinds).Assembly);

    public IEnumerable<string> Names => types.Where(one => one.Value != null).Select(one => one.Key);

    public void Add(Assembly assembly)
    {
        if (!assemblies.Add(assembly)) return;
        foreach (var type in assembly.GetExportedTypes())
            if (ComponentKind.IsUsable(type)) Add(type);
    }

    public void Add(Type type)
    {
        Add(type.Name, type);
        if (type.Namespace is { } space) Add($"{space[(space.LastIndexOf('.') + 1)..]}.{type.Name}", type);
    }

    internal ComponentKind? Find(string name) => types.TryGetValue(name, out var type) && type != null ? ComponentKind.Of(type) : null;

    /// <summary>Adds a name for a class. If another class has the same name, the name becomes ambiguous and can't be used.</summary>
    private void Add(string name, Type type)
    {
        if (!types.TryAdd(name, type) && types[name] != type) types[name] = null;
    }
}
