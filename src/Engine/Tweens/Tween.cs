namespace Engine;

/// <summary>Animates a value of its object from a start to an end. An enabled tween plays when its object is shown.</summary>
public abstract class Tween : Component, IStep
{
    private float elapsed;

    /// <summary>The duration in seconds. With 0, the end is reached in the first step.</summary>
    public float Duration { get; set; } = 0.3f;

    public Curve Curve { get; set; } = Curve.EaseInOut;

    /// <summary>Whether the tween continues while the time scale is 0.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Whether the tween starts again at its end, without calling <see cref="Finished"/>.</summary>
    public bool Loops { get; set; }

    /// <summary>Called after the end value has been set. May start the tween again.</summary>
    public Action? Finished { get; set; }

    /// <summary>Sets the start value. The tween then plays from the start once it is enabled.</summary>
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

    /// <summary>Sets the start value, so that the object is already in this state when it is first drawn.</summary>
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

    /// <summary>Sets the value. 0 is the start and 1 the end, but a curve may go beyond both.</summary>
    protected abstract void Apply(float share);
}
