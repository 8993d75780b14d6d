using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangular opening through which masked objects are visible (see <see cref="IDrawable.IsMasked"/>). The opening is as large as the
/// sprite on the same object. Without a sprite, it is one unit wide and high.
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
