namespace Engine;

/// <summary>Colours all that is lit while it is shown. Several add up; without any, things are seen in their own colours.</summary>
public sealed class Light : Component
{
    /// <summary>Alpha is the strength.</summary>
    public Color Color { get; set; } = Color.White;

    protected internal override void OnEnabled() => World.Service<Renderer>().Lights.Add(this);

    protected internal override void OnDisabled() => World.Service<Renderer>().Lights.Remove(this);
}
