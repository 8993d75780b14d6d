namespace Engine;

/// <summary>Holds the atlas that contains the pictures for the skeletons in a template.</summary>
public sealed class SpriteCollection : Component
{
    public Atlas? Atlas { get; set; }
}
