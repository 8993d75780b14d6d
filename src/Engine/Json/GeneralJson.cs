namespace Engine;

/// <summary>
/// Converts objects of any plain class to and from JSON. Public fields are written before public properties, and unset members are written
/// as null. When reading, names are matched exactly if possible, and otherwise regardless of case. Malformed text throws a
/// <see cref="System.Text.Json.JsonException"/>.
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
