/*
 * Finds the members of a type by reflection and wraps each in a pair of delegates, so that fields
 * and properties are used alike. Of builds the list, base classes first and fields before
 * properties. Get, Set and Complete then work on any owner of that type, and take the replacement
 * for null from Unset.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Engine;

/// <param name="Properties">Whether public properties are members, too. If so, names are case-insensitive when reading.</param>
/// <param name="EmptyForUnset">Whether unset strings and collections become empty instead of null.</param>
internal sealed record MemberRules(bool Properties, bool EmptyForUnset);

/// <summary>A field or property that is a member of a JSON object.</summary>
internal sealed class JsonMember
{
    private readonly Func<object, object?> get;
    private readonly Action<object, object?>? set;
    private readonly bool emptyForUnset;

    private JsonMember(string name, Type type, Func<object, object?> get, Action<object, object?>? set, MemberRules rules)
    {
        (Name, Type, this.get, this.set) = (name, type, get, set);
        // Strings count as well, because string implements IEnumerable.
        emptyForUnset = rules.EmptyForUnset && typeof(IEnumerable).IsAssignableFrom(type);
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>
    /// False for a property without a public setter. Check it before calling Set, which would fail
    /// on the missing delegate.
    /// </summary>
    public bool CanWrite => set is not null;

    public object? Get(object owner) => get(owner) ?? Unset();

    public void Set(object owner, object? value) => set!(owner, value ?? Unset());

    /// <summary>
    /// Sets a member that is missing from the JSON text to an empty string or collection, if <see cref="MemberRules.EmptyForUnset"/> is
    /// set.
    /// </summary>
    public void Complete(object owner)
    {
        // Calls the delegate rather than Get, which would hide the null behind an empty value.
        // Values that a constructor has set are kept.
        if (emptyForUnset && CanWrite && get(owner) is null)
        {
            set!(owner, Unset());
        }
    }

    public static JsonMember[] Of(Type type, MemberRules rules)
    {
        var members = new List<JsonMember>();
        var levels = BasesFirst(type).ToList();
        members.AddRange(levels.SelectMany(DeclaredFields).Select(f => new JsonMember(f.Name, f.FieldType, f.GetValue, f.SetValue, rules)));
        if (rules.Properties)
        {
            // An overridden property is declared on several levels; DistinctBy keeps the first, so
            // it appears once, at the place of its base class.
            members.AddRange(levels.SelectMany(DeclaredProperties).DistinctBy(p => p.Name).Select(p =>
                new JsonMember(p.Name, p.PropertyType, p.GetValue, p.GetSetMethod() is null ? null : p.SetValue, rules)));
        }

        return [.. members];
    }

    private static IEnumerable<Type> BasesFirst(Type type)
    {
        var levels = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            levels.Push(level);
        }

        // A stack enumerates the last pushed item first: for C derived from B derived from A, it
        // yields A, B, C.
        return levels;
    }

    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Reflection promises no order, so sorting by metadata token keeps the output stable. Readonly
    /// fields are left out.
    /// </summary>
    private static IEnumerable<FieldInfo> DeclaredFields(Type type) =>
        type.GetFields(Declared).Where(f => !f.IsInitOnly && !IsLeftOut(f)).OrderBy(f => f.MetadataToken);

    private static IEnumerable<PropertyInfo> DeclaredProperties(Type type) =>
        type.GetProperties(Declared)
            .Where(p => p.GetGetMethod() is not null && p.GetIndexParameters().Length == 0 && !IsLeftOut(p))
            .OrderBy(p => p.MetadataToken);

    private static bool IsLeftOut(MemberInfo member) => member.IsDefined(typeof(JsonIgnoreAttribute));

    private object? Unset()
    {
        if (!emptyForUnset)
        {
            return null;
        }

        // Strings and arrays have no parameterless constructor, so they need their own cases. Any
        // other collection type must have one: an interface such as IList<int> makes
        // CreateInstance throw.
        return Type == typeof(string) ? ""
            : Type.IsArray ? Array.CreateInstance(Type.GetElementType()!, 0)
            : Activator.CreateInstance(Type);
    }
}
