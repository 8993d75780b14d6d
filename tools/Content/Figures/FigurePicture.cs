using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Draws figures as they stand at rest: for thumbnails, portraits and illustrations.</summary>
public static class FigurePicture
{
    /// <summary>Draws in the figure's own space: 100 to a board cell, y downward, the middle of the base at 0 0.</summary>
    public static void Draw(SKCanvas canvas, FigureRecipe recipe, Facing facing, bool withBase = true)
    {
        var art = new FigureArt(recipe, facing);
        var rig = Rig.Of(facing, art.Top);
        foreach (var (slot, boneName) in rig.Slots)
        {
            if (slot == "base" && withBase) Base.Draw(canvas);
            if (art.Pieces.Find(p => p.Slot == slot).Piece is not { } piece) continue;
            canvas.Save();
            var bone = rig.Bone(boneName);
            if (slot is "right" or "left")
            {
                canvas.Translate(bone.X, -bone.Y);
                canvas.RotateDegrees(-bone.Rotation);
            }

            piece.Draw(canvas);
            canvas.Restore();
        }
    }

    private static Piece Base { get; } = new("base", PartReader.Read("content/art/figures/parts/base.svg", Facing.Front), new Dictionary<string, SKColor>());
}
