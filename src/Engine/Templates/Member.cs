using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>A field or property of a component that templates can set.</summary>
internal sealed class Member
{
    private static readonly NullabilityInfoContext Nullability = new();
    private readonly FieldInfo? asField;
    private readonly PropertyInfo? asProperty;
    private readonly MethodInvoker? setter;

    public Member(MemberInfo info)
    {
        asField = info as FieldInfo;
        asProperty = info as PropertyInfo;
        setter = asProperty?.SetMethod is { } set ? MethodInvoker.Create(set) : null;
        Info = info;
        Type = asField?.FieldType ?? asProperty!.PropertyType;
        ItemType = Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>) ? Type.GenericTypeArguments[0]
            : Type.IsArray ? Type.GetElementType()
            : null;
    }

    public MemberInfo Info { get; }
    public string Name => Info.Name;

    /// <summary>The name in the form that templates use, with a lower-case first letter.</summary>
    public string WrittenName => char.ToLowerInvariant(Name[0]) + Name[1..];

    public Type Type { get; }

    /// <summary>The type of the items if the member is a list or array, otherwise null.</summary>
    public Type? ItemType { get; }

    public bool CanWrite => setter != null || asField is { IsInitOnly: false };

    public bool IsEvent => Type.IsAssignableTo(typeof(ITemplateEvent)) || Type.IsAssignableTo(typeof(Delegate));

    /// <summary>Whether the value of the member is an object or component of the template, or a list of them.</summary>
    public bool IsReference => IsLive(ItemType ?? Type);

    /// <summary>
    /// Whether the member is set automatically to a descendant element that has the member's name. Members of the engine's own components
    /// can only be set by attributes.
    /// </summary>
    public bool TakesNames => IsReference && Info.DeclaringType!.Namespace is not (nameof(Engine) or "Engine.UI");

    /// <summary>Whether a template must set this member. This applies only to non-nullable fields that hold a single object or component.</summary>
    public bool IsRequired =>
        asField != null && Type.IsAssignableTo(typeof(LiveObject)) && !Info.IsDefined(typeof(SetByCodeAttribute))
        && Nullability.Create(asField).WriteState == NullabilityState.NotNull;

    public object? Get(object target) => asField != null ? asField.GetValue(target) : asProperty!.GetValue(target);

    public void Set(object target, object? value)
    {
        if (setter != null) setter.Invoke(target, value);
        else asField!.SetValue(target, value);
    }

    /// <summary>Adds an item to the member's list or array. If the member is null, creates the list or array first.</summary>
    public void Add(object target, object? item)
    {
        if (Type.IsArray)
        {
            var old = (Array?)Get(target);
            var grown = Array.CreateInstance(ItemType!, (old?.Length ?? 0) + 1);
            old?.CopyTo(grown, 0);
            grown.SetValue(item, grown.Length - 1);
            Set(target, grown);
            return;
        }

        if (Get(target) is not IList list) Set(target, list = (IList)Activator.CreateInstance(Type)!);
        list.Add(item);
    }

    public static bool IsLive(Type type) => type.IsAssignableTo(typeof(LiveObject)) || type is { IsInterface: true, IsGenericType: false };
}
