namespace Engine.UI;

/// <summary>An invisible widget that catches touches on its rectangle.</summary>
public class TouchArea : Graphic
{
    protected override void Build(Mesh mesh) { }
}
