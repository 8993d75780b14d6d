namespace Engine;

/// <summary>
/// Converts any plain object to and from JSON. Public fields come first, in declaration order, then public readable properties. Unset
/// members are null. When reading, a member with exactly the same name is preferred to one that differs only in case, and read-only
/// properties are skipped. Malformed text throws a <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class GeneralJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: true, EmptyForUnset: false));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);

    /// <summary>
    /// Reads an object, or returns null if the text is malformed. Use this only for data that may be missing or corrupt without much
    /// harm.
    /// </summary>
    public static T? ReadIfSound<T>(string text) where T : class
    {
        try
        {
            return Read<T>(text);
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }
}
