using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for guild levels and emblems.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientGuildExp> guildExp = new();
    private Table<ClientGuildEmblem> guildEmblems = new();

    public List<ClientGuildEmblem> GetEmblemData() => guildEmblems.Rows;

    public int GetGuildLevelByExp(int exp)
    {
        for (var i = 0; i < guildExp.Rows.Count; i++)
            if (exp < guildExp.Rows[i].AccumulateExp) return guildExp.Rows[Math.Max(0, i - 1)].Level;
        return guildExp.Rows.Max(row => row.Level);
    }

    /// <summary>Returns how much of its current level a guild has completed, as a fraction.</summary>
    public float GetGuildExpRatio(int exp)
    {
        var level = GetGuildLevelByExp(exp);
        return guildExp.First(static row => row.Level, level) is { } row ? (exp - row.AccumulateExp) / (float)row.NeedExp : 1f;
    }

    private void SumGuildExp()
    {
        var sum = 0;
        foreach (var row in guildExp.Rows)
        {
            row.AccumulateExp = sum;
            sum += row.NeedExp;
        }
    }
}
