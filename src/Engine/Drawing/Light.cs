namespace Engine;

/// <summary>Tints all lit objects while it is shown. Several lights add up. Without a light, objects keep their own colours.</summary>
public sealed class Light : Component
{
    /// <summary>The colour of the light. Alpha is its strength.</summary>
    public Color Color { get; set; } = Color.White;

    protected internal override void OnEnabled() => World.Service<Renderer>().Lights.Add(this);

    protected internal override void OnDisabled() => World.Service<Renderer>().Lights.Remove(this);
}
