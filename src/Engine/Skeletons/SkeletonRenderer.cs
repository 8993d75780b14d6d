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

    public void Draw(Painter painter)
    {
        player ??= GetComponent<SkeletonPlayer>();
        if (player?.Pose() is not { } skeleton) return;
        foreach (var slot in skeleton.DrawOrder)
            if (skeleton.Look(slot, player.Color) is { } look) look.Draw(painter, Object.ToWorld, look.Color, Shading);
    }
}
