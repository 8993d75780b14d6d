namespace Engine;

/// <summary>
/// Tints sprites whose <see cref="SpriteRenderer.IsLit"/> is set. Several lights add up. Without a light, sprites keep their own colours.
/// </summary>
public sealed class Light : Component
{
    /// <summary>The colour of the light. Its alpha is the strength of the light.</summary>
    public Color Color { get; set; } = Color.White;

    protected internal override void OnEnabled() => World.Service<Renderer>().Lights.Add(this);

    protected internal override void OnDisabled() => World.Service<Renderer>().Lights.Remove(this);
}
