using System.Text.Json;

namespace Engine;

/// <summary>A value of a skeleton file that knows its place, for plain messages.</summary>
internal readonly struct SkeletonNode(JsonElement json, string path, string name = "")
{
    public string Name => name;

    public InvalidDataException Fault(string expectation) => new($"{path}: {expectation}");

    public bool Has(string member) => json.ValueKind == JsonValueKind.Object && json.TryGetProperty(member, out _);

    public IEnumerable<SkeletonNode> Items(string member) => Find(member) is { } found ? found.Items() : [];

    public IEnumerable<SkeletonNode> Items()
    {
        if (json.ValueKind != JsonValueKind.Array) throw Fault("expected a list");
        var place = path;
        return json.EnumerateArray().Select((item, i) => new SkeletonNode(item, $"{place}[{i}]"));
    }

    public IEnumerable<SkeletonNode> Members(string member) => Find(member) is { } found ? found.Members() : [];

    public IEnumerable<SkeletonNode> Members()
    {
        if (json.ValueKind != JsonValueKind.Object) throw Fault("expected named members");
        var place = path;
        return json.EnumerateObject().Select(m => new SkeletonNode(m.Value, $"{place}/{m.Name}", m.Name));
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
        var index = known.FindIndex(one => nameOf(one) == wanted);
        return index >= 0 ? index : throw Fault($"{member} '{wanted}' does not stand before it");
    }

    /// <summary>None for a straight way to the next key, empty for a held value, else the four numbers of the channel.</summary>
    public float[]? Curve(int channel)
    {
        if (Find("curve") is not { } found) return null;
        if (found.Json.ValueKind == JsonValueKind.String && found.Json.ValueEquals("stepped")) return [];
        if (found.Json.ValueKind != JsonValueKind.Array || found.Json.GetArrayLength() < channel * 4 + 4)
            throw found.Fault("expected 'stepped' or four numbers for each value");
        return [.. found.Json.EnumerateArray().Skip(channel * 4).Take(4).Select(n => n.GetSingle())];
    }

    private JsonElement Json => json;

    private SkeletonNode? Find(string member) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(member, out var found)
            ? new SkeletonNode(found, $"{path}/{member}", member)
            : null;
}
