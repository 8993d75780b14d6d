using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Looks;

/// <summary>Enlarges its object for a moment whenever the watched text changes.</summary>
public sealed class Hop : Component, IStep
{
    private const float Height = 0.35f, Seconds = 0.18f;

    public Label watched = null!;
    private string? last;
    private float left;

    public void Step()
    {
        // The first step only records the text. A change with 0.09 s or more left is ignored, so a
        // fast counter can't keep restarting the hop before its peak.
        if (last != null && last != watched.Text && left < Seconds / 2) left = Seconds;
        last = watched.Text;
        left = Math.Max(0, left - World.Clock.UnscaledDelta);
        // Half a sine wave: 1 at 0.18 s left, 1.35 at 0.09 s, and 1 again at 0.
        var scale = 1 + Height * MathF.Sin(left / Seconds * MathF.PI);
        Object.LocalScale = new(scale, scale, 1);
    }
}
