namespace Karvex.Tools.Content.Figures;

/// <summary>A bone of the one rig that serves all figures. Places are those of the standing figure: 100 to a board cell, y upward.</summary>
public sealed record RigBone(string Name, string? Parent, float X, float Y, float Rotation = 0);

/// <summary>The bones and slots of a figure, as seen from one side.</summary>
public sealed class Rig
{
    public const float UnitsPerCell = 100;

    private Rig(IReadOnlyList<RigBone> bones, IReadOnlyList<(string Slot, string Bone)> slots) => (Bones, Slots) = (bones, slots);

    /// <summary>Parents first.</summary>
    public IReadOnlyList<RigBone> Bones { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<(string Slot, string Bone)> Slots { get; }

    public RigBone Bone(string name) => Bones.First(bone => bone.Name == name);

    /// <param name="top">Height of the figure with its hat.</param>
    public static Rig Of(Facing facing, float top)
    {
        // The right hand is left for the viewer of a front, and near him when the figure looks to the right.
        var (right, left, tilt) = facing switch
        {
            Facing.Front => (-31f, 31f, 14f),
            Facing.Back => (31f, -31f, -14f),
            _ => (13f, 27f, -12f),
        };
        return new(
            [
                new("root", null, 0, 0),
                new("ground", "root", 0, 0),
                new("hpbar", "root", 0, top + 8),
                new("figure", "root", 0, 0),
                new("body", "figure", 0, 10),
                new("back", "body", 0, 54),
                new("chest", "body", 0, 42),
                new("head", "body", 0, 58),
                new("right", "body", right, 35, tilt),
                new("projectile_point", "right", right, 60),
                new("left", "body", left, 37, -tilt * .5f),
                new("effect", "root", 0, 45),
            ],
            [.. SlotsOf(facing)]);
    }

    private static IEnumerable<(string, string)> SlotsOf(Facing facing)
    {
        string[] middle = facing switch
        {
            Facing.Front => ["back", "mane", "body", "head", "face", "left", "right"],
            Facing.Back => ["left", "right", "body", "back", "head", "mane"],
            _ => ["left", "back", "body", "mane", "head", "face", "right"],
        };
        return [("shadow", "ground"), ("base", "figure"), ("aura", "effect"), .. middle.Select(slot => (slot, BoneOf(slot))), ("flash", "effect"), ("effect_point", "chest")];
    }

    private static string BoneOf(string slot) => slot is "mane" or "face" ? "head" : slot;
}
