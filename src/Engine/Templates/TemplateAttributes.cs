namespace Engine;

/// <summary>Allows templates to set a member that isn't public.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FromTemplateAttribute : Attribute;

/// <summary>Marks a member that is set by code. Templates don't need to contain an element with its name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetByCodeAttribute : Attribute;

/// <summary>Lists other components that a component needs on its object. Templates add them before the component.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

/// <summary>An event whose handlers can be set in a template.</summary>
public interface ITemplateEvent
{
    /// <summary>The handlers that were set in a template. When the object is cloned, these handlers are copied.</summary>
    IEnumerable<Delegate> BoundHandlers { get; }

    /// <summary>Adds a handler, which has either no parameter or one for the argument of the event.</summary>
    void Bind(Delegate handler);
}
