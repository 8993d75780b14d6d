using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Named numbers and texts in one file. Without a path they stay in memory.</summary>
internal sealed class ValueFile
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly string? path;
    private readonly bool isSecret;

    public ValueFile(string? path, bool isSecret = false)
    {
        this.path = path;
        this.isSecret = isSecret;
        Values = Read();
    }

    public Content Values { get; }

    public void Save()
    {
        if (path != null) AtomicFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(Values, Options), isSecret);
    }

    private Content Read()
    {
        if (path == null || !File.Exists(path)) return new();
        try
        {
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), Options) ?? throw new JsonException("it is empty");
            return content.Texts.ContainsValue(null!) ? throw new JsonException("a text is null") : content;
        }
        // An invalid operation is a whole kind of values that is null.
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            // The fault's text could quote a secret.
            Log.Warning($"{path} cannot be read{(isSecret ? "" : $": {fault.Message}")}. It is kept as {Path.GetFileName(path)}.broken.");
            KeepAside(path);
            return new();
        }
    }

    private static void KeepAside(string path)
    {
        try
        {
            File.Move(path, path + ".broken", overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be moved: {fault.Message}");
        }
    }

    internal sealed class Content
    {
        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, int> Integers { get; } = new(StringComparer.Ordinal);

        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, float> Floats { get; } = new(StringComparer.Ordinal);

        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, string> Texts { get; } = new(StringComparer.Ordinal);
    }
}
