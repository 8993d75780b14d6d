using System.Numerics;

namespace Engine.UI;

/// <summary>Shows the figure of its object inside the canvas; one world unit counts as 100 canvas units.</summary>
[Needs(typeof(SkeletonPlayer))]
public sealed class SkeletonGraphic : Graphic
{
    private const float CanvasUnits = 100;
    private SkeletonPlayer? player;

    /// <summary>Touches go through it to the cell it stands in.</summary>
    public SkeletonGraphic() => IsTouchTarget = false;

    protected override int ContentVersion => (player ??= GetComponent<SkeletonPlayer>())?.PoseVersion ?? 0;

    protected override void Build(Mesh mesh)
    {
        if (player?.Pose() is not { } skeleton) return;
        var toScreen = Matrix3x2.CreateScale(CanvasUnits) * mesh.ToScreen;
        var tint = player.Color * Color;
        tint = tint.WithAlpha(tint.A * mesh.Alpha);
        foreach (var slot in skeleton.DrawOrder)
            if (skeleton.Look(slot, tint) is { } look) Add(mesh.Add(look.Sprite.Texture), look, look.Place * toScreen);
    }

    private static void Add(Span<Vertex> quad, in SkeletonLook look, in Matrix3x2 toScreen)
    {
        var sprite = look.Sprite;
        var half = look.Size / 2;
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        var from = new Vector2(sprite.X, sprite.Y) * pixel;
        var to = from + sprite.Size * pixel;
        quad[0] = new() { Position = Vector2.Transform(new(-half.X, half.Y), toScreen), Texture = from, Color = look.Color };
        quad[1] = new() { Position = Vector2.Transform(half, toScreen), Texture = new(to.X, from.Y), Color = look.Color };
        quad[2] = new() { Position = Vector2.Transform(new(half.X, -half.Y), toScreen), Texture = to, Color = look.Color };
        quad[3] = new() { Position = Vector2.Transform(-half, toScreen), Texture = new(from.X, to.Y), Color = look.Color };
    }
}
