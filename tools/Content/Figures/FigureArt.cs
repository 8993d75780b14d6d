using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>The pictures of a figure for one direction, without the pictures that all figures share.</summary>
public sealed class FigureArt
{
    /// <summary>The name of the picture of a bow with its string pulled back.</summary>
    public const string DrawnBow = "right_drawn";

    /// <summary>The height of the brow for figures whose face is hidden by a helmet or turned away.</summary>
    private const float UsualBrow = 92;

    private readonly FigureRecipe recipe;
    private readonly Facing facing;
    private readonly Dictionary<string, SKColor> colors;

    public FigureArt(FigureRecipe recipe, Facing facing)
    {
        (this.recipe, this.facing) = (recipe, facing);
        colors = recipe.Colors.ToDictionary(c => c.Key, c => SKColor.Parse(c.Value));
        Add("back", recipe.Back);
        Add("mane", recipe.Mane);
        Add("body", recipe.Body);
        Add("head", recipe.Head);
        Add("right", recipe.Right, mirrored: facing != Facing.Front);
        if (recipe.Motion == "bow") Add("right", recipe.Right, DrawnBow, Mood.Angry, mirrored: facing != Facing.Front);
        Add("left", recipe.Left, mirrored: facing != Facing.Back);
        foreach (var mood in Enum.GetValues<Mood>())
            Add("face", recipe.Face, mood == Mood.Calm ? "face" : $"face_{mood.ToString().ToLowerInvariant()}", mood);

        var top = Pieces.Where(p => p.Slot is "head" or "body").Select(p => -p.Piece.Box.Top).DefaultIfEmpty(100).Max();
        var brow = Pieces.Where(p => p.Slot == "face").Select(p => -p.Piece.Box.Top).FirstOrDefault(UsualBrow);
        var weapon = Pieces.Where(p => p.Slot == "right").Select(p => -p.Piece.Box.Top).FirstOrDefault(10);
        // An arrow starts next to the hand that holds the bow, and not at the tip of the weapon.
        Rig = Rig.Of(facing, top, brow, HasBow ? 6 : weapon, flashesAtTip: recipe.Motion is "bow" or "gun" or "cast" or "heal");
    }

    /// <summary>The pictures, and the slots that show them. A slot shows its first picture at rest.</summary>
    public List<(string Slot, string Attachment, Piece Piece)> Pieces { get; } = [];

    public Rig Rig { get; }

    public bool HasFace => Pieces.Exists(p => p.Slot == "face");

    public bool HasBow => Pieces.Exists(p => p.Attachment == DrawnBow);

    private void Add(string slot, string? parts, string? attachment = null, Mood mood = Mood.Calm, bool mirrored = false)
    {
        if (parts == null) return;
        var shapes = parts.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(part => PartReader.Read($"{FigureCommand.PartFolder}/{part}.svg", facing, mood, mirrored)).ToList();
        if (shapes.Count == 0) return;
        attachment ??= slot;
        Pieces.Add((slot, attachment, new($"{recipe.Name}_{attachment}", shapes, colors)));
    }
}
