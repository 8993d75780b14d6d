using Engine;

namespace Karvex.Data.Client;

/// <summary>Stat modifiers written as three lists that belong together by position.</summary>
internal static class StatusLists
{
    /// <summary>A new list over the positions that all three have; uneven lists are reported.</summary>
    public static List<ChangeStatusInfo> ToInfos(
        object row, List<CharacterStatusType> types, List<float> values, List<ChangeStatusType> kinds)
    {
        var count = Math.Min(types.Count, Math.Min(values.Count, kinds.Count));
        if (types.Count != count || values.Count != count || kinds.Count != count)
            Log.Error($"{row.GetType().Name}: {types.Count} stat types ({string.Join('@', types)}), {values.Count} values and "
                + $"{kinds.Count} kinds of change; expected as many of each.");
        var infos = new List<ChangeStatusInfo>(count);
        for (var i = 0; i < count; i++)
            infos.Add(new ChangeStatusInfo { statType = types[i], statValue = values[i], changeStatusType = kinds[i] });
        return infos;
    }
}
