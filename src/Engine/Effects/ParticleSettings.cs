using System.Globalization;

namespace Engine;

/// <summary>A value drawn anew for each particle; both ends included.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    /// <summary>"3" or "0.4..0.7".</summary>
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

/// <summary>How the particles of a system come, fly and go. Lengths are in units of the object.</summary>
public sealed class ParticleSettings
{
    public List<Sprite> Sprites { get; set; } = [];

    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Particles per second, and at once at the start of each round.</summary>
    public float Rate { get; set; } = 10;
    public int Burst { get; set; }
    public int Most { get; set; } = 100;

    /// <summary>Seconds of emission; a looping system starts the next round after it.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    /// <summary>Seconds.</summary>
    public Between Life { get; set; } = 1;
    public Between Speed { get; set; } = 1;

    /// <summary>Height of the picture.</summary>
    public Between Size { get; set; } = 0.2f;

    /// <summary>Degrees, and degrees per second.</summary>
    public Between Rotation { get; set; }
    public Between Spin { get; set; }

    /// <summary>The top of the picture points where the particle flies, on top of its rotation.</summary>
    public bool IsAligned { get; set; }

    /// <summary>Flight direction in degrees, 90 is up, and the width of the fan around it.</summary>
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 360;

    /// <summary>They fly away from the middle in place of a direction; with a speed below 0, towards it.</summary>
    public bool IsOutward { get; set; }

    /// <summary>Degrees per second that they go round the middle.</summary>
    public float Orbit { get; set; }

    /// <summary>Particles start in this ellipse.</summary>
    public float Width { get; set; }
    public float Height { get; set; }
    public ParticlePlace Place { get; set; }

    /// <summary>Shortens all ways up and down, so that flat circles are seen aslant.</summary>
    public float Tilt { get; set; } = 1;

    /// <summary>Particles don't follow when the object moves: a trail.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>Units per second squared; negative pulls down.</summary>
    public float Gravity { get; set; }

    /// <summary>Share of the speed lost per second.</summary>
    public float Drag { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>Without one the colour stays.</summary>
    public Color? EndColor { get; set; }

    /// <summary>Factor of the alpha over the life.</summary>
    public Curve Fade { get; set; } = new(true, (0, 1), (0.5f, 1), (1, 0));

    /// <summary>Factor of the size over the life.</summary>
    public Curve Growth { get; set; } = new(true, (0, 0.4f), (0.2f, 1), (1, 0.3f));

    public Shading Shading { get; set; }
}

/// <summary>Anywhere in the ellipse, anywhere on its edge, or on the edge at equal distances for those that start together.</summary>
public enum ParticlePlace { Inside, Rim, Spaced }
