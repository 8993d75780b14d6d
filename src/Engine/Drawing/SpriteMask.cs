using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangular opening for masked objects (see <see cref="IDrawable.IsMasked"/>). Has the size of its object's sprite, or 1 x 1 units if
/// the object has no sprite.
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
