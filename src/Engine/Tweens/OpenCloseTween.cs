using System.Numerics;

namespace Engine;

/// <summary>Moves and scales its object between a closed and an open state. On a canvas, positions are relative to the anchors.</summary>
public sealed class OpenCloseTween : Component, IStep, IChangesScale
{
    private float direction;

    public Vector3 ClosedPosition { get; set; }
    public Vector3 OpenPosition { get; set; }
    public Vector3 ClosedScale { get; set; } = Vector3.One;
    public Vector3 OpenScale { get; set; } = Vector3.One;
    public Vector3 FinalScale => OpenScale;

    /// <summary>The time from fully closed to fully open, or back, in seconds.</summary>
    public float Duration { get; set; } = 0.3f;

    public Curve Curve { get; set; } = Curve.EaseInOut;
    public bool IsUnscaled { get; set; }

    /// <summary>Called when the object has finished opening. Not called if the object was already open.</summary>
    public Action? Opened { get; set; }

    public Action? Closed { get; set; }

    /// <summary>Whether the object is open or opening.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The current state, from 0 (closed) to 1 (open).</summary>
    public float Point { get; private set; }

    public void Open() => Go(true);

    public void Close() => Go(false);

    public void Toggle() => Go(!IsOpen);

    /// <summary>Sets the state immediately and without a callback. Values outside the range are clamped.</summary>
    public void JumpTo(float point)
    {
        Point = float.IsNaN(point) ? 0 : Math.Clamp(point, 0, 1);
        direction = 0;
        IsOpen = Point >= 1 || IsOpen && Point > 0;
        Apply();
    }

    public void Step()
    {
        var delta = IsUnscaled ? World.Clock.UnscaledDelta : World.Clock.Delta;
        if (direction == 0 || delta == 0) return;
        Point = Duration <= 0 ? (direction > 0 ? 1 : 0) : Math.Clamp(Point + direction * delta / Duration, 0, 1);
        Apply();
        if (Point != (direction > 0 ? 1 : 0)) return;
        var notice = direction > 0 ? Opened : Closed;
        direction = 0;
        notice?.Invoke();
    }

    private void Go(bool open)
    {
        IsOpen = open;
        direction = Point == (open ? 1 : 0) ? 0 : open ? 1 : -1;
    }

    private void Apply()
    {
        var share = Curve.At(Point);
        Object.PutAt(Vector3.Lerp(ClosedPosition, OpenPosition, share));
        Object.LocalScale = Vector3.Lerp(ClosedScale, OpenScale, share);
    }
}
