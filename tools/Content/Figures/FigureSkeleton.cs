/*
 * Turns one recipe and one direction into the JSON text of a skeleton. FigureArt supplies the
 * pictures and the rig; Write then combines bones, slots, skins and animations. The parts refer to
 * each other by name: slots name bones, skins list the pictures for each slot, and regions name
 * pictures by their path. The caller therefore has to put Pieces and the common pictures into the
 * atlas that goes with the skeleton.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Karvex.Tools.Content.Figures.Motions;
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>Writes the skeleton of a figure for one direction: rig, pictures and animations.</summary>
public sealed class FigureSkeleton(FigureRecipe recipe, Facing facing)
{
    private readonly FigureArt art = new(recipe, facing);

    private Rig Rig => art.Rig;

    /// <summary>The pictures that belong only to this figure.</summary>
    public IEnumerable<Piece> Pieces => art.Pieces.Select(p => p.Piece);

    public string Write()
    {
        var json = new JsonObject
        {
            ["bones"] = new JsonArray([.. Rig.Bones.Select(WriteBone)]),
            ["slots"] = new JsonArray([.. Rig.Slots.Select(WriteSlot)]),
            ["skins"] = new JsonArray(WriteSkin("default"), WriteSkin("blue"), WriteSkin("red")),
            ["events"] = new JsonObject { ["HitFreeze"] = new JsonObject() },
            ["animations"] = WriteAnimations(),
        };
        return json.ToJsonString(new JsonSerializerOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
    }

    private JsonNode WriteBone(RigBone bone)
    {
        // Values that equal the defaults, 0 for position and rotation and 1 for scale, are left
        // out to keep the file small.
        var pose = Rig.PoseOf(bone);
        var node = new JsonObject { ["name"] = bone.Name };
        if (bone.Parent != null) node["parent"] = bone.Parent;
        if (pose.X != 0) node["x"] = Round(pose.X);
        if (pose.Y != 0) node["y"] = Round(pose.Y);
        if (pose.Rotation != 0) node["rotation"] = Round(pose.Rotation);
        if (pose.ScaleX != 1) node["scaleX"] = Round(pose.ScaleX);
        return node;
    }

    private JsonNode WriteSlot((string Slot, string Bone) slot)
    {
        var node = new JsonObject { ["name"] = slot.Slot, ["bone"] = slot.Bone };
        // The attachment shown at rest has the same name as its slot. Slots without one start
        // empty: the aura, the flash, and those for which the recipe has no drawings.
        if (slot.Slot is "shadow" or "base" or "effect_point" || art.Pieces.Exists(p => p.Slot == slot.Slot)) node["attachment"] = slot.Slot;
        if (slot.Slot is "aura" or "flash") node["blend"] = "additive";
        return node;
    }

    private JsonObject WriteSkin(string name)
    {
        var slots = new JsonObject();
        // The skins of the two sides only replace the base. It keeps the attachment name "base",
        // so a change of skin recolours it without a change to the slot or the animations.
        if (name != "default")
        {
            Add("base", "base", CommonArt.Pieces[$"base_{name}"]);
            return new JsonObject { ["name"] = name, ["attachments"] = slots };
        }

        Add("shadow", "shadow", CommonArt.Pieces["shadow"]);
        Add("base", "base", CommonArt.Pieces["base"]);
        Add("aura", "aura", CommonArt.Pieces["aura"]);
        foreach (var flash in CommonArt.Flashes) Add("flash", flash, CommonArt.Pieces[flash]);
        foreach (var (slot, attachment, piece) in art.Pieces) Add(slot, attachment, piece);
        slots["effect_point"] = new JsonObject { ["effect_point"] = new JsonObject { ["type"] = "point" } };
        return new JsonObject { ["name"] = name, ["attachments"] = slots };

        void Add(string slot, string attachment, Piece piece)
        {
            // The first picture of a slot creates its list, and later ones join it, such as
            // "face_blink" after "face".
            if (slots[slot] is not JsonObject list) slots[slot] = list = [];
            list[attachment] = WriteRegion(slot, piece);
        }
    }

    /// <summary>Writes the position of a picture relative to its bone.</summary>
    private JsonObject WriteRegion(string slot, Piece piece)
    {
        // The slot must exist in the rig, otherwise First throws.
        var bone = Rig.Bone(Rig.Slots.First(s => s.Slot == slot).Bone);
        // Effects and the objects in the hands are already drawn relative to their bone.
        var origin = slot is "left" or "right" or "aura" or "flash" ? SKPoint.Empty : new SKPoint(bone.X, bone.Y);
        // The position is the centre of the picture. Drawings count y downwards but bones count
        // upwards, hence the minus sign: a box from -90 to -50 has its centre at height 70, which
        // is 10 above a bone at 60. Dividing by UnitsPerCell converts drawing units to cells.
        return new JsonObject
        {
            ["path"] = piece.Name,
            ["x"] = Round((piece.Box.MidX - origin.X) / Rig.UnitsPerCell),
            ["y"] = Round((-piece.Box.MidY - origin.Y) / Rig.UnitsPerCell),
            ["width"] = Round(piece.Box.Width / Rig.UnitsPerCell),
            ["height"] = Round(piece.Box.Height / Rig.UnitsPerCell),
        };
    }

    private JsonObject WriteAnimations()
    {
        var all = new JsonObject();
        // Let each figure breathe at its own pace, because breathing in unison looks mechanical.
        var pace = 1.9f + recipe.Name.Sum(letter => letter) % 7 * .09f;
        // The pace depends only on the name, so it stays the same in each build. The remainder is
        // 0 to 6, which gives 1.9 to 2.44 seconds.
        Add("idle", pace, take => Standing.Idle(take, art.HasFace));
        if (recipe.Motion == null) return all;
        Add("death", 1.1f,
            take => Standing.Death(take, Rig.Slots.Select(s => s.Slot).Where(s => s is not ("aura" or "flash" or "effect_point")), art.HasFace));
        Add("thrown", .24f, take => Standing.Thrown(take, art.HasFace));
        // Cheering and sighing follow the figure's pace too: with a pace of 2, they last 1.5 and 3
        // seconds.
        Add("cheer", 1.5f * pace / 2, take => Standing.Cheer(take, art.HasFace));
        Add("sad", 1.5f * pace, take => Standing.Sigh(take, art.HasFace));
        if (recipe.Motion == "none") return all;

        // FigureRecipe.ReadAll rejects unknown motions, so the key exists for recipes that come
        // from there.
        var (first, second) = Blow.Kinds[recipe.Motion];
        var magic = recipe.Magic.TrimStart('#');
        Add("run", .42f, take => Standing.Run(take));
        // The list holds the blows in the order in which they are struck. Attacks pass no magic
        // colour, but skills do.
        Add("attack", 1, take => Fighting.Strike(take, [first], art));
        Add("attack2", 1, take => Fighting.Strike(take, [second], art));
        Add("skill", 1.3f, take => Fighting.Strike(take, [first], art, magic));
        Add("skill2", 1.3f, take => Fighting.Strike(take, [second], art, magic));
        Add("skill_triple", 1.8f, take => Fighting.Strike(take, [first, second, first], art, magic));
        Add("skill_casting", .9f, take => Fighting.Chant(take, art.HasFace, magic));
        Add("skill_run", .36f, take => Fighting.Charge(take, first, art.HasFace));
        return all;

        void Add(string name, float length, Action<Take> act)
        {
            // Each animation gets its own Take, which the action fills before it is converted to
            // JSON.
            var take = new Take(facing, length);
            act(take);
            all[name] = take.ToJson();
        }
    }

    /// <summary>
    /// Rounding as a decimal writes 0.1 and not the digits of the nearest binary fraction. The cast
    /// throws if the value is infinite or not a number, so a broken pose stops the build.
    /// </summary>
    private static JsonNode Round(float value) => JsonValue.Create(Math.Round((decimal)value, 4));
}
