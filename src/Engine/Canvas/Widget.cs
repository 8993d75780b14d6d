namespace Engine.UI;

/// <summary>
/// A component that needs a rectangle. In a template, each widget element creates a new object, while other components are added to the
/// enclosing object.
/// </summary>
public abstract class Widget : Component
{
    /// <summary>The rectangle of the widget's object.</summary>
    public RectNode Rect => Object.Rect
        ?? throw new InvalidOperationException($"{Object} has no rectangle, but carries a {GetType().Name}.");
}
