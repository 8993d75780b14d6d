using System.Numerics;
using Engine;
using LibraryMath = Brenmoor.System.Math;

namespace Brenmoor.FX;

public sealed partial class ConvergingParticles2D
{
    /// <summary>The values that all particles of an effect share.</summary>
    public sealed class Parameter
    {
        public Vector3 Src { get; set; }
        public Vector3 Dst { get; set; }
        public Vector2 Scale { get; set; }
        public int MaxParticles { get; set; }
        public float LifeTime { get; set; }
        public float MaxRotations { get; set; }
    }

    public class Particle(Parameter param, Clock clock)
    {
        private float elapsedTime;

        public Parameter Param { get; } = param;

        public bool IsDone => Param.LifeTime <= elapsedTime;

        /// <summary>Moves the particle forward by one frame. Returns the completed fraction of its flight, which can slightly exceed 1.</summary>
        public float Step()
        {
            elapsedTime += clock.Delta;
            return Param.LifeTime <= 0 ? 1 : elapsedTime / Param.LifeTime;
        }

        /// <summary>Returns the particle's transform. Overrides must call <see cref="Step"/>, which moves the particle.</summary>
        public virtual Matrix3x2 Calc() => Matrix3x2.Identity;

        /// <summary>Returns the particle's transform. The particle rotates steadily and is upright when it arrives.</summary>
        protected Matrix3x2 Place(Vector3 position, float t, float rotations) =>
            Matrix3x2.CreateScale(Param.Scale) * Matrix3x2.CreateRotation((1 - t) * rotations * MathF.Tau)
            * Matrix3x2.CreateTranslation(position.X, position.Y);
    }

    public sealed class BezierParticle(Parameter param, Clock clock, Vector3 cp, float rotations) : Particle(param, clock)
    {
        public override Matrix3x2 Calc()
        {
            var t = Step();
            return Place(LibraryMath.CalcBezierPoint(Param.Src, cp, Param.Dst, t), t, rotations);
        }
    }

    public sealed class QuadraticParticle(Parameter param, Clock clock, Vector3 cp0, Vector3 cp1, float rotations) : Particle(param, clock)
    {
        public override Matrix3x2 Calc()
        {
            var t = Step();
            return Place(LibraryMath.CalcBezierPoint(Param.Src, cp0, cp1, Param.Dst, t), t, rotations);
        }
    }
}
