using System.Reflection;

namespace Engine;

/// <summary>Finds a method by its name for delayed calls and templates. Private and inherited methods are also found.</summary>
internal static class MethodByName
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static MethodInfo? Find(Type type, string name, int mostParameters)
    {
        for (var level = type; level != null; level = level.BaseType)
            foreach (var method in level.GetMethods(Declared))
                if (method.Name == name && method.GetParameters().Length <= mostParameters) return method;
        return null;
    }
}
