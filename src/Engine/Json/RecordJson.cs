namespace Engine;

/// <summary>Converts plain records to and from JSON. The same record always results in the same text.</summary>
/// <remarks>
/// Only public fields are written, those of base classes first.
/// Unset or missing strings and lists become "" and []. Missing records stay null.
/// </remarks>
public static class RecordJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: false, EmptyForUnset: true));

    public static string Write<T>(T value) => Form.Write(value);

    /// <exception cref="System.Text.Json.JsonException">The text is malformed.</exception>
    public static T Read<T>(string text) => Form.Read<T>(text);
}
