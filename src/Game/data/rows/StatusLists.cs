using Engine;

namespace Karvex.Data.Client;

/// <summary>Creates stat modifiers from three lists: stats, values and types of change. Entries with the same index belong together.</summary>
internal static class StatusLists
{
    /// <summary>Combines the lists into a new list of modifiers. If their lengths differ, logs an error and ignores the surplus entries.</summary>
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
