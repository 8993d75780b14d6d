/*
 * Turns one animation node of a skeleton file into a SkeletonAnimation, resolving bone and slot
 * names to indices and throwing a fault at an unknown name or part. Read walks the node's parts:
 * bones fill an array by bone index, slots and draw order become a list of slot timelines, and
 * events are sorted by time. The helpers share the duration field, which grows as keys and events
 * are read, so all reading must finish before Read passes it on.
 */
namespace Engine;

/// <summary>Reads the animations of a skeleton file.</summary>
internal sealed class AnimationReader(List<BoneData> bones, List<SlotData> slots, HashSet<string> eventNames)
{
    private float duration;

    public SkeletonAnimation Read(SkeletonNode node)
    {
        duration = 0;
        var ofBones = new BoneTimeline?[bones.Count];
        var ofSlots = new List<SlotTimeline>();
        foreach (var part in node.Members())
        {
            switch (part.Name)
            {
                case "bones": foreach (var bone in part.Members()) ReadBone(bone, ofBones); break;
                // ReadSlot is lazy. AddRange runs it here, so its keys count towards the duration
                // in time.
                case "slots": ofSlots.AddRange(part.Members().SelectMany(ReadSlot)); break;
                case "drawOrder": ofSlots.Add(ReadOrder(part)); break;
                case "events": break;
                default: throw part.Fault("expected 'bones', 'slots', 'drawOrder' or 'events'");
            }
        }

        // ToArray forces the events to be read now, because ReadEvent can still extend the
        // duration. OrderBy is stable, so events with equal times keep their order.
        var events = node.Items("events").Select(ReadEvent).OrderBy(e => e.Time).ToArray();
        return new(node.Name, duration, ofBones, [.. ofSlots], events);
    }

    private SkeletonEvent ReadEvent(SkeletonNode node)
    {
        var (name, time) = (node.Text("name"), node.Number("time"));
        // Playback raises events only up to the duration, so an event after the last key has to
        // extend it.
        duration = Math.Max(duration, time);
        return eventNames.Contains(name) ? new(name, time) : throw node.Fault($"event '{name}' is not declared");
    }

    private void ReadBone(SkeletonNode node, BoneTimeline?[] timelines)
    {
        var index = bones.FindIndex(bone => bone.Name == node.Name);
        if (index < 0) throw node.Fault("there is no bone of this name");
        // Keys are relative to this setup pose. The neutral values below, 0 for sums and 1 for
        // scales, therefore leave it unchanged before the first key.
        var timeline = timelines[index] = new(bones[index].Setup);
        foreach (var part in node.Members())
        {
            var keys = ReadKeys(part);
            switch (part.Name)
            {
                case "rotate": timeline.Rotation = keys.Value("value", 0); break;
                case "translate": (timeline.X, timeline.Y) = (keys.Value("x", 0), keys.Value("y", 0, channel: 1)); break;
                case "scale": (timeline.ScaleX, timeline.ScaleY) = (keys.Value("x", 1), keys.Value("y", 1, channel: 1)); break;
                case "shear": (timeline.ShearX, timeline.ShearY) = (keys.Value("x", 0), keys.Value("y", 0, channel: 1)); break;
                default: throw part.Fault("expected 'rotate', 'translate', 'scale' or 'shear'");
            }
        }
    }

    private IEnumerable<SlotTimeline> ReadSlot(SkeletonNode node)
    {
        var index = slots.FindIndex(slot => slot.Name == node.Name);
        if (index < 0) throw node.Fault("there is no slot of this name");
        foreach (var part in node.Members())
        {
            var keys = ReadKeys(part);
            yield return part.Name switch
            {
                "rgba" => ReadColor(keys, index),
                "attachment" => new AttachmentTimeline(index, keys.Times, keys.Read(key => key.TextOrNone("name"))),
                _ => throw part.Fault("expected 'rgba' or 'attachment'"),
            };
        }
    }

    private ColorTimeline ReadColor(KeyList keys, int slot)
    {
        // The slot's setup color applies until the first key.
        var before = slots[slot].Color;
        var colors = keys.Read(key => key.Color("color"));
        return new(slot, Channel(0, c => c.R), Channel(1, c => c.G), Channel(2, c => c.B), Channel(3, c => c.A));

        KeyedValue Channel(int number, Converter<Color, float> pick) => keys.Value(Array.ConvertAll(colors, pick), pick(before), number);
    }

    private OrderTimeline ReadOrder(SkeletonNode node)
    {
        var keys = ReadKeys(node);
        return new(keys.Times, keys.Read(ReadOrderKey));
    }

    /// <summary>
    /// Reads a keyframe of the draw order. The keyframe moves some slots by a number of places, and the other slots fill the gaps in order.
    /// </summary>
    private int[] ReadOrderKey(SkeletonNode key)
    {
        // Example with four slots: moving slot 0 by 2 gives [-1, -1, 0, -1], and slots 1, 2 and 3
        // then fill the gaps to give [1, 2, 0, 3].
        var order = new int[slots.Count];
        Array.Fill(order, -1);
        foreach (var offset in key.Items("offsets"))
        {
            var slot = offset.IndexOf("slot", slots, s => s.Name);
            var place = slot + (int)offset.Number("offset");
            // A place is free while it holds -1, so two slots can't be moved to the same one.
            if (place < 0 || place >= order.Length || order[place] >= 0) throw offset.Fault("leads to no free place in the draw order");
            order[place] = slot;
        }

        // The -1 entries don't affect Except, because no slot has that index.
        var rest = new Queue<int>(Enumerable.Range(0, slots.Count).Except(order));
        for (var i = 0; i < order.Length; i++)
            if (order[i] < 0) order[i] = rest.Dequeue();
        return order;
    }

    private KeyList ReadKeys(SkeletonNode timeline)
    {
        var keys = new KeyList(timeline);
        duration = Math.Max(duration, keys.End);
        return keys;
    }
}
