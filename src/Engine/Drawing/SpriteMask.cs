using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle inside which masked objects are visible (see <see cref="IDrawable.IsMasked"/>). Has the size of its object's sprite. Without
/// a sprite, all sides are 1 unit long.
/// </summary>
public sealed class SpriteMask : Component
{
    protected internal override void OnEnabled() => World.Service<Renderer>().Masks.Add(this);

    protected internal override void OnDisabled() => World.Service<Renderer>().Masks.Remove(this);

    internal ClipArea AreaIn(in Matrix3x2 view)
    {
        var size = GetComponent<SpriteRenderer>()?.Sprite is { } sprite ? sprite.Size / sprite.PixelsPerUnit : Vector2.One;
        return ClipArea.Of(-size / 2, size / 2, Object.ToWorld * view);
    }
}
