/*
 * Converts text to a value of a requested type by trying several sources in turn. TryRead unwraps
 * nullable types, handles enums itself, then tries the readers table, assets, records and finally
 * a static Parse method. A reader signals invalid text with null, which TryRead turns into false
 * along with a phrase for the error message. Add changes the tables of this instance only.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Converts the strings in templates to values: numbers, vectors, colours, assets and others.</summary>
public sealed partial class ValueReader
{
    /// <summary>
    /// Numbers returns an empty array for bad input, which falls through to null in the patterns
    /// below. One number fills both axes of a Vector2, so "5" gives (5, 5), but a Vector3 needs at
    /// least two.
    /// </summary>
    private readonly Dictionary<Type, Func<string, object?>> readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => bool.TryParse(text, out var value) ? value : null,
        [typeof(int)] = text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : null,
        [typeof(long)] = text => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : null,
        [typeof(float)] = text => TryNumber(text, out var value) ? value : null,
        [typeof(double)] = text => TryNumber(text, out var value) ? (double)value : null,
        [typeof(Vector2)] = text => Numbers(text) switch { [var x, var y] => new Vector2(x, y), [var all] => new Vector2(all), _ => null },
        [typeof(Vector3)] = text => Numbers(text) switch
        {
            [var x, var y, var z] => new Vector3(x, y, z),
            [var x, var y] => new Vector3(x, y, 0),
            _ => null,
        },
        [typeof(Borders)] = text => Numbers(text) switch
        {
            [var left, var top, var right, var bottom] => new Borders(left, top, right, bottom),
            [var x, var y] => new Borders(x, y, x, y),
            [var all] => new Borders(all, all, all, all),
            _ => null,
        },
    };

    /// <summary>
    /// A type without an entry is described as "a" plus its type name. Strings need none, because
    /// their reader accepts any text.
    /// </summary>
    private readonly Dictionary<Type, string> expectations = new()
    {
        [typeof(bool)] = "true or false",
        [typeof(int)] = "a whole number",
        [typeof(long)] = "a whole number",
        [typeof(float)] = "a number",
        [typeof(double)] = "a number",
        [typeof(Vector2)] = "two numbers such as 40 -30 or 420x96",
        [typeof(Vector3)] = "two or three numbers",
        [typeof(Borders)] = "left, top, right and bottom, or horizontal and vertical, or one number",
    };

    /// <summary>Adds support for values of this type. <paramref name="read"/> must return null if the text is invalid.</summary>
    public void Add<T>(string expectation, Func<string, object?> read)
    {
        // Replaces an existing reader of the type, built-in ones included. A reader for an enum or
        // a nullable type is never consulted, because TryRead handles enums earlier and looks up
        // the underlying type.
        readers[typeof(T)] = read;
        expectations[typeof(T)] = expectation;
    }

    /// <summary>
    /// Converts a string to a value of this type. Returns false if the string is invalid. <paramref name="expected"/> then describes a
    /// valid string.
    /// </summary>
    public bool TryRead(Type type, string text, out object? value, out string expected)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
        {
            expected = $"one of {string.Join(", ", Enum.GetNames(type))}";
            // Enum.TryParse also accepts numbers, so text that starts with a digit, such as "2",
            // is rejected here. Indexing is possible because parsing fails first on empty text.
            return Enum.TryParse(type, text, ignoreCase: true, out value) && !char.IsDigit(text[0]);
        }

        expected = expectations.GetValueOrDefault(type) ?? $"a {type.Name}";
        // TryAddAsset stores the reader it makes, so the next read of this type succeeds at the
        // table lookup.
        if (readers.TryGetValue(type, out var read) || TryAddAsset(type, out read)) return (value = read(text)) != null;
        if (IsRecord(type)) return TryReadRecord(type, text, out value, out expected);
        return TryParse(type, text, out value, ref expected);
    }

    /// <summary>
    /// Splits at spaces, commas and "x", so "420x96" gives 420 and 96, and "40, -30" gives 40 and
    /// -30. One bad part empties the whole result, so callers never see a partial list.
    /// </summary>
    internal static float[] Numbers(string text)
    {
        var parts = text.Split([' ', ',', 'x'], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!TryNumber(parts[i], out numbers[i])) return [];
        return numbers;
    }

    /// <summary>
    /// The invariant culture makes "0.5" read the same on every system. This style allows no
    /// thousands separators.
    /// </summary>
    private static bool TryNumber(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>Converts a string with the type's public static method Parse(string).</summary>
    private static bool TryParse(Type type, string text, out object? value, ref string expected)
    {
        value = null;
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is not { } parse) return false;
        // Reflection wraps what Parse throws. Only a FormatException means invalid text, and its
        // message replaces the expectation: for a Curve, "0:0 1" reports that '1' is no point.
        // Other exceptions reach the caller.
        try
        {
            value = parse.Invoke(null, [text]);
            return value != null;
        }
        catch (TargetInvocationException fault) when (fault.InnerException is FormatException format)
        {
            expected = format.Message;
            return false;
        }
    }
}
