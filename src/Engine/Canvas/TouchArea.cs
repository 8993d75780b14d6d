namespace Engine.UI;

/// <summary>Catches touches over its rectangle and draws nothing.</summary>
public class TouchArea : Graphic
{
    protected override void Build(Mesh mesh) { }
}
