using Brenmoor.Roulette.Game;
using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>Gives the wheel weight: what is seen of it hangs on its axis as on a spring. Before a spin it is pulled back to where
/// the axis will begin, and a little further.</summary>
public sealed class HeavyDisc : Component, ILateStep
{
    /// <summary>Degrees.</summary>
    private const float PullBack = 18;

    /// <summary>How hard the spring is, per second: soft at the start, and so hard in the end that the ticks are heard when
    /// they are seen.</summary>
    private const float SoftSpring = 7, HardSpring = 60, Hardening = 30;

    public Wheel wheel = null!;
    private float axis, aim, angle, speed, spring = SoftSpring;

    public void LateStep()
    {
        var isWaiting = wheel.state == Wheel.State.WaitSpin;
        if (isWaiting) (axis, aim, spring) = (0, MathF.Round(angle / 360) * 360, SoftSpring);
        else Follow();
        MoveTo(isWaiting ? aim - PullBack : aim, World.Clock.Delta);
        Object.LocalRotation = angle - wheel.spinAxis.LocalRotation;
    }

    private void Follow()
    {
        aim += MathF.IEEERemainder(wheel.spinAxis.LocalRotation - axis, 360);
        axis = wheel.spinAxis.LocalRotation;
        spring = Math.Min(HardSpring, spring + Hardening * World.Clock.Delta);
    }

    /// <summary>The exact movement of a spring that never swings past its aim.</summary>
    private void MoveTo(float target, float time)
    {
        var (way, fade) = (angle - target, MathF.Exp(-spring * time));
        var push = speed + spring * way;
        angle = target + (way + push * time) * fade;
        speed = (speed - push * spring * time) * fade;
    }
}
