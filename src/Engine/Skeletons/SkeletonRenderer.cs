using System.Numerics;

namespace Engine;

/// <summary>Draws the figure of its object in the world.</summary>
[Needs(typeof(SkeletonPlayer))]
public sealed class SkeletonRenderer : Component, IDrawable
{
    private SkeletonPlayer? player;

    public SortingLayer SortingLayer { get; set; }
    public int SortingOrder { get; set; }
    public Shading Shading { get; set; }
    public bool IsMasked { get; set; }

    /// <summary>Moves and stretches the picture alone: bones, and whoever aims at them, do not notice. The rearmost slot, the shadow,
    /// stays on the ground.</summary>
    public Matrix3x2 Bend { get; set; } = Matrix3x2.Identity;

    /// <summary>How far the ground lies below the feet, in the figure's own space.</summary>
    public float Height { get; set; }

    public void Draw(Painter painter)
    {
        player ??= GetComponent<SkeletonPlayer>();
        if (player?.Pose() is not { } skeleton) return;
        var (bent, onGround) = (Bend * Object.ToWorld, Matrix3x2.CreateTranslation(0, -Height) * Object.ToWorld);
        foreach (var slot in skeleton.DrawOrder)
            if (skeleton.Look(slot, player.Color) is { } look) look.Draw(painter, slot == 0 ? onGround : bent, look.Color, Shading);
    }
}
