using System.Text.Json;

namespace Karvex.LocalServer.Chat;

/// <summary>An event that a chat client has sent: its name and its first argument. Further arguments are ignored.</summary>
internal sealed record ChatEvent(string Name, string Payload)
{
    /// <summary>Returns the event, or null if the text isn't a valid event.</summary>
    public static ChatEvent? Read(string array)
    {
        try
        {
            using var parts = JsonDocument.Parse(array);
            var root = parts.RootElement;
            return root.ValueKind == JsonValueKind.Array && root.GetArrayLength() > 0 && root[0].ValueKind == JsonValueKind.String
                ? new ChatEvent(root[0].GetString()!, root.GetArrayLength() > 1 ? root[1].GetRawText() : "{}")
                : null;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException) // GetString throws the latter for unpaired surrogates.
        {
            return null;
        }
    }
}
