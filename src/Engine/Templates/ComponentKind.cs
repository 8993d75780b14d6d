using System.Collections.Concurrent;
using System.Reflection;
using Engine.UI;

namespace Engine;

/// <summary>
/// The information that templates need about a component class: its settable members, its methods and the components that it requires.
/// </summary>
internal sealed class ComponentKind
{
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();
    private readonly Dictionary<string, Member> members = [];
    private readonly ConstructorInvoker constructor;

    private ComponentKind(Type type)
    {
        Type = type;
        constructor = ConstructorInvoker.Create(type.GetConstructor(Type.EmptyTypes)!);
        Needs = [.. type.GetCustomAttributes<NeedsAttribute>().SelectMany(needs => needs.Types).Select(Of)];
        for (var level = type; level != typeof(LiveObject); level = level.BaseType!) AddMembers(level);
    }

    public Type Type { get; }

    /// <summary>The components that must be added to the same object before this component.</summary>
    public ComponentKind[] Needs { get; }

    /// <summary>
    /// Whether an element of this class creates its own object, as widgets do. Other components are added to the enclosing element's
    /// object.
    /// </summary>
    public bool MakesNode => Type.IsAssignableTo(typeof(Widget));

    public IEnumerable<Member> Members => members.Values;

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static t => new ComponentKind(t));

    public static bool IsUsable(Type type) =>
        type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(Component))
        && type.GetConstructor(Type.EmptyTypes) != null;

    public Component Create() => (Component)constructor.Invoke();

    /// <summary>
    /// Returns the member with this name, or null. In templates, the first letter can be lower case: "onClick" stands for "OnClick".
    /// </summary>
    public Member? FindMember(string name) => name.Length == 0 ? null :
        members.GetValueOrDefault(name) ?? members.GetValueOrDefault(char.ToUpperInvariant(name[0]) + name[1..]);

    public MethodInfo? FindMethod(string name) => MethodByName.Find(Type, name, mostParameters: 1);

    private void AddMembers(Type level)
    {
        foreach (var field in level.GetFields(Instance | BindingFlags.DeclaredOnly))
            if (field.IsPublic || field.IsDefined(typeof(FromTemplateAttribute))) members.TryAdd(field.Name, new(field));
        foreach (var property in level.GetProperties(Instance | BindingFlags.DeclaredOnly))
        {
            if (property.GetIndexParameters().Length > 0 || property.GetMethod is not { } get) continue;
            if (!get.IsPublic && !property.IsDefined(typeof(FromTemplateAttribute))) continue;
            var member = new Member(property);
            var isFilled = property.SetMethod?.IsPublic == true || property.IsDefined(typeof(FromTemplateAttribute));
            if (isFilled || member.IsEvent || member.ItemType != null && !member.Type.IsArray) members.TryAdd(property.Name, member);
        }
    }
}
