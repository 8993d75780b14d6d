namespace Engine;

/// <summary>Reads the animations of a skeleton file.</summary>
internal sealed class AnimationReader(List<BoneData> bones, List<SlotData> slots, HashSet<string> eventNames)
{
    private float duration;

    public SkeletonAnimation Read(SkeletonNode node)
    {
        duration = 0;
        var timelines = new List<Timeline>();
        foreach (var part in node.Members())
        {
            switch (part.Name)
            {
                case "bones": timelines.AddRange(part.Members().Select(ReadBone)); break;
                case "slots": timelines.AddRange(part.Members().SelectMany(ReadSlot)); break;
                case "drawOrder": timelines.Add(ReadOrder(part)); break;
                case "events": break;
                default: throw part.Fault("expected 'bones', 'slots', 'drawOrder' or 'events'");
            }
        }

        var events = node.Items("events").Select(ReadEvent).OrderBy(e => e.Time).ToArray();
        return new(node.Name, duration, [.. timelines], events);
    }

    private SkeletonEvent ReadEvent(SkeletonNode node)
    {
        var name = node.Text("name");
        return eventNames.Contains(name) ? new(name, Time(node)) : throw node.Fault($"event '{name}' is not declared");
    }

    private Timeline ReadBone(SkeletonNode node)
    {
        var index = bones.FindIndex(bone => bone.Name == node.Name);
        if (index < 0) throw node.Fault("there is no bone of this name");
        var timeline = new BoneTimeline(index);
        foreach (var part in node.Members())
        {
            switch (part.Name)
            {
                case "rotate": timeline.Rotation = ReadValue(part, "value", 0); break;
                case "translate": (timeline.X, timeline.Y) = ReadPair(part, 0); break;
                case "scale": (timeline.ScaleX, timeline.ScaleY) = ReadPair(part, 1); break;
                case "shear": (timeline.ShearX, timeline.ShearY) = ReadPair(part, 0); break;
                default: throw part.Fault("expected 'rotate', 'translate', 'scale' or 'shear'");
            }
        }

        return timeline;
    }

    private (KeyedValue X, KeyedValue Y) ReadPair(SkeletonNode keys, float neutral) =>
        (ReadValue(keys, "x", neutral), ReadValue(keys, "y", neutral, 1));

    private IEnumerable<Timeline> ReadSlot(SkeletonNode node)
    {
        var index = slots.FindIndex(slot => slot.Name == node.Name);
        if (index < 0) throw node.Fault("there is no slot of this name");
        foreach (var part in node.Members())
        {
            yield return part.Name switch
            {
                "rgba" => ReadColor(part, index),
                "attachment" => new AttachmentTimeline(index, Times(part), [.. part.Items().Select(key => key.TextOrNone("name"))]),
                _ => throw part.Fault("expected 'rgba' or 'attachment'"),
            };
        }
    }

    private ColorTimeline ReadColor(SkeletonNode keys, int slot)
    {
        var setup = slots[slot].Color;
        var colors = keys.Items().Select(key => key.Color("color")).ToArray();
        return new(slot, Channel(0, setup.R, c => c.R), Channel(1, setup.G, c => c.G), Channel(2, setup.B, c => c.B), Channel(3, setup.A, c => c.A));

        KeyedValue Channel(int number, float before, Func<Color, float> pick) =>
            new(before, Times(keys), [.. colors.Select(pick)], Eases(keys, number));
    }

    /// <summary>A key moves slots by so many places in the setup order; the others keep their order around them.</summary>
    private OrderTimeline ReadOrder(SkeletonNode keys) => new(Times(keys), [.. keys.Items().Select(key =>
    {
        var order = new int[slots.Count];
        Array.Fill(order, -1);
        var moved = new HashSet<int>();
        foreach (var offset in key.Items("offsets"))
        {
            var slot = offset.IndexOf("slot", slots, s => s.Name);
            var place = slot + (int)offset.Number("offset");
            if (place < 0 || place >= order.Length || order[place] >= 0) throw offset.Fault("leads to no free place in the draw order");
            order[place] = slot;
            moved.Add(slot);
        }

        var rest = Enumerable.Range(0, slots.Count).Where(slot => !moved.Contains(slot)).GetEnumerator();
        for (var i = 0; i < order.Length; i++)
            if (order[i] < 0 && rest.MoveNext()) order[i] = rest.Current;
        return order;
    })]);

    private KeyedValue ReadValue(SkeletonNode keys, string member, float neutral, int channel = 0) =>
        new(neutral, Times(keys), [.. keys.Items().Select(key => key.Number(member, neutral))], Eases(keys, channel));

    private float[] Times(SkeletonNode keys)
    {
        var times = keys.Items().Select(Time).ToArray();
        for (var i = 1; i < times.Length; i++)
            if (times[i] <= times[i - 1]) throw keys.Fault($"key {i} is not later than the one before it");
        return times;
    }

    private float Time(SkeletonNode node)
    {
        var time = node.Number("time");
        duration = Math.Max(duration, time);
        return time;
    }

    /// <summary>A curve gives four numbers for each value of the key, one value after the other.</summary>
    private static Ease[] Eases(SkeletonNode keys, int channel) => [.. keys.Items().Select(key => key.Curve(channel) switch
    {
        null => default,
        [] => new Ease(EaseKind.Held),
        var c => new Ease(EaseKind.Curve, c[0], c[1], c[2], c[3]),
    })];
}
