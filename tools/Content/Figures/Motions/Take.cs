using System.Text.Json.Nodes;

namespace Karvex.Tools.Content.Figures.Motions;

/// <summary>The ways in which a value changes from one keyframe to the next.</summary>
public enum Pace { Smooth, Fast, Soft, Even, Jump }

/// <summary>The offset of a bone from its rest position. Forward is the direction that the figure faces, in every view.</summary>
public readonly record struct Reach(float Forward, float Up)
{
    public static readonly Reach None;

    public static Reach operator +(Reach a, Reach b) => new(a.Forward + b.Forward, a.Up + b.Up);
}

/// <summary>Builds one animation from keyframes. Callers describe the movements as if the figure faced right.</summary>
/// <remarks>If the figure faces the viewer, movements forward become movements down. If it faces away, they become movements up.</remarks>
public sealed class Take(Facing facing, float length)
{
    private const float CellsPerUnit = 1 / Rig.UnitsPerCell;

    private readonly JsonObject bones = [];
    private readonly JsonObject slots = [];
    private readonly JsonArray events = [];

    public Facing Facing => facing;

    public float Length => length;

    /// <summary>Moves a bone away from its rest position.</summary>
    public void Move(string bone, params (float Time, Reach Way, Pace Pace)[] keys) =>
        Add(bone, "translate", keys.Select(key => (key.Time, key.Pace, Flat(key.Way))), "x", "y");

    public void Scale(string bone, params (float Time, float X, float Y, Pace Pace)[] keys) =>
        Add(bone, "scale", keys.Select(key => (key.Time, key.Pace, new[] { key.X, key.Y })), "x", "y");

    /// <summary>
    /// Rotates the object that a hand holds. Positive angles rotate it backwards over the shoulder, negative angles forward and down.
    /// </summary>
    public void Swing(string bone, params (float Time, float Angle, Pace Pace)[] keys)
    {
        // Reduce the angles of forward swings, because the weapon already leans forward at rest.
        const float WayDown = .78f;
        var sign = facing == Facing.Front ? -1 : 1;
        Add(bone, "rotate", keys.Select(key => (key.Time, key.Pace, new[] { key.Angle * sign * (key.Angle < 0 ? WayDown : 1) })), "value");
    }

    /// <summary>Rotates a bone by the same angle in every view of the figure.</summary>
    public void Turn(string bone, params (float Time, float Angle, Pace Pace)[] keys) =>
        Add(bone, "rotate", keys.Select(key => (key.Time, key.Pace, new[] { key.Angle })), "value");

    /// <summary>Leans the body forward by an angle in degrees. Seen from the front or the back, only the head moves.</summary>
    public void Lean(params (float Time, float Angle, Pace Pace)[] keys)
    {
        if (facing == Facing.Side)
        {
            Turn("body", [.. keys.Select(key => (key.Time, -key.Angle, key.Pace))]);
            return;
        }

        Move("head", [.. keys.Select(key => (key.Time, new Reach(key.Angle * .45f, -Math.Abs(key.Angle) * .1f), key.Pace))]);
    }

    public void Show(string slot, params (float Time, string? Attachment)[] keys) =>
        Slot(slot)["attachment"] = new JsonArray([.. keys.Select(key => new JsonObject { ["time"] = Round(key.Time), ["name"] = key.Attachment })]);

    /// <summary>Changes the transparency of a slot over time. The colour stays the same.</summary>
    public void Fade(string slot, string color, params (float Time, float Alpha, Pace Pace)[] keys)
    {
        var list = new JsonArray();
        for (var i = 0; i < keys.Length; i++)
        {
            var node = new JsonObject { ["time"] = Round(keys[i].Time), ["color"] = $"{color}{(int)(Math.Clamp(keys[i].Alpha, 0, 1) * 255):X2}" };
            if (keys[i].Pace == Pace.Jump) node["curve"] = "stepped";
            list.Add(node);
        }

        Slot(slot)["rgba"] = list;
    }

    /// <summary>Adds the moment of impact, at which the attack or skill takes effect.</summary>
    public void Hit(float time) => events.Add(new JsonObject { ["time"] = Round(time), ["name"] = "HitFreeze" });

    public JsonObject ToJson()
    {
        // Add a keyframe at the end, because an animation ends with its last keyframe.
        Add("root", "rotate", [(0, Pace.Even, [0f]), (length, Pace.Even, [0f])], "value");
        var json = new JsonObject { ["bones"] = bones };
        if (slots.Count > 0) json["slots"] = slots;
        if (events.Count > 0) json["events"] = events;
        return json;
    }

    private float[] Flat(Reach way) => facing switch
    {
        Facing.Side => [way.Forward * CellsPerUnit, way.Up * CellsPerUnit],
        Facing.Front => [0, (way.Up - way.Forward * .5f) * CellsPerUnit],
        _ => [0, (way.Up + way.Forward * .4f) * CellsPerUnit],
    };

    private void Add(string bone, string kind, IEnumerable<(float Time, Pace Pace, float[] Values)> told, params string[] names)
    {
        var keys = told.ToList();
        var list = new JsonArray();
        for (var i = 0; i < keys.Count; i++)
        {
            var node = new JsonObject { ["time"] = Round(keys[i].Time) };
            for (var n = 0; n < names.Length; n++) node[names[n]] = Round(keys[i].Values[n]);
            if (i + 1 < keys.Count && Curve(keys[i], keys[i + 1]) is { } curve) node["curve"] = curve;
            list.Add(node);
        }

        if (bones[bone] is not JsonObject timelines) bones[bone] = timelines = [];
        timelines[kind] = list;
    }

    private static JsonNode? Curve((float Time, Pace Pace, float[] Values) from, (float Time, Pace Pace, float[] Values) to)
    {
        if (from.Pace == Pace.Jump) return "stepped";
        if (from.Pace == Pace.Even || from.Values.SequenceEqual(to.Values)) return null;
        // The times and values of the curve's two control points. 0 stands for the first keyframe, and 1 for the second.
        var (t1, w1, t2, w2) = from.Pace switch
        {
            Pace.Fast => (.55f, .05f, .9f, .6f),
            Pace.Soft => (.1f, .5f, .4f, 1f),
            _ => (.35f, 0f, .65f, 1f),
        };
        var numbers = new JsonArray();
        for (var n = 0; n < from.Values.Length; n++)
        {
            var (value, way, span) = (from.Values[n], to.Values[n] - from.Values[n], to.Time - from.Time);
            foreach (var number in (float[])[from.Time + span * t1, value + way * w1, from.Time + span * t2, value + way * w2])
                numbers.Add(Round(number));
        }

        return numbers;
    }

    private JsonObject Slot(string name)
    {
        if (slots[name] is not JsonObject found) slots[name] = found = [];
        return found;
    }

    /// <summary>Rounds the value as a decimal, so that files contain 0.35 and not 0.3499999940395355.</summary>
    private static JsonNode Round(float value) => JsonValue.Create(Math.Round((decimal)value, 4));
}
