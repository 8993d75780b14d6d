using Engine;

namespace Karvex.Misc;

/// <summary>Random selection from lists, and helpers for lists and enums.</summary>
public static partial class CodeHelper
{
    /// <summary>
    /// Returns up to <paramref name="drawCount"/> random elements, in the order in which they were selected. Doesn't change the list.
    /// </summary>
    public static List<T> DrawItem<T>(List<T> list, int drawCount, bool isDuplicated)
    {
        var left = new List<T>(list);
        var drawn = new List<T>();
        for (; drawCount > 0 && left.Count > 0; drawCount--)
        {
            var index = World.Current.GameRandom.Below(0, left.Count);
            drawn.Add(left[index]);
            if (!isDuplicated) left.RemoveAt(index);
        }

        return drawn;
    }

    /// <summary>Returns a random element, or the default value for an empty list.</summary>
    public static T? RandomSelectList<T>(List<T> list) =>
        list.Count == 0 ? default : list[World.Current.GameRandom.Below(0, list.Count)];

    public static void ShuffleList<T>(List<T> list) => World.Current.GameRandom.Shuffle(list);

    /// <summary>Returns the enum's members, sorted by value.</summary>
    public static List<T> GetEnumList<T>(List<T>? removeEnums = null) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(member => removeEnums?.Contains(member) != true)];

    /// <summary>Returns the next member, wrapping around after the last one.</summary>
    public static T GetNextEnum<T>(T currentEnum) where T : struct, Enum
    {
        var members = GetEnumList<T>();
        return members[(members.IndexOf(currentEnum) + 1) % members.Count];
    }
}
