using System.Numerics;

namespace Engine.UI;

/// <summary>A window's panel grows and fades in when it is shown, and out when it is hidden: what it looked like last stays
/// on the canvas for that moment. Only the drawing changes; places and sizes are the final ones from the start.</summary>
public sealed class OpenEffect : Component, IStep
{
    public const float Seconds = 0.18f;

    private const float SmallestScale = 0.86f;
    private float elapsed;
    private FadingPicture? going;

    /// <summary>How long it takes to come, and to go.</summary>
    public float Length { get; set; } = Seconds;

    /// <summary>Off for what fills the screen: it only fades.</summary>
    public bool Grows { get; set; } = true;

    /// <summary>On for what is often shown again at once: as long as it is still going, it comes back from there.</summary>
    public bool Stays { get; set; }

    /// <summary>It has come wholly.</summary>
    public bool IsOpen => Share >= 1;

    internal float Share => Math.Clamp(elapsed / Length, 0, 1);

    protected internal override void OnEnabled() => elapsed = going?.CallBack() ?? 0;

    protected internal override void OnDisabled()
    {
        if (elapsed <= 0 || Object.GetComponentInParents<Canvas>() is not { IsRunning: true } canvas) return;
        var picture = new FadingPicture(Object, World.Clock, this);
        if (Stays) going = picture;
        canvas.Fade(picture);
    }

    public void Step()
    {
        if (elapsed < Length) elapsed += World.Clock.UnscaledDelta;
    }

    /// <summary>The view as it is for this panel.</summary>
    internal Matrix3x2 Change(in Matrix3x2 view)
    {
        if (!Grows) return view;
        var middle = Vector2.Transform(new(Object.Position.X, Object.Position.Y), view);
        return view * Matrix3x2.CreateScale(float.Lerp(SmallestScale, 1, Curve.Overshoot.At(Share)), middle);
    }
}
