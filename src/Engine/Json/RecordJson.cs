namespace Engine;

/// <summary>
/// Converts plain records to and from JSON. Each public field is a member with the exact name of the field, and properties are
/// ignored. Fields of base classes come first. Unset texts and lists are written as "" and []. If they are missing or null, they are
/// read as empty. Missing records stay null. The same record always gives the same text. Malformed text throws a
/// <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class RecordJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: false, EmptyForUnset: true));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);
}
