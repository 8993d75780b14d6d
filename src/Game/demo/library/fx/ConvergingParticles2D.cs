using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace Brenmoor.FX;

/// <summary>Lets sprites burst out around one point and fly to another, in game time. It reports each arrival and destroys its
/// object after the last. <see cref="Init"/> must be called before its first step.</summary>
public sealed partial class ConvergingParticles2D : Component, IStep, IDrawable
{
    public Sprite? material;

    /// <summary>Draws all particles with one call.</summary>
    public bool useInstancing;

    /// <summary>Seconds from batch to batch, and how many particles each has: at least 1, or the effect never ends.</summary>
    public float emitInterval = 0.2f;

    public int emitCount = 1;

    /// <summary>How far around the source they burst out, and around the destination they swing in; with 0 they come straight.</summary>
    public float emitRange = 10, attractionField = 3;

    public Vector2 scale = Vector2.One;

    /// <summary>Seconds of flight.</summary>
    public float lifeTime = 1.5f;

    /// <summary>Full turns in the air.</summary>
    public float maxRotations = 3;

    private readonly List<Particle> particles = [];
    private readonly List<Matrix3x2> matrices = [];
    private Parameter parameter = new();
    private float elapsedTime;
    private int counter;
    private Action? onParticleEmit, onParticleArrived;

    public Vector3 Destination => parameter.Dst;

    public SortingLayer SortingLayer { get; set; } = SortingLayer.OverUI;

    public int SortingOrder { get; set; }

    public void Init(Vector3 src, Vector3 dst, int maxParticles) => parameter = new Parameter
    {
        Src = src,
        Dst = dst,
        MaxParticles = maxParticles,
        LifeTime = lifeTime,
        Scale = scale,
        MaxRotations = maxRotations,
    };

    /// <summary>Called once for each batch.</summary>
    public void AddOnParticleEmitAction(Action action) => onParticleEmit += action;

    public void RemoveOnParticleEmitAction(Action action) => onParticleEmit -= action;

    /// <summary>Called once for each particle.</summary>
    public void AddOnParticleArrivedAction(Action action) => onParticleArrived += action;

    public void RemoveOnParticleArrivedAction(Action action) => onParticleArrived -= action;

    public void Step()
    {
        if (counter < parameter.MaxParticles) Emit();
        else if (particles.Count == 0)
        {
            Object.Destroy();
            return;
        }

        // A particle's time moves on with this call, so it comes once a frame however often the particle is drawn.
        matrices.Clear();
        foreach (var particle in particles) matrices.Add(particle.Calc());
        ReportArrivals();
    }

    public void Draw(Painter painter)
    {
        if (material == null || matrices.Count == 0) return;
        var all = CollectionsMarshal.AsSpan(matrices);
        if (useInstancing) painter.Squares(material, all);
        else for (var i = 0; i < all.Length; i++) painter.Squares(material, all.Slice(i, 1));
    }

    private void Emit()
    {
        elapsedTime += World.Clock.Delta;
        if (elapsedTime < emitInterval) return;
        for (var i = 0; i < emitCount && counter < parameter.MaxParticles; i++, counter++) particles.Add(Make());
        elapsedTime = 0;
        onParticleEmit?.Invoke();
    }

    private Particle Make()
    {
        var start = parameter.Src + PointInCircle(emitRange);
        var rotations = World.Looks.Range(-parameter.MaxRotations, parameter.MaxRotations);
        return attractionField > 0
            ? new QuadraticParticle(parameter, World.Clock, start, parameter.Dst + PointInCircle(attractionField), rotations)
            : new BezierParticle(parameter, World.Clock, start, rotations);
    }

    private void ReportArrivals()
    {
        for (var i = 0; i < particles.Count; i++)
        {
            if (!particles[i].IsDone) continue;
            particles.RemoveAt(i--);
            onParticleArrived?.Invoke();
        }
    }

    private Vector3 PointInCircle(float radius)
    {
        var (sin, cos) = MathF.SinCos(World.Looks.Range(0, MathF.Tau));
        return new Vector3(cos, sin, 0) * (radius * MathF.Sqrt(World.Looks.Range(0, 1)));
    }
}
