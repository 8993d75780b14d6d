using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Karvex.LocalServer.Storage;

/// <summary>The game's records as bytes: public fields by name, as the client writes and reads them, but fast.</summary>
internal static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields, IgnoreNull } },
    };

    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    /// <summary>Malformed text throws a <see cref="JsonException"/>.</summary>
    public static T Read<T>(ReadOnlySpan<byte> text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException($"Expected a {typeof(T).Name}, found null.");

    private static void KeepFields(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not System.Reflection.FieldInfo) type.Properties.RemoveAt(i);
    }

    /// <summary>Texts and lists are never null: an absent one keeps the value that it began with. Nor is any entry of a list.</summary>
    private static void IgnoreNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (!typeof(IEnumerable).IsAssignableFrom(member.PropertyType) || member.Set is not { } set) continue;
            member.Set = (owner, value) =>
            {
                if (value is IList entries && entries.Contains(null)) throw new JsonException($"\"{member.Name}\" has an entry that is null.");
                if (value != null) set(owner, value);
            };
        }
    }
}
