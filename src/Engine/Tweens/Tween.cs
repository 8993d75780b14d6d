namespace Engine;

/// <summary>Moves one value of its object from a start to an end. Switched on it plays when its object is shown.</summary>
public abstract class Tween : Component, IStep
{
    private float elapsed;

    /// <summary>Seconds; with 0 the end is reached in the first step.</summary>
    public float Duration { get; set; } = 0.3f;

    public Curve Curve { get; set; } = Curve.EaseInOut;

    /// <summary>Goes on at time scale 0.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Starts over at the end, without a notice.</summary>
    public bool Loops { get; set; }

    /// <summary>Raised after the end value is set; it may start the tween again.</summary>
    public Action? Finished { get; set; }

    /// <summary>Sets the start value and waits there.</summary>
    public void PutToStart()
    {
        elapsed = 0;
        Apply(Curve.At(0));
    }

    /// <summary>Plays from the start.</summary>
    public void Play()
    {
        PutToStart();
        Enabled = true;
    }

    /// <summary>What is shown with a tween is seen at its start from the first picture on.</summary>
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

    /// <summary>0 is the start, 1 the end; a curve may go past both.</summary>
    protected abstract void Apply(float share);
}
