using System.Numerics;
using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Plays a figure's animations with the game's own code, and draws the figure directly from its source files.</summary>
public sealed class FigureStage
{
    private readonly Dictionary<string, Piece> pieces;
    private readonly Skeleton skeleton;
    private readonly AnimationState state;

    public FigureStage(FigureRecipe recipe, Facing facing, string skin = "default")
    {
        var source = new FigureSkeleton(recipe, facing);
        pieces = source.Pieces.Concat(CommonArt.Pieces.Values).ToDictionary(piece => piece.Name);
        skeleton = new(SkeletonReader.Read(recipe.Name, source.Write())) { SkinName = skin };
        state = new(skeleton) { MixTime = 0 };
    }

    public SkeletonData Data => skeleton.Data;

    /// <summary>Draws one frame of an animation, or the figure at rest if there is no animation.</summary>
    /// <remarks>There are 100 units per board cell, and y points down. The origin is the middle of the base on which the figure stands.</remarks>
    public void Draw(SKCanvas canvas, string? animation = null, float time = 0)
    {
        if (animation != null)
        {
            state.Play(0, Data.FindAnimation(animation)!, loop: false);
            state.Advance(time);
            state.Apply();
        }

        skeleton.PlaceBones();
        foreach (var slot in skeleton.DrawOrder)
            if (skeleton.AttachmentIn(slot) is RegionAttachment region && skeleton.SlotAt(slot).Color.A > 0) Draw(canvas, slot, region);
    }

    private void Draw(SKCanvas canvas, int slot, RegionAttachment region)
    {
        var piece = pieces[region.Picture];
        var data = Data.Slots[slot];
        var toPiece = Matrix3x2.CreateTranslation(-piece.Box.MidX, -piece.Box.MidY)
            * Matrix3x2.CreateScale(1 / Rig.UnitsPerCell, -1 / Rig.UnitsPerCell);
        var matrix = toPiece * region.Place * skeleton.PlaceOf(data.Bone) * Matrix3x2.CreateScale(Rig.UnitsPerCell, -Rig.UnitsPerCell);
        canvas.Save();
        canvas.Concat(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        var color = skeleton.SlotAt(slot).Color;
        if (color == Color.White && !data.IsAdditive)
        {
            piece.Draw(canvas);
        }
        else
        {
            using var filter = SKColorFilter.CreateBlendMode((SKColor)new SKColorF(color.R, color.G, color.B, color.A), SKBlendMode.Modulate);
            using var tint = new SKPaint { ColorFilter = filter, BlendMode = data.IsAdditive ? SKBlendMode.Plus : SKBlendMode.SrcOver };
            canvas.SaveLayer(piece.Box, tint);
            piece.Draw(canvas);
            canvas.Restore();
        }

        canvas.Restore();
    }
}
