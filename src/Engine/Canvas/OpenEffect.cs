namespace Engine.UI;

/// <summary>A window's panel grows and fades in when it is shown, and out when it is hidden: what it looked like last stays
/// on the canvas for that moment, while the panel itself is already gone.</summary>
[Needs(typeof(CanvasGroup))]
public sealed class OpenEffect : Component, IStep
{
    private const float Seconds = 0.18f;
    private const float SmallestScale = 0.86f;
    private float elapsed;

    protected internal override void OnEnabled()
    {
        elapsed = 0;
        Show();
    }

    protected internal override void OnDisabled()
    {
        if (elapsed > 0) Object.GetComponentInParents<Canvas>()?.Fade(new(Object, World.Clock));
    }

    public void Step()
    {
        if (elapsed >= Seconds) return;
        elapsed += World.Clock.UnscaledDelta;
        Show();
    }

    private void Show()
    {
        var share = Math.Clamp(elapsed / Seconds, 0, 1);
        var scale = float.Lerp(SmallestScale, 1, Curve.Overshoot.At(share));
        Object.LocalScale = new(scale, scale, 1);
        GetComponent<CanvasGroup>()!.Alpha = share;
    }
}
