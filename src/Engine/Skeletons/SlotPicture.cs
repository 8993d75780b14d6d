using System.Numerics;

namespace Engine;

/// <summary>The picture that a slot currently shows. <paramref name="Place"/> is its transform relative to the skeleton.</summary>
internal readonly record struct SlotPicture(Sprite Sprite, Vector2 Size, Matrix3x2 Place, uint Color)
{
    public void Draw(Painter painter, in Matrix3x2 toWorld, uint color, Shading how = Shading.Normal) =>
        painter.Rectangle(Sprite, -Size / 2, Size / 2, Place * toWorld, color, how);
}

internal static class SlotPictures
{
    /// <summary>Returns the picture that the slot currently shows, or null.</summary>
    public static SlotPicture? PictureOf(this Skeleton skeleton, int slot, Color tint)
    {
        ref var pose = ref skeleton.SlotAt(slot);
        var color = pose.Color * tint;
        if (color.A <= 0 || skeleton.AttachmentIn(slot) is not RegionAttachment { Sprite: { } sprite } region) return null;
        var data = skeleton.Data.Slots[slot];
        var packed = (region.Color * color).PackedFor(data.IsAdditive ? Shading.Additive : Shading.Normal);
        return new(sprite, region.Size, region.Place * skeleton.PlaceOf(data.Bone), packed);
    }
}
