/*
 * Turns the JSON text of a skeleton into SkeletonData, replacing references by name with indices
 * into the arrays of bones and slots. The public Read parses the text and hands the root node to
 * the private one, which reads bones, slots, skins and animations in this order. The order
 * matters, because slots look up bones, skins look up slots, and the animation reader receives
 * both lists and the event names. Unknown names and unsupported values stop the reading with an
 * InvalidDataException from SkeletonNode.Fault.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads skeletons in Spine's JSON format (version 4). Files with unsupported attachments or keyframes are rejected, because their
/// skeletons would look wrong.
/// </summary>
/// <remarks>Supports region and point attachments, and keyframes for bones, colours, attachments, draw order and events.</remarks>
public static class SkeletonReader
{
    /// <exception cref="InvalidDataException">
    /// The file is invalid or uses an unsupported feature. The message contains the position and the reason.
    /// </exception>
    public static SkeletonData Read(string name, string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            // The document is disposed on return, so the private Read copies its lazy sequences
            // into lists and arrays before that.
            return Read(name, new SkeletonNode(document.RootElement, name));
        }
        catch (JsonException fault)
        {
            // LineNumber counts from zero, hence the + 1.
            throw new InvalidDataException($"{name}: line {fault.LineNumber + 1}: no valid JSON", fault);
        }
    }

    private static SkeletonData Read(string name, SkeletonNode root)
    {
        var bones = new List<BoneData>();
        // ReadBone gets the list that is still being filled, so a parent is only found if it comes
        // earlier in the file.
        foreach (var node in root.Items("bones")) bones.Add(ReadBone(node, bones));
        if (bones.Count == 0) throw root.Fault("expected at least one bone");
        var slots = new List<SlotData>();
        foreach (var node in root.Items("slots")) slots.Add(ReadSlot(node, bones));

        var skins = root.Items("skins").Select(node => ReadSkin(node, slots)).ToList();
        // Keeps at least one skin in the data, because the first skin is the fallback for
        // attachments that another skin lacks.
        if (skins.Count == 0) skins.Add(new("default", []));
        var reader = new AnimationReader(bones, slots, [.. root.Members("events").Select(e => e.Name)]);
        return new()
        {
            Name = name,
            Bones = [.. bones],
            Slots = [.. slots],
            Skins = [.. skins],
            Animations = [.. root.Members("animations").Select(reader.Read)],
        };
    }

    private static BoneData ReadBone(SkeletonNode node, List<BoneData> earlier)
    {
        if (node.Text("inherit", "normal") != "normal") throw node.Fault("bones can only inherit in the way 'normal'");
        // Only the first bone keeps -1. It can't name a parent, since the list is still empty
        // then, and later bones must name one, so there is exactly one root and each parent index
        // is smaller than the bone's own.
        var parent = -1;
        if (node.Has("parent"))
            parent = node.IndexOf("parent", earlier, bone => bone.Name);
        else if (earlier.Count > 0)
            throw node.Fault("only the first bone has no parent");
        return new(node.Text("name"), parent, new(
            node.Number("x"), node.Number("y"), node.Number("rotation"),
            node.Number("scaleX", 1), node.Number("scaleY", 1), node.Number("shearX"), node.Number("shearY")));
    }

    private static SlotData ReadSlot(SkeletonNode node, List<BoneData> bones) => new(
        node.Text("name"),
        node.IndexOf("bone", bones, bone => bone.Name),
        node.TextOrNone("attachment"),
        node.Color("color"),
        node.Text("blend", "normal") switch
        {
            "normal" => false,
            "additive" => true,
            var other => throw node.Fault($"blend '{other}' is neither 'normal' nor 'additive'"),
        });

    private static SkeletonSkin ReadSkin(SkeletonNode node, List<SlotData> slots)
    {
        var attachments = new Dictionary<(int, string), Attachment>();
        foreach (var slot in node.Members("attachments"))
        {
            var index = slots.FindIndex(s => s.Name == slot.Name);
            if (index < 0) throw slot.Fault("there is no slot of this name");
            // The file nests attachments by slot name and then by attachment name, while the
            // dictionary is flat: "sword" in the slot with index 3 gets the key (3, "sword"). A
            // repeated key replaces the earlier attachment.
            foreach (var attachment in slot.Members()) attachments[(index, attachment.Name)] = ReadAttachment(attachment);
        }

        return new(node.Text("name"), attachments);
    }

    /// <summary>
    /// The name comes from the member's key and also serves as the picture name if there is no
    /// path. Position, rotation and scale are combined into one matrix here, with no shear. Sprite
    /// stays null until SkeletonData.Sprites is set.
    /// </summary>
    private static Attachment ReadAttachment(SkeletonNode node) => node.Text("type", "region") switch
    {
        "region" => new RegionAttachment(
            node.Name,
            node.Text("path", node.Name),
            new(node.Number("width"), node.Number("height")),
            new BonePose(node.Number("x"), node.Number("y"), node.Number("rotation"), node.Number("scaleX", 1), node.Number("scaleY", 1)).ToMatrix(),
            node.Color("color")),
        "point" => new PointAttachment(node.Name, new Vector2(node.Number("x"), node.Number("y"))),
        var other => throw node.Fault($"attachment type '{other}' is neither 'region' nor 'point'"),
    };
}
