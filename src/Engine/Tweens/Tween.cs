namespace Engine;

/// <summary>Animates a property of its object from a start value to an end value while the object is shown. Disables itself at the end.</summary>
public abstract class Tween : Component, IStep
{
    private float elapsed;

    /// <summary>The duration in seconds. If it is 0, the tween reaches its end in the first step.</summary>
    public float Duration { get; set; } = 0.3f;

    public Curve Curve { get; set; } = Curve.EaseInOut;

    /// <summary>Whether the tween ignores the time scale, and therefore also plays while game time is paused.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Whether the tween starts again at its end, without calling <see cref="Finished"/>. Ignored if the duration is 0.</summary>
    public bool Loops { get; set; }

    /// <summary>Called after the end value was set. The handler may start the tween again.</summary>
    public Action? Finished { get; set; }

    /// <summary>Sets the start value. If the tween is enabled, it plays again from the start.</summary>
    public void PutToStart()
    {
        elapsed = 0;
        Apply(Curve.At(0));
    }

    /// <summary>Plays the tween from its start.</summary>
    public void Play()
    {
        PutToStart();
        Enabled = true;
    }

    /// <summary>Sets the start value if the tween hasn't begun yet, because the object may be drawn before the tween's first step.</summary>
    protected internal override void OnEnabled()
    {
        if (elapsed == 0) Apply(Curve.At(0));
    }

    public void Step()
    {
        var delta = IsUnscaled ? World.Clock.UnscaledDelta : World.Clock.Delta;
        if (delta == 0) return;
        elapsed += delta;
        if (elapsed < Duration)
        {
            Apply(Curve.At(elapsed / Duration));
            return;
        }

        Apply(Curve.At(1));
        if (Loops && Duration > 0)
        {
            elapsed %= Duration;
            return;
        }

        Enabled = false;
        Finished?.Invoke();
    }

    /// <summary>
    /// Sets the animated property. <paramref name="share"/> is 0 for the start value and 1 for the end value. Some curves go beyond both.
    /// </summary>
    protected abstract void Apply(float share);
}
