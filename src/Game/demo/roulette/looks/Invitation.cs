using Brenmoor.Roulette.Game;
using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>Makes the spin button pulse while the game waits for a tap, and shrinks the button while the wheel is busy.</summary>
public sealed class Invitation : Component, IStep
{
    private const float Speed = 8;
    private float waiting;

    public void Step()
    {
        var isWaiting = Manager.Instance is { state: Manager.State.Idle };
        waiting += ((isWaiting ? 1 : 0) - waiting) * Math.Min(1, Speed * World.Clock.Delta);
        var scale = 0.92f + waiting * (0.08f + 0.03f * MathF.Sin((float)(World.Clock.Time % 1000) * 4));
        Object.LocalScale = new(scale, scale, 1);
    }
}
