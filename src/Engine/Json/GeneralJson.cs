namespace Engine;

/// <summary>
/// Converts objects of any plain class to and from JSON. Public fields are written first, in the order of their declaration, then public
/// readable properties. Unset members are written as null. When reading, a member with exactly the same name is preferred to one that
/// differs only in case, and read-only properties are skipped. Malformed text throws a <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class GeneralJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: true, EmptyForUnset: false));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);

    /// <summary>
    /// Reads an object, or returns null if the text is malformed. Use this method only for data whose loss does little harm.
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
