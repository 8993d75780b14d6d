namespace Engine.UI;

/// <summary>A component of a rectangle node. In a template its element makes a node of its own.</summary>
public abstract class Widget : Component
{
    /// <summary>The rectangle it lives in.</summary>
    public RectNode Rect => Object.Rect
        ?? throw new InvalidOperationException($"{Object} has no rectangle, but carries a {GetType().Name}.");
}
