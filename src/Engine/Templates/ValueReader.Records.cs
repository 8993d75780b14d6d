using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>Reads objects that are written as a list of properties, as in CSS: "rate: 20; life: 0.4..0.7".</summary>
public sealed partial class ValueReader
{
    private static bool IsRecord(Type type) =>
        type.IsClass && !typeof(IEnumerable).IsAssignableFrom(type) && !type.IsAssignableTo(typeof(LiveObject))
        && type.GetConstructor(Type.EmptyTypes) != null
        && type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) == null;

    private bool TryReadRecord(Type type, string text, [NotNullWhen(true)] out object? value, out string expected)
    {
        value = null;
        expected = "name: value; name: value";
        var record = Activator.CreateInstance(type)!;
        foreach (var line in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var name, var written]) return false;
            if (type.GetProperty(name, BindingFlags.IgnoreCase | BindingFlags.Public | BindingFlags.Instance) is not { CanWrite: true } property)
            {
                expected = $"a member of {type.Name} in place of '{name}'";
                return false;
            }

            // Keep the member's default if the value is empty, because it can be a template parameter that wasn't set.
            if (written.Length == 0) continue;
            if (!TryReadMember(property.PropertyType, written, out var read, out expected))
            {
                expected = $"{expected} for {name}";
                return false;
            }

            property.SetValue(record, read);
        }

        value = record;
        return true;
    }

    /// <summary>Reads the value of a record's member. If the member is a list, commas separate its items.</summary>
    private bool TryReadMember(Type type, string text, out object? value, out string expected)
    {
        if (!type.IsGenericType || type.GetGenericTypeDefinition() != typeof(List<>)) return TryRead(type, text, out value, out expected);
        var list = (IList)Activator.CreateInstance(type)!;
        (value, expected) = (list, "");
        foreach (var part in text.Split(',', StringSplitOptions.TrimEntries))
        {
            if (!TryRead(type.GenericTypeArguments[0], part, out var item, out expected)) return false;
            list.Add(item);
        }

        return true;
    }
}
