using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Animates the opening and closing of a window's panel. Only the drawing changes: positions and sizes are final from the start.
/// </summary>
public sealed class OpenEffect : Component, IStep
{
    public const float Seconds = 0.18f;

    /// <summary>How much an open window darkens the objects behind it, from 0 (not at all) to 1 (black).</summary>
    public const float Darkness = 0.78f;

    private const float SmallestScale = 0.86f;
    private float elapsed;
    private FadingPicture? fadingPicture;

    /// <summary>How long opening takes, in seconds. Closing takes equally long.</summary>
    public float Length { get; set; } = Seconds;

    /// <summary>Whether the panel grows when it opens and shrinks when it closes. Panels that fill the screen should only fade.</summary>
    public bool Grows { get; set; } = true;

    /// <summary>Whether the panel continues from its current transparency if it is shown again while it is fading out.</summary>
    public bool ResumesFade { get; set; }

    /// <summary>Whether the panel has finished opening.</summary>
    public bool IsOpen => Share >= 1;

    internal float Share => Math.Clamp(elapsed / Length, 0, 1);

    /// <summary>
    /// Returns how much a partly open window darkens the objects behind it, as a fraction of <see cref="Darkness"/>. This curve keeps the
    /// screen equally dark while one window replaces another.
    /// </summary>
    public static float Darkening(float share) => (1 - MathF.Pow(1 - Darkness, share)) / Darkness;

    /// <summary>
    /// Whether the panel fades along the curve of <see cref="Darkening"/>. Only panels that don't grow do. They also need the default
    /// duration, because the curve requires that the old and the new panel fade equally fast.
    /// </summary>
    private bool UsesDarkeningCurve => !Grows && Length == Seconds;

    internal float AlphaAt(float share) => UsesDarkeningCurve ? Darkening(share) : share;

    protected internal override void OnEnabled() => elapsed = fadingPicture?.EndEarly() ?? 0;

    protected internal override void OnDisabled()
    {
        if (elapsed <= 0 || Object.GetComponentInParents<Canvas>() is not { IsRunning: true } canvas) return;
        var picture = new FadingPicture(Object, World.Clock, this);
        if (ResumesFade) fadingPicture = picture;
        canvas.Fade(picture);
    }

    public void Step()
    {
        if (elapsed < Length) elapsed += World.Clock.UnscaledDelta;
    }

    /// <summary>Returns the view with the panel's current scale applied.</summary>
    internal Matrix3x2 Change(in Matrix3x2 view)
    {
        if (!Grows) return view;
        var middle = Vector2.Transform(new(Object.Position.X, Object.Position.Y), view);
        return view * Matrix3x2.CreateScale(float.Lerp(SmallestScale, 1, Curve.Overshoot.At(Share)), middle);
    }
}
