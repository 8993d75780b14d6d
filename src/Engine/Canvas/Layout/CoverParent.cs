namespace Engine.UI;

/// <summary>
/// Scales its object so that it just covers the parent's rectangle. The object keeps its size in local units, so a landscape and everything
/// in it fill screens of any aspect ratio.
/// </summary>
public sealed class CoverParent : Component, ILayout
{
    protected internal override void OnEnabled() => Arrange();

    public void Arrange()
    {
        if (Object.Rect is not { Width: > 0, Height: > 0 } rect || Object.Parent?.Rect is not { } around) return;
        var scale = Math.Max(around.Width / rect.Width, around.Height / rect.Height);
        if (Object.LocalScale.X != scale) Object.LocalScale = new(scale);
    }
}
