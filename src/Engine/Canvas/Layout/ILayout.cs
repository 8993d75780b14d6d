namespace Engine.UI;

/// <summary>Places its children or sizes itself. Runs every frame while shown, inner ones first; it must cost next to
/// nothing when all is in place.</summary>
public interface ILayout
{
    void Arrange();
}

public static class Layouts
{
    /// <summary>Brings the node and everything shown below it into place at once.</summary>
    public static void Rebuild(this SceneObject node)
    {
        if (!node.IsActive || !node.HasLayouts) return;
        for (var i = 0; i < node.Children.Count; i++) node.Children[i].Rebuild();
        foreach (var layout in node.Layouts)
            if (((Component)layout).Enabled) layout.Arrange();
    }
}
