namespace Engine;

/// <summary>Lets a template set a member that isn't public.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FromTemplateAttribute : Attribute;

/// <summary>Marks a member that is set by code, so that templates don't need an element with its name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetByCodeAttribute : Attribute;

/// <summary>Lists the components that a template adds to the same object before this component.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

/// <summary>An event for which a template can name a handler.</summary>
public interface ITemplateEvent
{
    /// <summary>The handlers that templates have bound. They are bound again when the object is cloned.</summary>
    IEnumerable<Delegate> BoundHandlers { get; }

    /// <summary>Adds a handler: an <see cref="Action"/> without parameters, or with the event's argument.</summary>
    void Bind(Delegate handler);
}
