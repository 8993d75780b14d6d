using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace Brenmoor.FX;

/// <summary>
/// Emits sprites that fly from one point to another, and destroys its object after the last arrival. Call <see cref="Init"/> before the first step.
/// </summary>
public sealed partial class ConvergingParticles2D : Component, IStep, IDrawable
{
    public Sprite? material;

    /// <summary>Whether all particles are drawn with a single call.</summary>
    public bool useInstancing;

    /// <summary>The time between two batches of particles, in seconds.</summary>
    public float emitInterval = 0.2f;

    /// <summary>The number of particles per batch. Must be above 0, because the effect would never end otherwise.</summary>
    public int emitCount = 1;

    /// <summary>How far the particles' random paths can stray from the straight line near the source and near the destination.</summary>
    public float emitRange = 10, attractionField = 3;

    public Vector2 scale = Vector2.One;

    /// <summary>The duration of the flight in seconds.</summary>
    public float lifeTime = 1.5f;

    /// <summary>The maximum number of full turns during the flight.</summary>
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

    /// <summary>Adds a callback that is called whenever a batch of particles is emitted.</summary>
    public void AddOnParticleEmitAction(Action action) => onParticleEmit += action;

    public void RemoveOnParticleEmitAction(Action action) => onParticleEmit -= action;

    /// <summary>Adds a callback that is called whenever a particle arrives.</summary>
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

        // Store the transforms for drawing, because `Calc` also moves the particle and must only be called once per frame.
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
        var rotations = World.CosmeticRandom.Range(-parameter.MaxRotations, parameter.MaxRotations);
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
        var (sin, cos) = MathF.SinCos(World.CosmeticRandom.Range(0, MathF.Tau));
        return new Vector3(cos, sin, 0) * (radius * MathF.Sqrt(World.CosmeticRandom.Range(0, 1)));
    }
}
