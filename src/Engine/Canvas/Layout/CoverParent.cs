namespace Engine.UI;

/// <summary>Scales its node, which keeps its size, so that it just covers the rectangle around it: for landscapes and all that
/// stands in them, on screens of any shape.</summary>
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
