namespace Engine;

/// <summary>
/// Refers to the atlas with the pictures of skeletons. The game finds this atlas by loading the template that contains the component.
/// </summary>
public sealed class SpriteCollection : Component
{
    public Atlas? Atlas { get; set; }
}
