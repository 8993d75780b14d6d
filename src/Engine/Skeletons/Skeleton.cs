using System.Numerics;

namespace Engine;

/// <summary>The current pose of a skeleton: the positions of its bones and the pictures in its slots.</summary>
public sealed class Skeleton
{
    private readonly BonePose[] bones;
    private readonly Matrix3x2[] places;
    private readonly SlotPose[] slots;
    private SkeletonSkin skin;

    internal EaseMemory Easing;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        bones = new BonePose[data.Bones.Length];
        places = new Matrix3x2[data.Bones.Length];
        slots = new SlotPose[data.Slots.Length];
        DrawOrder = new int[data.Slots.Length];
        skin = data.Skins[0];
        SetBonesToSetupPose();
        SetSlotsToSetupPose();
        PlaceBones();
    }

    public SkeletonData Data { get; }

    /// <summary>Whether the skeleton is mirrored horizontally.</summary>
    public bool IsFlipped { get; set; }

    /// <summary>The indices of the slots in the order in which they are drawn, from back to front.</summary>
    public int[] DrawOrder { get; }

    /// <summary>The name of the skin, which replaces the pictures in some slots. An unknown name selects the first skin.</summary>
    public string SkinName
    {
        get => skin.Name;
        set => skin = Data.FindSkin(value) ?? Data.Skins[0];
    }

    public void SetBonesToSetupPose()
    {
        for (var i = 0; i < bones.Length; i++) bones[i] = Data.Bones[i].Setup;
    }

    public void SetSlotsToSetupPose()
    {
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i] = new() { Attachment = Data.Slots[i].Attachment, Color = Data.Slots[i].Color };
            DrawOrder[i] = i;
        }
    }

    /// <summary>Computes the positions of all bones. Must be called after the pose has changed.</summary>
    public void PlaceBones()
    {
        for (var i = 0; i < bones.Length; i++) PlaceBone(i);
    }

    /// <summary>Computes only the position of this bone and of the bones on which it depends.</summary>
    internal void PlaceBonesUpTo(int bone)
    {
        if (Data.Bones[bone].Parent is >= 0 and var parent) PlaceBonesUpTo(parent);
        PlaceBone(bone);
    }

    /// <summary>Returns the matrix that transforms points from bone space to skeleton space.</summary>
    public ref readonly Matrix3x2 PlaceOf(int bone) => ref places[bone];

    public ref BonePose PoseOf(int bone) => ref bones[bone];

    public ref SlotPose SlotAt(int slot) => ref slots[slot];

    /// <summary>Returns the attachment that the slot currently shows, or null.</summary>
    public Attachment? AttachmentIn(int slot) => FindAttachment(slot, slots[slot].Attachment);

    public Attachment? FindAttachment(int slot, string? name)
    {
        if (name == null) return null;
        return skin.Attachments.GetValueOrDefault((slot, name)) ?? Data.Skins[0].Attachments.GetValueOrDefault((slot, name));
    }

    /// <summary>Returns the position of a bone, or null if there is no such bone.</summary>
    public Vector2? FindBone(string name) => Data.FindBone(name) is >= 0 and var bone ? places[bone].Translation : null;

    /// <summary>Returns the position of a point attachment, or null if the slot has no such attachment.</summary>
    public Vector2? FindPoint(string slot, string attachment) =>
        Data.FindSlot(slot) is >= 0 and var index && FindAttachment(index, attachment) is PointAttachment point
            ? Vector2.Transform(point.Position, places[Data.Slots[index].Bone])
            : null;

    private void PlaceBone(int bone)
    {
        var parent = Data.Bones[bone].Parent;
        places[bone] = bones[bone].ToMatrix() * (parent < 0 ? Matrix3x2.CreateScale(IsFlipped ? -1 : 1, 1) : places[parent]);
    }
}

public record struct SlotPose(string? Attachment, Color Color);
