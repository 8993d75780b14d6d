/*
 * Converts objects to and from JSON one member at a time. The factory claims the types it handles
 * and builds a converter for each by reflection, passing on the shared rules. The converter gets
 * the type's members from JsonMember once; reading looks them up by name, while writing follows
 * the order of the array. Member values go back through JsonSerializer with the same options.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// Creates JSON converters for all plain classes and structs. The JSON library itself converts numbers, strings, collections and system types.
/// </summary>
internal sealed class MemberConverterFactory(MemberRules rules) : JsonConverterFactory
{
    public override bool CanConvert(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !typeof(IEnumerable).IsAssignableFrom(type)
        && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(MemberConverter<>).MakeGenericType(type), rules)!;
}

internal sealed class MemberConverter<T> : JsonConverter<T>
{
    private readonly JsonMember[] members;
    private readonly Dictionary<string, JsonMember> exact;
    private readonly Dictionary<string, JsonMember> ignoringCase = new(StringComparer.OrdinalIgnoreCase);

    public MemberConverter(MemberRules rules)
    {
        members = JsonMember.Of(typeof(T), rules);
        // Throws if two members have the same name, so names must be unique within a type.
        exact = members.ToDictionary(m => m.Name);
        if (rules.Properties)
        {
            // Of names that differ only in case, the first one wins. Without rules.Properties this
            // stays empty, and names must match exactly.
            foreach (var member in members.Where(m => m.CanWrite)) ignoringCase.TryAdd(member.Name, member);
        }
    }

    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            throw new JsonException($"Expected an object for {typeof(T).Name}, found {reader.TokenType}.");
        }

        // Held as an object so that a struct stays in one box, which each Set changes. A typed
        // variable would be boxed anew for each call, and the values would be lost.
        var result = Activator.CreateInstance(typeof(T), nonPublic: true)!;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var member = Find(reader.GetString()!);
            reader.Read();
            if (member is not { CanWrite: true })
            {
                reader.Skip();
                continue;
            }

            member.Set(result, JsonSerializer.Deserialize(ref reader, member.Type, options));
        }

        // Runs for every member, including those absent from the text, and only after the whole
        // object has been read.
        foreach (var member in members)
        {
            member.Complete(result);
        }

        return (T)result;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        foreach (var member in members)
        {
            writer.WritePropertyName(member.Name);
            JsonSerializer.Serialize(writer, member.Get(value!), member.Type, options);
        }

        writer.WriteEndObject();
    }

    private JsonMember? Find(string name) =>
        exact.GetValueOrDefault(name) ?? ignoringCase.GetValueOrDefault(name);
}
