using System.Numerics;

namespace Engine.UI;

/// <summary>A window's panel grows and fades in when it is shown, and out when it is hidden: what it looked like last stays
/// on the canvas for that moment. Only the drawing changes; places and sizes are the final ones from the start.</summary>
public sealed class OpenEffect : Component, IStep
{
    public const float Seconds = 0.18f;

    /// <summary>Of what lies behind an open window; 1 is black.</summary>
    public const float Darkness = 0.78f;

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

    /// <summary>How far the darkness is when a window has come, or is left of one that goes. While one goes and another comes their shares
    /// add up to 1, and what lies behind stays equally dark.</summary>
    public static float Darkening(float share) => (1 - MathF.Pow(1 - Darkness, share)) / Darkness;

    /// <summary>Only what takes equally long can. A picture that covers the whole screen has a time of its own, and fades evenly.</summary>
    private bool KeepsStep => !Grows && Length == Seconds;

    internal float AlphaAt(float share) => KeepsStep ? Darkening(share) : share;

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
