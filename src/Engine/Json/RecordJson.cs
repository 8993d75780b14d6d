namespace Engine;

/// <summary>
/// JSON of plain records: one member per public field under the field's exact name, bases first, no properties.
/// Unset texts and lists are written as "" and [], and a missing or null one reads as empty; an absent record stays null.
/// The same record always gives the same text. Malformed text throws a <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class RecordJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: false, EmptyForUnset: true));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);
}
