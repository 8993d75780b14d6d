namespace Engine.UI;

/// <summary>A component that arranges its children or sets its own size.</summary>
public interface ILayout
{
    /// <summary>
    /// Called every frame while the object is visible, for inner layouts first. Must cost almost nothing if nothing has changed.
    /// </summary>
    void Arrange();
}

public static class Layouts
{
    /// <summary>Runs the layouts of the object and its active descendants immediately, without waiting for the end of the frame.</summary>
    public static void Rebuild(this SceneObject node)
    {
        if (!node.IsActive || !node.HasLayouts) return;
        for (var i = 0; i < node.Children.Count; i++) node.Children[i].Rebuild();
        foreach (var layout in node.Layouts)
            if (((Component)layout).Enabled) layout.Arrange();
    }
}
