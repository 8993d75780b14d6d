using System.Numerics;

namespace Engine;

/// <summary>The pose of one figure: where its bones stand and what its slots show.</summary>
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

    /// <summary>Mirrors the figure from left to right.</summary>
    public bool IsFlipped { get; set; }

    /// <summary>Slots from back to front.</summary>
    public int[] DrawOrder { get; }

    /// <summary>Other pictures in some of the slots, until another skin is chosen. An unknown name counts as the first skin.</summary>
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

    /// <summary>Works out the places of all bones; to be called when the pose has changed.</summary>
    public void PlaceBones()
    {
        for (var i = 0; i < bones.Length; i++) PlaceBone(i);
    }

    /// <summary>Only of this bone and those that carry it.</summary>
    internal void PlaceBonesUpTo(int bone)
    {
        if (Data.Bones[bone].Parent is >= 0 and var parent) PlaceBonesUpTo(parent);
        PlaceBone(bone);
    }

    /// <summary>From the bone's own space into that of the figure.</summary>
    public ref readonly Matrix3x2 PlaceOf(int bone) => ref places[bone];

    public ref BonePose PoseOf(int bone) => ref bones[bone];

    public ref SlotPose SlotAt(int slot) => ref slots[slot];

    /// <summary>What the slot shows now.</summary>
    public Attachment? AttachmentIn(int slot) => FindAttachment(slot, slots[slot].Attachment);

    public Attachment? FindAttachment(int slot, string? name)
    {
        if (name == null) return null;
        return skin.Attachments.GetValueOrDefault((slot, name)) ?? Data.Skins[0].Attachments.GetValueOrDefault((slot, name));
    }

    /// <summary>None when there is no such bone.</summary>
    public Vector2? FindBone(string name) => Data.FindBone(name) is >= 0 and var bone ? places[bone].Translation : null;

    /// <summary>None when the slot, or a point attachment of that name in it, is missing.</summary>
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
