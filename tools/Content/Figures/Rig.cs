using Engine;

namespace Karvex.Tools.Content.Figures;

/// <summary>A bone of the rig that all figures share, in its rest position. There are 100 units per board cell, and y points up.</summary>
public sealed record RigBone(string Name, string? Parent, float X, float Y, float Rotation = 0, bool IsMirrored = false);

/// <summary>The bones and slots of a figure that faces in a certain direction.</summary>
public sealed class Rig
{
    public const float UnitsPerCell = 100;

    private Rig(IReadOnlyList<RigBone> bones, IReadOnlyList<(string Slot, string Bone)> slots) => (Bones, Slots) = (bones, slots);

    /// <summary>The bones, with parents before their children.</summary>
    public IReadOnlyList<RigBone> Bones { get; }

    /// <summary>The slots, from back to front.</summary>
    public IReadOnlyList<(string Slot, string Bone)> Slots { get; }

    public RigBone Bone(string name) => Bones.First(bone => bone.Name == name);

    /// <param name="top">The height of the figure with its hat.</param>
    /// <param name="brow">The height of the upper edge of the figure's face. Anything above this height doesn't hide the eyes.</param>
    /// <param name="weaponLength">The distance from the right hand to the point where projectiles start, usually the tip of the weapon.</param>
    /// <param name="flashesAtTip">Whether an attack's flash appears where projectiles start, and not where the attack hits.</param>
    public static Rig Of(Facing facing, float top, float brow, float weaponLength, bool flashesAtTip)
    {
        // Seen from the front, the right hand is on the left. Seen from the side, it is the one near the viewer.
        var (right, left, tilt) = facing switch
        {
            Facing.Front => (-31f, 31f, 14f),
            Facing.Back => (31f, -31f, -14f),
            _ => (21f, 31f, -26f),
        };
        var (sin, cos) = MathF.SinCos(tilt * MathF.PI / 180);
        var (tipX, tipY) = (right - sin * weaponLength, 35 + cos * weaponLength);
        var flash = flashesAtTip ? new RigBone("flash", "right", tipX, tipY, tilt) : facing switch
        {
            Facing.Front => new("flash", "figure", -30, 36, 0, IsMirrored: true),
            Facing.Back => new("flash", "figure", 30, 42),
            _ => new("flash", "figure", 44, 44),
        };
        return new(
            [
                new("root", null, 0, 0),
                new("ground", "root", 0, 0),
                new("hpbar", "root", 0, top + 8),
                new("brow", "root", 0, brow),
                new("aura", "root", 0, 50),
                new("figure", "root", 0, 0),
                new("body", "figure", 0, 10),
                new("back", "body", 0, 54),
                new("chest", "body", 0, 42),
                new("head", "body", 0, 58),
                new("left", "body", left, 37, -tilt * .5f),
                new("right", "body", right, 35, tilt),
                new("projectile_point", "right", tipX, tipY),
                flash,
            ],
            [.. SlotsOf(facing).Select(slot => (slot, BoneOf(slot)))]);
    }

    /// <summary>Returns the position and rotation of a bone relative to its parent. The position is in cells.</summary>
    public BonePose PoseOf(RigBone bone)
    {
        if (bone.Parent == null) return new(bone.X / UnitsPerCell, bone.Y / UnitsPerCell, bone.Rotation);
        var parent = Bone(bone.Parent);
        var (sin, cos) = MathF.SinCos(-parent.Rotation * MathF.PI / 180);
        float x = (bone.X - parent.X) / UnitsPerCell, y = (bone.Y - parent.Y) / UnitsPerCell;
        return new(x * cos - y * sin, x * sin + y * cos, bone.Rotation - parent.Rotation, bone.IsMirrored ? -1 : 1);
    }

    private static string[] SlotsOf(Facing facing) => facing switch
    {
        Facing.Front => ["shadow", "aura", "base", "back", "mane", "body", "head", "face", "left", "right", "flash", "effect_point"],
        Facing.Back => ["shadow", "aura", "flash", "base", "left", "right", "body", "back", "mane", "head", "effect_point"],
        _ => ["shadow", "aura", "base", "left", "back", "body", "mane", "head", "face", "right", "flash", "effect_point"],
    };

    private static string BoneOf(string slot) => slot switch
    {
        "shadow" => "ground",
        "base" => "figure",
        "mane" or "face" => "head",
        "effect_point" => "chest",
        _ => slot,
    };
}
