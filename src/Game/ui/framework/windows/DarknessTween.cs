using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Makes a backdrop darker or lighter, in step with the backdrops of windows that open or close at the same time.</summary>
public sealed class DarknessTween : Tween
{
    // The darkness at the start, now and at the end of the tween, from 0 to 1. Backdrops are dark by default.
    private float from = 1, now = 1, to = 1;

    protected override void OnCreate()
    {
        (Enabled, IsUnscaled, Duration, Curve) = (false, true, OpenEffect.Seconds, Curve.Linear);
        PutToStart();
    }

    public void GoTo(float share, bool isSeen)
    {
        if (isSeen && share == to) return;
        // Disable the tween even if it is enabled again below. This delays its start to the next frame, when other backdrops start as well.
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
