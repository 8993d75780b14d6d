/*
 * Simulates particles in a pool of structs whose first count slots are alive and whose order
 * doesn't matter. Play resets the state and sizes the pool, so nothing is emitted before it runs.
 * Step then moves and removes the existing particles through Fly and creates new ones through Emit
 * and Make. Positions stay in the object's local space without tilt; PlaceOf and ColorOf turn them
 * into a matrix and a colour for both Draw methods, of which one serves the world and the other a
 * canvas.
 */
using System.Numerics;
using Engine.UI;

namespace Engine;

/// <summary>A particle effect, which runs in game time. Effects are only decoration, so game logic must not wait for their end.</summary>
public sealed class ParticleSystem : Component, IStep, IDrawable, IPictured
{
    private Particle[] particles = [];
    private int count;
    /// <summary>
    /// Seconds since the current loop began. It is negative during the delay.
    /// </summary>
    private float time;
    /// <summary>
    /// Particles due but not yet created. The fraction carries over: at rate 10 and steps of 0.016
    /// s it grows by 0.16, so the seventh step creates one.
    /// </summary>
    private float owed;
    private Vector3 lastPlace;
    private LastPicture lastPicture;

    public ParticleSettings Settings { get; set; } = new();
    public SortingLayer SortingLayer { get; set; } = SortingLayer.Projectile;
    public int SortingOrder { get; set; }

    /// <summary>The angle in radians that is added to the rotation and flight direction of new particles.</summary>
    public float StartRotation { get; set; }

    public bool PlaysOnStart { get; set; } = true;

    /// <summary>Whether the particles are drawn among the widgets of the canvas instead of in the world.</summary>
    public bool IsInCanvas { get; set; }

    public bool IsEmitting { get; private set; }
    public bool IsAlive => IsEmitting || count > 0;

    protected internal override void OnEnabled()
    {
        if (PlaysOnStart) Play();
    }

    /// <summary>Starts the effect. Existing particles are removed first, because an effect from a pool may still contain some.</summary>
    public void Play()
    {
        Clear();
        lastPlace = Object.Position;
        (IsEmitting, time, owed) = (true, -Settings.Delay, Settings.Burst);
        // A change of Most during the effect only takes hold here, at the next Play.
        if (particles.Length != Settings.Most) particles = new Particle[Settings.Most];
    }

    /// <summary>Stops creating particles. Existing particles remain until the end of their lifetime.</summary>
    public void Stop() => IsEmitting = false;

    public void Clear() => count = 0;

    public void Step()
    {
        var delta = World.Clock.Delta;
        // Returning before LeaveBehind keeps lastPlace, so a movement during a pause is made up
        // for in the next step.
        if (delta == 0) return;
        if (Settings.StaysBehind) LeaveBehind();
        // A dead particle is overwritten by the last living one. Stepping i back makes the loop
        // visit the moved particle, which would otherwise miss this step.
        for (var i = 0; i < count; i++)
            if (!Fly(ref particles[i], delta)) particles[i--] = particles[--count];
        // New particles come after the flight loop because Make already gives them their first
        // age.
        if (IsEmitting) Emit(delta);
    }

    public void Draw(Painter painter)
    {
        if (IsInCanvas) return;
        var toWorld = Object.ToWorld;
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            painter.Sprite(p.Sprite, PlaceOf(p) * toWorld, ColorOf(p), Settings.Shading);
        }
    }

    internal void Draw(PaintQueue queue, in Matrix3x2 view, float alpha, ClipArea? clip)
    {
        // The mesh of the previous picture is refilled instead of allocating one per frame.
        var mesh = lastPicture.Mesh ?? new();
        var toScreen = Object.ToWorld * view;
        mesh.Begin(toScreen, alpha);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            var ((from, to), (min, max), color) = (p.Sprite.Area, p.Sprite.Place, ColorOf(p));
            Vertex.Fill(mesh.Add(p.Sprite.Texture), from, to, min, max, PlaceOf(p) * toScreen,
                color.WithAlpha(color.A * alpha).PackedFor(Settings.Shading));
        }

        mesh.End();
        lastPicture = new(mesh, Settings.Shading == Shading.Additive ? Shading.Normal : Settings.Shading, clip, World.Clock.Frame);
        queue.Add(lastPicture);
    }

    LastPicture IPictured.LastPicture => lastPicture;

    private Matrix3x2 PlaceOf(in Particle p)
    {
        // Converts a height in local units to a scale: size 0.2 with a sprite of height 50 at 100
        // pixels per unit gives 0.2 / 50 * 100 = 0.4.
        var size = p.Size * Settings.Growth.At(p.Age / p.Life) / p.Sprite.Height * p.Sprite.PixelsPerUnit;
        // The quarter turn is subtracted because an unrotated sprite already points up, at 90
        // degrees. Tilt is applied to the speed so that the angle matches the visible path.
        var rotation = Settings.IsAligned ? p.Rotation + MathF.Atan2(p.Speed.Y * Settings.Tilt, p.Speed.X) - MathF.PI / 2 : p.Rotation;
        return Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(rotation)
            * Matrix3x2.CreateTranslation(p.Position.X, p.Position.Y * Settings.Tilt);
    }

    private Color ColorOf(in Particle p)
    {
        var share = p.Age / p.Life;
        var color = Color.Lerp(Settings.StartColor, Settings.EndColor ?? Settings.StartColor, share);
        return color.WithAlpha(color.A * Settings.Fade.At(share));
    }

    private void LeaveBehind()
    {
        // The previous place in current local coordinates is the shift that cancels the object's
        // movement. Y is divided by Tilt because PlaceOf multiplies by it again.
        var back = Object.ToLocal(new(lastPlace.X, lastPlace.Y));
        back.Y /= Settings.Tilt;
        lastPlace = Object.Position;
        for (var i = 0; i < count; i++) particles[i].Position += back;
    }

    private bool Fly(ref Particle p, float delta)
    {
        p.Age += delta;
        p.Speed.Y += Settings.Gravity * delta;
        // Without the lower limit, strong drag would reverse the flight: drag 70 at 0.02 s gives a
        // factor of -0.4.
        p.Speed *= Math.Max(0, 1 - Settings.Drag * delta);
        p.Position += p.Speed * delta;
        if (Settings.Orbit != 0)
        {
            // The speed turns along with the position, so the flight keeps its angle to the
            // centre.
            var turn = Matrix3x2.CreateRotation(Settings.Orbit * (MathF.PI / 180) * delta);
            (p.Position, p.Speed) = (Vector2.Transform(p.Position, turn), Vector2.Transform(p.Speed, turn));
        }

        p.Rotation += p.Spin * delta;
        return p.Age < p.Life;
    }

    private void Emit(float delta)
    {
        time += delta;
        if (time <= 0) return;
        owed += Settings.Rate * delta;
        // The excess time is kept, so loops don't drift: 1.01 of 1 s continues at 0.01. When a
        // single run ends, the particles still owed are created below.
        if (time >= Settings.Duration)
        {
            IsEmitting = Settings.Loops;
            time -= Settings.Duration;
            if (IsEmitting) owed += Settings.Burst;
        }

        // Debt is paid even if the pool is full or there are no sprites. Otherwise it would pile
        // up and burst out later.
        for (var i = 0; owed >= 1; i++, owed--)
            if (count < particles.Length && Settings.Sprites.Count > 0) particles[count++] = Make(i);
    }

    /// <param name="index">The index of the particle among those that are created in the same frame.</param>
    private Particle Make(int index)
    {
        var (s, random) = (Settings, World.CosmeticRandom);
        var around = s.Place == ParticlePlace.Spaced ? 2 * MathF.PI * index / Math.Max(1, s.Burst) : random.Range(0, 2 * MathF.PI);
        // The square root spreads particles evenly over the area: a draw of 0.25 gives half the
        // radius, which encloses a quarter of the disc. Halving is needed because Width and Height
        // are full extents.
        var reach = s.Place == ParticlePlace.Inside ? MathF.Sqrt(random.Range(0, 1)) / 2 : 0.5f;
        var flight = s.IsOutward ? around : (s.Direction + random.Range(-s.Spread / 2, s.Spread / 2)) * (MathF.PI / 180);
        // Aligned particles omit StartRotation because their flight direction already contains it.
        // The minimum life keeps Age / Life from dividing by zero.
        return new Particle
        {
            Sprite = s.Sprites[random.Below(0, s.Sprites.Count)],
            Position = new(MathF.Cos(around) * reach * s.Width, MathF.Sin(around) * reach * s.Height),
            Speed = new Vector2(MathF.Cos(flight + StartRotation), MathF.Sin(flight + StartRotation)) * s.Speed.Draw(random),
            Rotation = s.Rotation.Draw(random) * (MathF.PI / 180) + (s.IsAligned ? 0 : StartRotation),
            Spin = s.Spin.Draw(random) * (MathF.PI / 180),
            Size = s.Size.Draw(random),
            Age = Math.Min(time, World.Clock.Delta),
            Life = Math.Max(0.01f, s.Life.Draw(random)),
        };
    }

    /// <summary>
    /// Angles are in radians here, unlike the degrees in the settings.
    /// </summary>
    private struct Particle
    {
        public Sprite Sprite;
        public Vector2 Position;
        public Vector2 Speed;
        public float Rotation;
        public float Spin;
        public float Size;
        public float Age;
        public float Life;
    }
}

public static class ParticleSystems
{
    public static void StopParticles(this SceneObject on)
    {
        foreach (var system in on.GetComponentsInChildren<ParticleSystem>(includeHidden: true)) system.Stop();
    }
}
