using System.Globalization;
using System.Runtime.CompilerServices;

namespace Karvex.Misc;

/// <summary>Converts text to enum members, numbers and lists.</summary>
public static partial class CodeHelper
{
    /// <summary>Returns the enum member with exactly this name, or with this number if the text consists of digits.</summary>
    public static T StringToEnum<T>(string? str) where T : struct, Enum
    {
        if (str is not null && EnumNames<T>.Numbers.TryGetValue(str, out var number)) return Member<T>(number);
        if (int.TryParse(str, NumberStyles.None, CultureInfo.InvariantCulture, out number)) return Member<T>(number);
        throw new ArgumentException($"expected one of {string.Join(", ", Enum.GetNames<T>())} instead of \"{str}\"");
    }

    public static List<T> SplitStringToListEnum<T>(string str, char token) where T : struct, Enum
    {
        ArgumentNullException.ThrowIfNull(str);
        var list = new List<T>();
        if (str.Length == 0) return list;
        foreach (var part in str.Split(token)) list.Add(StringToEnum<T>(part));
        return list;
    }

    /// <summary>Returns the parts that are integers and skips the others.</summary>
    public static List<int> SplitStringToListInt(string? str, char token)
    {
        var list = new List<int>();
        if (string.IsNullOrEmpty(str)) return list;
        foreach (var part in str.Split(token))
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
                list.Add(number);
        return list;
    }

    /// <summary>Returns every part as a number. A part that isn't a number counts as 0 and keeps its position.</summary>
    public static List<float> SplitStringToListFloat(string? str, char token) =>
        string.IsNullOrEmpty(str) ? [] : [.. str.Split(token).Select(FloatParse)];

    /// <summary>Returns the number, or 0 if the text isn't a number.</summary>
    public static float FloatParse(string? value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : 0f;

    public static List<string> ConvertListToSplitString(string? str, params char[] separators) =>
        string.IsNullOrEmpty(str) ? [] : [.. str.Split(separators)];

    /// <summary>Splits a text and converts its parts to integers. Throws if a part isn't an integer.</summary>
    public static List<int> ConvertIntListToSplitString(string? str, params char[] separators) =>
        ConvertListToSplitString(str, separators)
            .ConvertAll(part => int.Parse(part, NumberStyles.Integer, CultureInfo.InvariantCulture));

    public static string ConvertSplitListToString<T>(List<T> list, string token) => string.Join(token, list);

    /// <summary>Returns the image ids of an emblem. The text contains them in the order of the enum's members.</summary>
    public static Dictionary<GuildEmblemImageType, int> GuildEmblemStringToInfos(string emblemInfo) =>
        SplitStringToListInt(emblemInfo, '@').Index().ToDictionary(part => (GuildEmblemImageType)part.Index, part => part.Item);

    private static T Member<T>(int number) where T : struct, Enum => Unsafe.BitCast<int, T>(number);

    private static Dictionary<string, int> ReadMembers(Type type)
    {
        var (names, numbers) = (type.GetEnumNames(), (int[])type.GetEnumValuesAsUnderlyingType());
        var members = new Dictionary<string, int>(names.Length, StringComparer.Ordinal);
        for (var i = 0; i < names.Length; i++) members.Add(names[i], numbers[i]);
        return members;
    }

    // The dictionary contains numbers instead of enum members, because a dictionary type for each enum would slow down the first load.
    private static class EnumNames<T> where T : struct, Enum
    {
        public static readonly Dictionary<string, int> Numbers = ReadMembers(typeof(T));
    }
}
