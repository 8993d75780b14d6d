namespace Karvex.Tools.Content.Figures.Motions;

/// <summary>The positions of the body and the hands at one moment of an attack.</summary>
/// <remarks>Angle is passed to <see cref="Take.Swing"/>, and Lean to <see cref="Take.Lean"/>.</remarks>
public readonly record struct Stance(float Angle, Reach Right, Reach Left, float Lean, Reach Step);

/// <summary>An attack, with its wind-up, its moment of impact, and the picture that appears at that moment (the flash).</summary>
/// <remarks>The figure must not move far forward, because it would hide opponents, who stand one cell away.</remarks>
public sealed record Blow(Stance Ready, Stance Impact, string? Flash, float FlashSize = 1)
{
    public static readonly IReadOnlyDictionary<string, (Blow First, Blow Second)> Kinds = new Dictionary<string, (Blow, Blow)>
    {
        ["chop"] = (
            new(new(62, new(-10, 20), new(4, 8), -12, new(-6, 0)), new(-96, new(14, -6), new(-6, 2), 13, new(10, 0)), "slash", 1.1f),
            new(new(-120, new(-8, -8), new(4, 4), 10, new(-4, -2)), new(30, new(14, 20), new(-6, -4), -10, new(11, 4)), "slash_up", 1.1f)),
        ["swing"] = (
            new(new(48, new(-12, 12), new(6, 2), -8, new(-5, 0)), new(-92, new(16, 0), new(-8, 0), 11, new(11, 0)), "slash"),
            new(new(-110, new(-10, -4), new(6, 2), 8, new(-5, 0)), new(20, new(16, 12), new(-8, 0), -6, new(12, 3)), "slash_up")),
        ["stab"] = (
            new(new(-50, new(-16, 4), new(6, 0), -10, new(-10, 0)), new(-84, new(22, 6), new(-10, 0), 12, new(16, 0)), "stab"),
            new(new(40, new(-10, 10), new(-10, 4), -8, new(-8, 4)), new(-100, new(14, -2), new(20, 6), 12, new(15, 0)), "slash", .8f)),
        ["thrust"] = (
            new(new(-66, new(-20, 6), new(-8, 4), -8, new(-8, 0)), new(-76, new(24, 6), new(12, 4), 10, new(10, 0)), "stab", 1.2f),
            new(new(50, new(-8, 14), new(0, 6), -8, new(-4, 0)), new(-88, new(16, 0), new(-6, 0), 10, new(10, 0)), "slash", 1.2f)),
        ["bow"] = (
            new(new(10, new(12, 10), new(-26, 12), -6, new(-3, 0)), new(14, new(14, 10), new(-34, 10), -10, new(-7, 0)), "puff", .7f),
            new(new(24, new(10, 16), new(-24, 18), -12, new(-4, 0)), new(28, new(12, 16), new(-34, 18), -16, new(-8, 0)), "puff", .7f)),
        ["gun"] = (
            new(new(-72, new(4, 12), new(2, 8), 2, new(-2, 0)), new(-58, new(-8, 16), new(-6, 10), -12, new(-10, 0)), "puff"),
            new(new(-64, new(4, 16), new(2, 10), -2, new(-2, 0)), new(-48, new(-8, 20), new(-6, 12), -14, new(-10, 0)), "puff")),
        ["cast"] = (
            new(new(30, new(-8, 14), new(0, 12), -10, new(-4, 2)), new(-40, new(14, 10), new(10, 14), 12, new(8, 0)), "burst"),
            new(new(16, new(-4, 22), new(0, 16), -10, new(0, 4)), new(-30, new(10, 6), new(12, 8), 12, new(6, -1)), "burst", 1.2f)),
        ["heal"] = (
            new(new(10, new(-4, 4), new(-2, 2), 8, new(0, -1)), new(0, new(4, 26), new(4, 22), -8, new(0, 8)), "burst"),
            new(new(20, new(-6, 8), new(0, 8), -6, new(-2, 0)), new(-30, new(12, 12), new(10, 12), 10, new(6, 2)), "burst")),
        ["bite"] = (
            new(new(0, new(-8, 6), new(-8, 6), -16, new(-12, 0)), new(0, new(12, 4), new(12, 4), 15, new(16, 6)), "claw"),
            new(new(0, new(-4, -4), new(-4, -4), 6, new(-6, -2)), new(0, new(10, 12), new(10, 12), 10, new(16, 14)), "claw", 1.2f)),
    };
}
