namespace Engine;

/// <summary>Carries an atlas on a template, for skeletons that are drawn from it.</summary>
public sealed class SpriteCollection : Component
{
    public Atlas? Atlas { get; set; }
}
