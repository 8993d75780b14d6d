using System.Globalization;

namespace Karvex.Misc;

/// <summary>Values written as text: enumeration members, numbers and lists joined by a separator.</summary>
public static partial class CodeHelper
{
    /// <summary>The member of that exact name, or with that number when the text is all digits.</summary>
    public static T StringToEnum<T>(string? str) where T : struct, Enum
    {
        if (str is not null && EnumNames<T>.Members.TryGetValue(str, out var member)) return member;
        if (int.TryParse(str, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return (T)Enum.ToObject(typeof(T), number);
        throw new ArgumentException($"\"{str}\" is no member of {typeof(T).Name}.");
    }

    public static List<T> SplitStringToListEnum<T>(string str, char token) where T : struct, Enum
    {
        ArgumentNullException.ThrowIfNull(str);
        return str.Length == 0 ? [] : [.. str.Split(token).Select(StringToEnum<T>)];
    }

    /// <summary>The parts that are integers; the others are left out.</summary>
    public static List<int> SplitStringToListInt(string? str, char token)
    {
        var list = new List<int>();
        if (string.IsNullOrEmpty(str)) return list;
        foreach (var part in str.Split(token))
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
                list.Add(number);
        return list;
    }

    /// <summary>Every part as a number; one that is none counts as 0 and keeps its place.</summary>
    public static List<float> SplitStringToListFloat(string? str, char token) =>
        string.IsNullOrEmpty(str) ? [] : [.. str.Split(token).Select(FloatParse)];

    /// <summary>The number, or 0 for a text that is none.</summary>
    public static float FloatParse(string? value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : 0f;

    public static List<string> ConvertListToSplitString(string? str, params char[] separators) =>
        string.IsNullOrEmpty(str) ? [] : [.. str.Split(separators)];

    /// <summary>As <see cref="ConvertListToSplitString"/>; a part that is no integer fails the call.</summary>
    public static List<int> ConvertIntListToSplitString(string? str, params char[] separators) =>
        ConvertListToSplitString(str, separators)
            .ConvertAll(part => int.Parse(part, NumberStyles.Integer, CultureInfo.InvariantCulture));

    public static string ConvertSplitListToString<T>(List<T> list, string token) => string.Join(token, list);

    /// <summary>Image ids of an emblem; the text has them in the order of the parts' numbers.</summary>
    public static Dictionary<GuildEmblemImageType, int> GuildEmblemStringToInfos(string emblemInfo) =>
        SplitStringToListInt(emblemInfo, '@').Index().ToDictionary(part => (GuildEmblemImageType)part.Index, part => part.Item);

    private static class EnumNames<T> where T : struct, Enum
    {
        public static readonly Dictionary<string, T> Members =
            Enum.GetNames<T>().ToDictionary(name => name, Enum.Parse<T>, StringComparer.Ordinal);
    }
}
