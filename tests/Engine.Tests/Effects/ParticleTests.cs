/*
 * Checks when and where particles are drawn. Play creates an effect with a one-pixel sprite, and
 * Step runs one frame of 0.1 seconds and returns the centres that the Recorder collected from the
 * draw calls. The fixed seed makes runs repeatable.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Effects;

public class ParticleTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
    private readonly Recorder graphics = new();

    public ParticleTests()
    {
        world.Service<Renderer>().Painter = new(graphics);
        // Showing 540 units above and below the centre makes one unit one pixel, so the settings
        // can be compared with screen positions directly.
        new SceneObject("camera").AddComponent<Camera>(camera => camera.OrthographicSize = 540);
    }

    [Fact]
    public void Particles_appear_after_their_delay_and_disappear_after_their_lifetime()
    {
        var system = Play(new() { Delay = 0.25f, Rate = 0, Burst = 3, Duration = 0.1f, Life = 0.3f });
        // The third step reaches 0.3 seconds, the first time past the delay of 0.25. A life of 0.3
        // seconds then lasts for three frames.
        Assert.Equal([0, 0, 3, 3, 3, 0], Enumerable.Range(0, 6).Select(_ => Step().Count));
        Assert.False(system.IsAlive);
    }

    [Fact]
    public void A_looping_particle_effect_repeats_without_a_gap()
    {
        Play(new() { Rate = 0, Burst = 2, Duration = 0.5f, Life = 0.5f, Loops = true });
        // A round lasts as long as a particle lives, so the old pair must vanish in the very frame
        // in which the new one appears. A count of 0 or 4 would show a gap or an overlap. The 40
        // frames cover 8 rounds.
        for (var i = 0; i < 40; i++) Assert.Equal(2, Step().Count);
    }

    [Fact]
    public void Evenly_spaced_particles_orbit_the_centre()
    {
        Play(new()
        {
            Rate = 0, Burst = 4, Life = 10, Speed = 0, Place = ParticlePlace.Spaced, Width = 200, Height = 200, Tilt = 0.5f, Orbit = 900,
        });
        // The radius is 200 / 2 = 100, and the tilt halves it vertically to 50. At 900 degrees per
        // second a frame turns the particles by 90, so each takes the place of the next.
        Assert.Equal([(100, 0), (0, 50), (-100, 0), (0, -50)], Step());
        Assert.Equal([(0, 50), (-100, 0), (0, -50), (100, 0)], Step());
    }

    [Fact]
    public void Particles_fade_in_and_out_with_their_window()
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<UI.Canvas>(it => it.Camera = world.Scenes.FindComponent<Camera>());
        var window = new SceneObject("window", canvas);
        window.AddComponent<OpenEffect>(effect => effect.Length = 0.5f);
        var system = Play(new() { Rate = 0, Burst = 1, Life = 10, Speed = 0 }, window);
        system.IsInCanvas = true;
        var alphas = new List<uint>();
        for (var i = 0; i < 12; i++)
        {
            // The window needs 0.5 seconds to close, so it must still be drawn for a while after
            // it was made inactive.
            if (i == 7) window.IsActive = false;
            Step();
            alphas.Add(graphics.Alpha);
        }

        // Equal to its own sorted values without duplicates means strictly rising. The same check
        // below, in reverse, demands that alpha falls in each frame from 255 to 0.
        Assert.Equal(alphas[..5].Order().Distinct(), alphas[..5]);
        Assert.Equal(255u, alphas[6]);
        Assert.Equal(alphas[6..].OrderDescending().Distinct(), alphas[6..]);
        Assert.Equal(0u, alphas[^1]);
    }

    /// <summary>
    /// Adds the sprite to the given settings, so a test passes new ones for each effect.
    /// </summary>
    private ParticleSystem Play(ParticleSettings settings, SceneObject? parent = null)
    {
        settings.Sprites.Add(new("dot", new Texture("dot", 1, 1, () => new byte[4]), 0, 0, 1, 1));
        return new SceneObject("effect", parent).AddComponent<ParticleSystem>(it => it.Settings = settings);
    }

    /// <summary>Runs a frame, and returns the centres of the drawn pictures relative to the centre of the screen.</summary>
    private List<(int X, int Y)> Step()
    {
        graphics.Middles.Clear();
        // If nothing is drawn in this frame, alpha reads as 0 and not as the value of the last
        // frame.
        graphics.Alpha = 0;
        world.Step(0);
        return [.. graphics.Middles.Select(at => ((int)MathF.Round(at.X - 960), (int)MathF.Round(at.Y - 540)))];
    }

    private sealed class Recorder : IGraphics
    {
        public List<Vector2> Middles { get; } = [];

        /// <summary>The alpha of the picture that was drawn last, from 0 to 255.</summary>
        public uint Alpha { get; set; }

        public void Clear(Color color) { }

        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
        {
            // The array may be longer than what is drawn, so the last vertex is found from the
            // number of quads. Alpha is in the highest 8 bits of the colour.
            Alpha = vertices[quads * 4 - 1].Color >> 24;
            // A quad has four vertices. The middle between two opposite corners is its centre,
            // even if it is rotated.
            for (var i = 0; i < quads; i++) Middles.Add((vertices[i * 4].Position + vertices[i * 4 + 2].Position) / 2);
        }
    }
}
