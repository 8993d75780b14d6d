using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Makes a backdrop darker or lighter, in step with those of the windows that come or go meanwhile.</summary>
public sealed class DarknessTween : Tween
{
    // Shares of the darkness. A backdrop is dark unless it is told otherwise.
    private float from = 1, now = 1, to = 1;

    protected override void OnCreate()
    {
        (Enabled, IsUnscaled, Duration, Curve) = (false, true, OpenEffect.Seconds, Curve.Linear);
        PutToStart();
    }

    public void GoTo(float share, bool isSeen)
    {
        if (isSeen && share == to) return;
        // One that is still on its way begins anew with the next frame, like all others.
        Enabled = false;
        (from, to) = (isSeen ? now : share, share);
        PutToStart();
        Enabled = isSeen;
    }

    protected override void Apply(float share)
    {
        now = float.Lerp(from, to, share);
        GetComponent<Graphic>()!.Alpha = OpenEffect.Darkness * OpenEffect.Darkening(now);
    }
}
