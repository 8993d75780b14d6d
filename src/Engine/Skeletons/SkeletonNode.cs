/*
 * Wraps JSON elements so that callers fetch typed values by member name and get errors that say
 * where a bad value is. Each list item or member that is looked up becomes a new node that points
 * to its owner, and this chain up to the root yields the path in a message. The typed lookups go
 * through Find, which gives null for a missing member, and the caller turns that into a fallback,
 * an empty sequence or an error. A member that exists but has the wrong type is an error, not a
 * fallback.
 */
using System.Text.Json;

namespace Engine;

/// <summary>A value in a skeleton file, with its path for error messages.</summary>
/// <param name="name">The name of the member or the file. Empty for items of a list.</param>
internal sealed class SkeletonNode(JsonElement json, string name, SkeletonNode? owner = null, int index = -1)
{
    public string Name => name;

    private JsonElement Json => json;

    /// <summary>The path within the file, for error messages. Built on demand, because a file contains thousands of values.</summary>
    private string Path => owner == null ? name : index >= 0 ? $"{owner.Path}[{index}]" : $"{owner.Path}/{name}";

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can use it in throw
    /// expressions. With a root named "hero", a bad x in the third bone gives "hero/bones[2]/x:
    /// expected a number".
    /// </summary>
    public InvalidDataException Fault(string expectation) => new($"{Path}: {expectation}");

    public bool Has(string member) => json.ValueKind == JsonValueKind.Object && json.TryGetProperty(member, out _);

    public IEnumerable<SkeletonNode> Items(string member) => Find(member) is { } found ? found.Items() : [];

    public IEnumerable<SkeletonNode> Items()
    {
        if (json.ValueKind != JsonValueKind.Array) throw Fault("expected a list");
        // The type check above runs at the call, but the nodes are only created during
        // enumeration, which must happen while the JsonDocument is still open.
        return json.EnumerateArray().Select((item, i) => new SkeletonNode(item, "", this, i));
    }

    public IEnumerable<SkeletonNode> Members(string member) => Find(member) is { } found ? found.Members() : [];

    public IEnumerable<SkeletonNode> Members()
    {
        if (json.ValueKind != JsonValueKind.Object) throw Fault("expected named members");
        return json.EnumerateObject().Select(m => new SkeletonNode(m.Value, m.Name, this));
    }

    public float Number(string member, float fallback = 0)
    {
        if (Find(member) is not { } found) return fallback;
        return found.Json.ValueKind == JsonValueKind.Number ? found.Json.GetSingle() : throw found.Fault("expected a number");
    }

    public string Text(string member) => TextOrNone(member) ?? throw Fault($"expected a text '{member}'");

    public string Text(string member, string fallback) => TextOrNone(member) ?? fallback;

    public string? TextOrNone(string member)
    {
        // An explicit JSON null counts as missing here, whereas Number rejects it.
        if (Find(member) is not { Json.ValueKind: not JsonValueKind.Null } found) return null;
        return found.Json.ValueKind == JsonValueKind.String ? found.Json.GetString() : throw found.Fault("expected a text");
    }

    public Color Color(string member)
    {
        if (TextOrNone(member) is not { } text) return Engine.Color.White;
        return Engine.Color.TryParse(text, out var color) ? color : throw Fault($"'{text}' is no colour RRGGBBAA");
    }

    public int IndexOf<T>(string member, List<T> known, Func<T, string> nameOf)
    {
        var wanted = Text(member);
        // Searches only what the list holds so far, so a reference to a later entry fails. If
        // names repeat, the first one wins.
        var index = known.FindIndex(one => nameOf(one) == wanted);
        return index >= 0 ? index : throw Fault($"{member} '{wanted}' is not defined before it");
    }

    /// <summary>Reads the interpolation from this keyframe to the next.</summary>
    public Ease Curve(int channel)
    {
        if (Find("curve") is not { } found) return default;
        if (found.Json.ValueKind == JsonValueKind.String && found.Json.ValueEquals("stepped")) return new(EaseKind.Held);
        // Each channel takes four consecutive numbers: channel 1 uses places 4 to 7, so the array
        // needs at least 8 entries. Extra entries are accepted, and "stepped" applies to every
        // channel.
        var first = channel * 4;
        if (found.Json.ValueKind != JsonValueKind.Array || found.Json.GetArrayLength() < first + 4)
            throw found.Fault("expected 'stepped' or four numbers for each value");
        return new(EaseKind.Curve, At(first), At(first + 1), At(first + 2), At(first + 3));

        float At(int place) => found.Json[place].GetSingle();
    }

    private SkeletonNode? Find(string member) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(member, out var found) ? new(found, member, this) : null;
}
