using System.Reflection;

namespace Engine;

/// <summary>Finds the methods that delayed calls and templates refer to by name, including private and inherited ones.</summary>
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
