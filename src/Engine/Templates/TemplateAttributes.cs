namespace Engine;

/// <summary>Lets a template fill a member that is not public.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FromTemplateAttribute : Attribute;

/// <summary>A member that code fills: a template without an element of that name is complete.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetByCodeAttribute : Attribute;

/// <summary>Components that a template adds to the same object before this one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

/// <summary>An event whose handler a template can name.</summary>
public interface ITemplateEvent
{
    /// <summary>What templates have bound, for copies.</summary>
    IEnumerable<Delegate> BoundHandlers { get; }

    /// <summary>Takes an <see cref="Action"/> or an action with the event's argument.</summary>
    void Bind(Delegate handler);
}
