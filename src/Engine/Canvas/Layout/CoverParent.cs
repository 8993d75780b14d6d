namespace Engine.UI;

/// <summary>
/// Scales its object to cover the parent's whole rectangle. Only the scale changes, so the children keep their local positions.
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
