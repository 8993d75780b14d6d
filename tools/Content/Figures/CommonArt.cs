using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>The pictures that all figures share: base, shadow and lights.</summary>
public static class CommonArt
{
    /// <summary>The pictures that flash up when an attack hits or fires a projectile, drawn as seen from the side.</summary>
    public static readonly string[] Flashes = ["slash", "slash_up", "stab", "claw", "puff", "burst"];

    public static IReadOnlyDictionary<string, Piece> Pieces { get; } = Read().ToDictionary(piece => piece.Name);

    private static IEnumerable<Piece> Read()
    {
        yield return Make("shadow", "fx/shadow");
        yield return Make("aura", "fx/aura");
        yield return Make("base", "base");
        yield return Make("base_blue", "base", ("base", "#3F7BE8"), ("base-side", "#2450A8"));
        yield return Make("base_red", "base", ("base", "#E2503F"), ("base-side", "#A32C2A"));
        foreach (var flash in Flashes) yield return Make(flash, $"fx/{flash}");
    }

    private static Piece Make(string name, string part, params (string Name, string Value)[] colors) =>
        new(name, PartReader.Read($"{FigureCommand.PartFolder}/{part}.svg", Facing.Front),
            colors.ToDictionary(c => c.Name, c => SKColor.Parse(c.Value)));
}
