using Engine;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Any element, or nothing of an empty list.</summary>
    public static T? RandomSelectList<T>(List<T> list) =>
        list.Count == 0 ? default : list[World.Current.Rules.Below(0, list.Count)];
}
