using System.Numerics;

namespace Engine;

/// <summary>
/// The bones, slots, skins and animations of a skeleton. Lengths are in world units with y pointing up, angles in degrees
/// counter-clockwise.
/// </summary>
public sealed class SkeletonData : IAsset<SkeletonData>
{
    private Atlas? sprites;

    public required string Name { get; init; }

    /// <summary>The bones. Each parent comes before its children.</summary>
    public required BoneData[] Bones { get; init; }

    /// <summary>The slots in their original draw order, from back to front.</summary>
    public required SlotData[] Slots { get; init; }

    /// <summary>The skins. If a skin doesn't contain an attachment, the attachment with the same name in the first skin is used.</summary>
    public required SkeletonSkin[] Skins { get; init; }

    public required SkeletonAnimation[] Animations { get; init; }

    /// <summary>The atlas with the pictures of the attachments. Changing the atlas affects all skeletons that share this data.</summary>
    public Atlas? Sprites
    {
        get => sprites;
        set
        {
            sprites = value;
            foreach (var skin in Skins)
                foreach (var region in skin.Attachments.Values.OfType<RegionAttachment>())
                    region.Sprite = value?.Sprites.GetValueOrDefault(region.Picture);
        }
    }

    public static bool CanRead(string fileEnding) => fileEnding == ContentKeys.DataAsset;

    public static SkeletonData Read(ContentFile file, ContentSystem content) => SkeletonReader.Read(file.Name, file.ReadText());

    /// <summary>Returns the index of the bone, or -1 if the name is unknown.</summary>
    public int FindBone(string name)
    {
        for (var i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name) return i;
        return -1;
    }

    public int FindSlot(string name)
    {
        for (var i = 0; i < Slots.Length; i++)
            if (Slots[i].Name == name) return i;
        return -1;
    }

    public SkeletonAnimation? FindAnimation(string name)
    {
        foreach (var animation in Animations)
            if (animation.Name == name) return animation;
        return null;
    }

    public SkeletonSkin? FindSkin(string name) => Array.Find(Skins, skin => skin.Name == name);
}

public sealed record BoneData(string Name, int Parent, BonePose Setup);

public sealed record SlotData(string Name, int Bone, string? Attachment, Color Color, bool IsAdditive);

/// <summary>A set of attachments. The key consists of the slot to which an attachment belongs and the attachment's name.</summary>
public sealed record SkeletonSkin(string Name, Dictionary<(int Slot, string Name), Attachment> Attachments);

public abstract record Attachment(string Name);

/// <summary>A picture in a slot. <paramref name="Picture"/> is the name of the sprite in the atlas.</summary>
public sealed record RegionAttachment(string Name, string Picture, Vector2 Size, Matrix3x2 Place, Color Color) : Attachment(Name)
{
    /// <summary>The sprite, or null if the skeleton has no atlas that contains the picture.</summary>
    public Sprite? Sprite { get; internal set; }
}

public sealed record PointAttachment(string Name, Vector2 Position) : Attachment(Name);

/// <summary>The position, rotation, scale and shear of a bone relative to its parent.</summary>
public record struct BonePose(float X, float Y, float Rotation, float ScaleX = 1, float ScaleY = 1, float ShearX = 0, float ShearY = 0)
{
    public readonly Matrix3x2 ToMatrix()
    {
        var (sinX, cosX) = MathF.SinCos((Rotation + ShearX) * (MathF.PI / 180));
        var (sinY, cosY) = MathF.SinCos((Rotation + 90 + ShearY) * (MathF.PI / 180));
        return new(cosX * ScaleX, sinX * ScaleX, cosY * ScaleY, sinY * ScaleY, X, Y);
    }

    /// <summary>Interpolates between two poses. Rotations take the shortest path.</summary>
    public static BonePose Lerp(in BonePose from, in BonePose to, float t) => new(
        float.Lerp(from.X, to.X, t),
        float.Lerp(from.Y, to.Y, t),
        from.Rotation + MathF.IEEERemainder(to.Rotation - from.Rotation, 360) * t,
        float.Lerp(from.ScaleX, to.ScaleX, t),
        float.Lerp(from.ScaleY, to.ScaleY, t),
        float.Lerp(from.ShearX, to.ShearX, t),
        float.Lerp(from.ShearY, to.ShearY, t));
}
