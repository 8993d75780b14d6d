using System.Numerics;

namespace Engine.UI;

/// <summary>Draws the skeleton of its object on a canvas. One world unit of the skeleton becomes 100 canvas units.</summary>
[Needs(typeof(SkeletonPlayer))]
public sealed class SkeletonGraphic : Graphic
{
    private const float CanvasUnits = 100;
    private SkeletonPlayer? player;

    /// <summary>Lets touches through, so that they reach the control behind the skeleton.</summary>
    public SkeletonGraphic() => IsTouchTarget = false;

    protected override int ContentVersion => (player ??= GetComponent<SkeletonPlayer>())?.PoseVersion ?? 0;

    protected override void Build(Mesh mesh)
    {
        if (player?.Pose() is not { } skeleton) return;
        var toScreen = Matrix3x2.CreateScale(CanvasUnits) * mesh.ToScreen;
        var tint = player.Color * Color;
        tint = tint.WithAlpha(tint.A * mesh.Alpha);
        foreach (var slot in skeleton.DrawOrder)
        {
            if (skeleton.PictureOf(slot, tint) is not { } picture) continue;
            var (from, to) = picture.Sprite.Area;
            Vertex.Fill(mesh.Add(picture.Sprite.Texture), from, to, -picture.Size / 2, picture.Size / 2, picture.Place * toScreen, picture.Color);
        }
    }
}
