using System.Reflection;

namespace Engine;

/// <summary>The component classes that templates may name: the public ones of assemblies that opted in.</summary>
public sealed class ComponentKinds
{
    private readonly Dictionary<string, Type> types = [];
    private readonly HashSet<Assembly> assemblies = [];

    public ComponentKinds() => Add(typeof(ComponentKinds).Assembly);

    public IEnumerable<string> Names => types.Keys;

    public void Add(Assembly assembly)
    {
        if (!assemblies.Add(assembly)) return;
        foreach (var type in assembly.GetExportedTypes())
            if (ComponentKind.IsUsable(type)) Add(type);
    }

    public void Add(Type type)
    {
        if (!types.TryAdd(type.Name, type) && types[type.Name] != type)
            throw new InvalidOperationException($"Two component classes are called {type.Name}: {types[type.Name]} and {type}.");
    }

    internal ComponentKind? Find(string name) => types.TryGetValue(name, out var type) ? ComponentKind.Of(type) : null;
}
