namespace Engine;

/// <summary>Holds an atlas in a template. Skeletons are drawn from this atlas.</summary>
public sealed class SpriteCollection : Component
{
    public Atlas? Atlas { get; set; }
}
