using Engine;

namespace Karvex.Misc;

/// <summary>Chance and order of lists and enumerations.</summary>
public static partial class CodeHelper
{
    /// <summary>Up to that many elements in the order drawn; the list stays as it is.</summary>
    public static List<T> DrawItem<T>(List<T> list, int drawCount, bool isDuplicated)
    {
        var left = new List<T>(list);
        var drawn = new List<T>();
        for (; drawCount > 0 && left.Count > 0; drawCount--)
        {
            var index = World.Current.Rules.Below(0, left.Count);
            drawn.Add(left[index]);
            if (!isDuplicated) left.RemoveAt(index);
        }

        return drawn;
    }

    /// <summary>Any element, or nothing of an empty list.</summary>
    public static T? RandomSelectList<T>(List<T> list) =>
        list.Count == 0 ? default : list[World.Current.Rules.Below(0, list.Count)];

    public static void ShuffleList<T>(List<T> list) => World.Current.Rules.Shuffle(list);

    /// <summary>All members in ascending order of their numbers.</summary>
    public static List<T> GetEnumList<T>(List<T>? removeEnums = null) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(member => removeEnums?.Contains(member) != true)];

    /// <summary>Begins again with the first member after the last.</summary>
    public static T GetNextEnum<T>(T currentEnum) where T : struct, Enum
    {
        var members = GetEnumList<T>();
        return members[(members.IndexOf(currentEnum) + 1) % members.Count];
    }
}
