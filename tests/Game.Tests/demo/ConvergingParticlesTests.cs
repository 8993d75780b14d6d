/*
 * Checks the particle effect through two counters, one for emitted batches and one for arrived
 * particles. Launch adds the effect to a scene object, connects the counters and starts it. The
 * tests then advance the clock with Run and compare the counters and the state of the effect's
 * object.
 */
using System.Numerics;
using Brenmoor.FX;
using Engine;

namespace Karvex.Tests.Demo;

public class ConvergingParticlesTests : DemoFixture
{
    private int emitted, arrived;

    /// <summary>
    /// The emit callback counts batches and the arrive callback counts particles: 5 particles at 2
    /// per batch give 3 batches (2, 2 and 1) but 5 arrivals. With 0 particles neither is called,
    /// yet the effect must still destroy its object.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 5)]
    [InlineData(5, 2, 3)]
    [InlineData(0, 1, 0)]
    public void All_flying_particles_arrive_before_their_effect_is_destroyed(int count, int perBatch, int batches)
    {
        var effect = Launch(count, perBatch);
        Run(0.2 * batches + 0.15);
        Assert.Equal(batches, emitted);
        Run(2);
        Assert.Equal((batches, count), (emitted, arrived));
        Assert.True(effect.Object.IsDestroyed);
    }

    [Fact]
    public void Converging_particles_stand_still_while_the_game_is_paused()
    {
        var effect = Launch(3, 3);
        Run(0.3);
        World.Clock.TimeScale = 0;
        Run(5);
        Assert.Equal((1, 0, false), (emitted, arrived, effect.Object.IsDestroyed));
    }

    [Fact]
    public void A_flying_particle_ends_upright_at_its_destination()
    {
        // With a lifetime of one frame, the first Calc reaches the end of the path. The expected
        // matrix holds only scale and translation, so the 2.3 rotations must leave no turn behind.
        var param = new ConvergingParticles2D.Parameter { Src = Vector3.Zero, Dst = new(3, 4, 0), Scale = new(0.5f), LifeTime = Frame };
        World.Step(0);
        var particle = new ConvergingParticles2D.BezierParticle(param, World.Clock, new(-9, 1, 0), rotations: 2.3f);
        Assert.Equal(Matrix3x2.CreateScale(0.5f) * Matrix3x2.CreateTranslation(3, 4), particle.Calc());
        Assert.True(particle.IsDone);
        Assert.Equal(1, new ConvergingParticles2D.Particle(new(), World.Clock).Step());
    }

    private ConvergingParticles2D Launch(int count, int perBatch)
    {
        var effect = new SceneObject("coins").AddComponent<ConvergingParticles2D>(e => e.emitCount = perBatch);
        effect.AddOnParticleEmitAction(() => emitted++);
        effect.AddOnParticleArrivedAction(() => arrived++);
        effect.Init(Vector3.Zero, new(3, 4, 0), count);
        return effect;
    }
}
