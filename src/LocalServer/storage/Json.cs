using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Karvex.LocalServer.Storage;

/// <summary>
/// Converts the game's records to and from JSON. The format is that of the client's <see cref="Engine.RecordJson"/>, but this class is faster.
/// </summary>
internal static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields, IgnoreNull } },
    };

    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    /// <summary>Throws a <see cref="JsonException"/> if the text is malformed.</summary>
    public static T Read<T>(ReadOnlySpan<byte> text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException($"Expected a {typeof(T).Name}, found null.");

    private static void KeepFields(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not System.Reflection.FieldInfo) type.Properties.RemoveAt(i);
    }

    /// <summary>Keeps the initial value of a string or collection whose JSON value is null, and rejects lists that contain null.</summary>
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
