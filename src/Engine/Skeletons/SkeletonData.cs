using System.Numerics;

namespace Engine;

/// <summary>What all players of one figure and facing share: bones, slots, pictures and animations. Lengths are world
/// units with y upward, angles degrees counter-clockwise.</summary>
public sealed class SkeletonData : IAsset<SkeletonData>
{
    private Atlas? sprites;

    public required string Name { get; init; }

    /// <summary>Parents stand before their children.</summary>
    public required BoneData[] Bones { get; init; }

    /// <summary>From back to front.</summary>
    public required SlotData[] Slots { get; init; }

    /// <summary>The first one holds whatever the others don't replace.</summary>
    public required SkeletonSkin[] Skins { get; init; }

    public required SkeletonAnimation[] Animations { get; init; }

    /// <summary>Where the pictures of the attachments come from, for all users at once.</summary>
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

    /// <summary>-1 for an unknown name.</summary>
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

/// <summary>The attachments by slot and name.</summary>
public sealed record SkeletonSkin(string Name, Dictionary<(int Slot, string Name), Attachment> Attachments);

public abstract record Attachment(string Name);

/// <summary>A picture around its own centre; <paramref name="Picture"/> is its name in the sprite collection.</summary>
public sealed record RegionAttachment(string Name, string Picture, Vector2 Size, Matrix3x2 Place, Color Color) : Attachment(Name)
{
    /// <summary>None while the skeleton has no sprite collection that holds the picture.</summary>
    public Sprite? Sprite { get; internal set; }
}

public sealed record PointAttachment(string Name, Vector2 Position) : Attachment(Name);

/// <summary>The place of a bone in its parent.</summary>
public record struct BonePose(float X, float Y, float Rotation, float ScaleX = 1, float ScaleY = 1, float ShearX = 0, float ShearY = 0)
{
    public readonly Matrix3x2 ToMatrix()
    {
        var (sinX, cosX) = MathF.SinCos((Rotation + ShearX) * (MathF.PI / 180));
        var (sinY, cosY) = MathF.SinCos((Rotation + 90 + ShearY) * (MathF.PI / 180));
        return new(cosX * ScaleX, sinX * ScaleX, cosY * ScaleY, sinY * ScaleY, X, Y);
    }

    /// <summary>Turns the shorter way round.</summary>
    public static BonePose Lerp(in BonePose from, in BonePose to, float t) => new(
        float.Lerp(from.X, to.X, t),
        float.Lerp(from.Y, to.Y, t),
        from.Rotation + MathF.IEEERemainder(to.Rotation - from.Rotation, 360) * t,
        float.Lerp(from.ScaleX, to.ScaleX, t),
        float.Lerp(from.ScaleY, to.ScaleY, t),
        float.Lerp(from.ShearX, to.ShearX, t),
        float.Lerp(from.ShearY, to.ShearY, t));
}
