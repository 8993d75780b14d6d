namespace Engine.UI;

/// <summary>
/// A component that arranges its children or sets its own size. Layouts run every frame while they are shown, inner ones first, so
/// they must cost almost nothing if nothing has changed.
/// </summary>
public interface ILayout
{
    void Arrange();
}

public static class Layouts
{
    /// <summary>Runs the layouts of the object and its active descendants immediately.</summary>
    public static void Rebuild(this SceneObject node)
    {
        if (!node.IsActive || !node.HasLayouts) return;
        for (var i = 0; i < node.Children.Count; i++) node.Children[i].Rebuild();
        foreach (var layout in node.Layouts)
            if (((Component)layout).Enabled) layout.Arrange();
    }
}
