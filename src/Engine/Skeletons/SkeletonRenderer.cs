using System.Numerics;

namespace Engine;

/// <summary>Draws the skeleton of its object in the world.</summary>
[Needs(typeof(SkeletonPlayer))]
public sealed class SkeletonRenderer : Component, IDrawable
{
    private SkeletonPlayer? player;

    public SortingLayer SortingLayer { get; set; }
    public int SortingOrder { get; set; }
    public Shading Shading { get; set; }
    public bool IsMasked { get; set; }

    /// <summary>
    /// A matrix that distorts the drawn skeleton, except for its shadow, which is in the rearmost slot. The bones keep their positions,
    /// because other units aim at them.
    /// </summary>
    public Matrix3x2 Bend { get; set; } = Matrix3x2.Identity;

    /// <summary>The height of the feet above the ground, in skeleton units.</summary>
    public float Height { get; set; }

    public void Draw(Painter painter)
    {
        player ??= GetComponent<SkeletonPlayer>();
        if (player?.Pose() is not { } skeleton) return;
        var (bent, onGround) = (Bend * Object.ToWorld, Matrix3x2.CreateTranslation(0, -Height) * Object.ToWorld);
        foreach (var slot in skeleton.DrawOrder)
            if (skeleton.PictureOf(slot, player.Color) is { } picture) picture.Draw(painter, slot == 0 ? onGround : bent, picture.Color, Shading);
    }
}
