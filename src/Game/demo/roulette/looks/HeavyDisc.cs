using Brenmoor.Roulette.Game;
using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>
/// Makes the wheel look heavy. The visible disc follows the axis as if attached by a spring, and turns backwards a little before a spin.
/// </summary>
public sealed class HeavyDisc : Component, ILateStep
{
    /// <summary>How far the disc turns backwards before a spin, in degrees.</summary>
    private const float PullBack = 18;

    /// <summary>The stiffness of the spring at the start of a spin, its maximum, and its increase per second.</summary>
    /// <remarks>At the end of a spin, the spring must be stiff, so that the disc doesn't visibly lag behind the ticking sound.</remarks>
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

    /// <summary>Moves the disc exactly like a critically damped spring, which doesn't swing back and forth.</summary>
    private void MoveTo(float target, float time)
    {
        var (way, fade) = (angle - target, MathF.Exp(-spring * time));
        var push = speed + spring * way;
        angle = target + (way + push * time) * fade;
        speed = (speed - push * spring * time) * fade;
    }
}
