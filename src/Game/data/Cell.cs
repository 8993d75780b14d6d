using System.Globalization;
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Parses table cells. For enums, lists and dates, the setter of the text property stores the parsed value in a second property.</summary>
internal static class Cell
{
    private const char Separator = '@';

    public static T Enum<T>(string text) where T : struct, Enum => CodeHelper.StringToEnum<T>(text);

    public static List<T> Enums<T>(string text) where T : struct, Enum =>
        CodeHelper.SplitStringToListEnum<T>(text, Separator);

    public static List<int> Ints(string text) => CodeHelper.SplitStringToListInt(text, Separator);

    public static List<float> Floats(string text) => CodeHelper.SplitStringToListFloat(text, Separator);

    public static List<string> Texts(string text) => [.. text.Split(Separator)];

    public static DateTime Date(string text) => CodeHelper.StringDateTime(text);

    /// <summary>Parses a date in server time and returns it in UTC.</summary>
    public static DateTime ServerDate(string text) => CodeHelper.StringKSTToUTCDateTime(text);

    /// <summary>Appends the numbers in the text to the list. Throws at the first number that isn't an integer, but keeps those before it.</summary>
    public static void AppendInts(List<int> list, string text)
    {
        if (text.Length == 0) return;
        foreach (var piece in text.Split(Separator))
            list.Add(int.Parse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture));
    }
}
