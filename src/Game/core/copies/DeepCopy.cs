/*
 * Walks an object graph by reflection: `Of` starts a new walk, and `Copy` clones an object flat,
 * then replaces the references inside the clone with copies, through `FollowItems` or
 * `FollowFields`. Types that `CanBeShared` accepts end the walk. `copies` lives for one call,
 * while the field lists in `FieldsToFollow` are kept for later calls on any thread.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Engine;

namespace Karvex.Misc;

/// <summary>Deep-copies an object without calling constructors or setters. The copy refers to the same scene objects and callbacks.</summary>
internal sealed class DeepCopy
{
    private static readonly Func<object, object> CopyFlat =
        typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsToFollow = new();

    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    private DeepCopy() { }

    public static T Of<T>(T source) => source == null ? source : (T)new DeepCopy().Copy(source);

    private object Copy(object source)
    {
        var type = source.GetType();
        if (CanBeShared(type)) return source;
        if (!type.IsValueType && copies.TryGetValue(source, out var known)) return known;
        var copy = CopyFlat(source);
        // Register the copy before following its contents: if A points to B and B back to A, the
        // inner visit finds A's copy instead of recursing forever. Boxed structs have no identity
        // worth tracking.
        if (!type.IsValueType) copies[source] = copy;
        if (copy is Array array) FollowItems(array);
        else FollowFields(copy, type);
        return copy;
    }

    private void FollowItems(Array array)
    {
        if (CanBeShared(array.GetType().GetElementType()!)) return;
        for (var i = 0; i < array.Length; i++)
            if (array.GetValue(i) is { } item) array.SetValue(Copy(item), i);
    }

    private void FollowFields(object copy, Type type)
    {
        // `copy` can be a boxed struct. `SetValue` changes that box, which the caller then stores.
        foreach (var field in FieldsToFollow.GetOrAdd(type, FindFields))
            if (field.GetValue(copy) is { } value) field.SetValue(copy, Copy(value));
    }

    private static FieldInfo[] FindFields(Type type)
    {
        var found = new List<FieldInfo>();
        // Climbs the base types, because reflection omits a base class's private fields.
        // `DeclaredOnly` prevents listing inherited fields twice.
        for (var at = type; at != null; at = at.BaseType)
            found.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !CanBeShared(field.FieldType)));
        return [.. found];
    }

    /// <summary>Whether the copy can refer to the original object, because the type is immutable or meant to be shared.</summary>
    private static bool CanBeShared(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime) || type == typeof(TimeSpan)
        || typeof(LiveObject).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type)
        || typeof(IEqualityComparer).IsAssignableFrom(type) || typeof(IComparer).IsAssignableFrom(type);
}
