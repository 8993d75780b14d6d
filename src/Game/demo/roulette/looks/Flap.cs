using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>The wheel's pointer. Each peg of the disc pushes the pointer aside, and it then swings back.</summary>
public sealed class Flap : Component, ILateStep
{
    private const float Degrees = 24;

    /// <summary>The distance over which a peg pushes the pointer, as a fraction of the distance between two pegs.</summary>
    private const float Touch = 0.2f;

    private const float Stiffness = 1600, Damping = 16, LongestStep = 1 / 60f;

    public SceneObject disc = null!;
    public int pegs = 8;
    private float bend, speed, before;

    public void LateStep()
    {
        var turn = disc.Rotation * pegs / 360;
        var isForward = turn > before;
        before = turn;
        var touch = (turn - MathF.Floor(turn) - 1 + Touch) / Touch * Degrees;
        var time = Math.Min(World.Clock.Delta, LongestStep);
        speed -= (bend * Stiffness + speed * Damping) * time;
        bend += speed * time;
        if (isForward && touch > bend) (bend, speed) = (touch, 0);
        Object.LocalRotation = -bend;
    }
}
