namespace Engine;

/// <summary>
/// Converts plain records to and from JSON. Public fields are written under their exact names, fields of base classes first. Properties are
/// ignored. Unset strings and lists are written as "" and [], and are read as empty if they are missing or null. Missing records stay null. The
/// same record always results in the same text. Malformed text throws a <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class RecordJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: false, EmptyForUnset: true));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);
}
