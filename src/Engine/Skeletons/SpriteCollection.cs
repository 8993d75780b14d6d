namespace Engine;

/// <summary>The atlas with the pictures of skeletons. The game finds it by loading the template that contains this component.</summary>
public sealed class SpriteCollection : Component
{
    public Atlas? Atlas { get; set; }
}
