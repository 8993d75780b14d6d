namespace Engine;

/// <summary>
/// Converts objects of any plain class to and from JSON, with their public fields and properties. Names are case-insensitive when reading.
/// </summary>
public static class GeneralJson
{
    private static readonly JsonForm Form = new(new MemberRules(Properties: true, EmptyForUnset: false));

    public static string Write<T>(T value) => Form.Write(value);

    /// <exception cref="System.Text.Json.JsonException">The text is malformed.</exception>
    public static T Read<T>(string text) => Form.Read<T>(text);

    /// <summary>Reads an object, or returns null if the text is malformed. Only meant for data that the program can do without.</summary>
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
