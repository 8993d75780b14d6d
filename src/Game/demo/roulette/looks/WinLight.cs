using Brenmoor.Roulette.Game;
using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Looks;

/// <summary>Makes the winning wedge of the wheel flash.</summary>
public sealed class WinLight : Component, IStep
{
    private float lit;

    public void Step()
    {
        // Covers the wheel's pause and the reward after it, so the flashing continues without a
        // restart.
        var isWon = Manager.Instance is { wheel.state: Wheel.State.Finish } or { state: Manager.State.Reward };
        lit = isWon ? lit + World.Clock.Delta : 0;
        // Starts dark, and is first fully lit after about 0.26 s (pi / 12).
        GetComponent<Image>()!.Alpha = isWon ? 0.5f - 0.5f * MathF.Cos(lit * 12) : 0;
    }
}
