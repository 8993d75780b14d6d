namespace Engine;

/// <summary>
/// JSON of any plain object: public fields in declaration order, then public readable properties; unset members are null.
/// Reading takes the member of the exact name, else one that differs only in case, and skips read-only properties.
/// Malformed text throws a <see cref="System.Text.Json.JsonException"/>.
/// </summary>
public static class GeneralJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: true, EmptyForUnset: false));

    public static string Write<T>(T value) => Form.Write(value);

    public static T Read<T>(string text) => Form.Read<T>(text);

    /// <summary>For what may be missing or damaged without much harm.</summary>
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
