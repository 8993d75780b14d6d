using System.Globalization;

namespace Engine;

/// <summary>
/// A range from <paramref name="Min"/> to <paramref name="Max"/>, inclusive, from which a random value is chosen for each particle.
/// </summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    /// <summary>Parses a number such as "3" or a range such as "0.4..0.7".</summary>
    public static Between Parse(string text)
    {
        var ends = text.Split("..");
        if (ends.Length <= 2 && TryNumber(ends[0], out var min) && TryNumber(ends[^1], out var max)) return new(min, max);
        throw new FormatException("a number, or two such as 0.4..0.7");
    }

    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    internal float Draw(RandomSource random) => random.Range(Min, Max);
}

/// <summary>The settings of a particle system. Lengths are in the local units of the object.</summary>
public sealed class ParticleSettings
{
    public List<Sprite> Sprites { get; set; } = [];

    /// <summary>The time before the first particle appears, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>The number of particles per second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>The number of additional particles that appear at once when the effect starts, and at the start of each loop.</summary>
    public int Burst { get; set; }
    public int Most { get; set; } = 100;

    /// <summary>The time during which the effect creates new particles, in seconds. After that, a looping effect starts again.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    /// <summary>The lifetime of a particle, in seconds.</summary>
    public Between Life { get; set; } = 1;
    public Between Speed { get; set; } = 1;

    /// <summary>The height of a particle in local units.</summary>
    public Between Size { get; set; } = 0.2f;

    /// <summary>
    /// The initial rotation of a particle, in degrees. <see cref="Spin"/> is the speed of rotation, in degrees per second.
    /// </summary>
    public Between Rotation { get; set; }
    public Between Spin { get; set; }

    /// <summary>
    /// Whether the top of the particle's sprite points in the direction of flight. <see cref="Rotation"/> is added to this direction.
    /// </summary>
    public bool IsAligned { get; set; }

    /// <summary>
    /// The average direction of flight in degrees, where 90 is up. <see cref="Spread"/> is the angle between the outermost directions.
    /// </summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 360;

    /// <summary>
    /// Whether particles fly away from the centre instead of in <see cref="Direction"/>. With a negative speed, they fly towards the
    /// centre.
    /// </summary>
    public bool IsOutward { get; set; }

    /// <summary>The speed at which particles circle around the centre, in degrees per second.</summary>
    public float Orbit { get; set; }

    /// <summary>The width of the ellipse in which particles start. <see cref="Height"/> is its height.</summary>
    public float Width { get; set; }
    public float Height { get; set; }
    public ParticlePlace Place { get; set; }

    /// <summary>The factor for vertical distances. A value below 1 makes circles look like flat discs that are seen at an angle.</summary>
    public float Tilt { get; set; } = 1;

    /// <summary>Whether existing particles stay where they are when the object moves, so that they form a trail.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>The vertical acceleration in units per second squared. Negative values pull particles down.</summary>
    public float Gravity { get; set; }

    /// <summary>The rate at which particles slow down, as a fraction of their current speed per second.</summary>
    public float Drag { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>The colour at the end of a particle's life, or null to keep the start colour.</summary>
    public Color? EndColor { get; set; }

    /// <summary>The curve of a particle's alpha over its lifetime. The particle's own alpha is multiplied by it.</summary>
    public Curve Fade { get; set; } = new(true, (0, 1), (0.5f, 1), (1, 0));

    /// <summary>The curve of a particle's size over its lifetime. The particle's own size is multiplied by it.</summary>
    public Curve Growth { get; set; } = new(true, (0, 0.4f), (0.2f, 1), (1, 0.3f));

    public Shading Shading { get; set; }
}

/// <summary>Where particles appear: anywhere inside the ellipse, anywhere on its edge, or evenly spaced along its edge.</summary>
public enum ParticlePlace { Inside, Rim, Spaced }
