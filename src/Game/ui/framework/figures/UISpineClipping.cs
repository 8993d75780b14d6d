using System.Numerics;
using Engine;

namespace Karvex.UI;

/// <summary>Figures of the world show only within this area of a window.</summary>
public sealed class UISpineClipping : Component
{
    public float width;
    public float height;

    [SetByCode]
    public SpriteRenderer? spriteRenderer;

    /// <summary>The size that was applied.</summary>
    public Vector2 initSize;
}
