/*
 * Wraps System.Text.Json with one set of options, whose converter factory receives the member
 * rules, and limits the length and depth of texts.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The common part of the two JSON formats. The rules determine which members are written and read.</summary>
internal sealed class JsonForm(MemberRules rules)
{
    private const int MaxDepth = 64;
    private const int MaxCharacters = 64 * 1024 * 1024;

    private readonly JsonSerializerOptions options = new()
    {
        MaxDepth = MaxDepth,
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new MemberConverterFactory(rules) },
    };

    /// <summary>
    /// The runtime type is used so that members of a derived class are written even if T is its
    /// base.
    /// </summary>
    public string Write<T>(T value) => JsonSerializer.Serialize(value, value?.GetType() ?? typeof(T), options);

    public T Read<T>(string text)
    {
        if (text.Length > MaxCharacters)
        {
            throw new JsonException($"The text has {text.Length} characters, more than the {MaxCharacters} allowed.");
        }

        // The text "null" counts as an error, so callers never receive null.
        return JsonSerializer.Deserialize<T>(text, options)
            ?? throw new JsonException($"Expected a {typeof(T).Name}, found null.");
    }
}
