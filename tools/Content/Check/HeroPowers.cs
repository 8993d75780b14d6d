using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks that no hero's battle power is far from that of the others, because players compare heroes by their power.</summary>
/// <remarks>
/// If a whole class attacks fast or has high critical stats, set these stats in CharacterStatusBase, so that battle power ignores them.
/// </remarks>
internal static class HeroPowers
{
    /// <summary>The largest allowed difference from the median power at level 1, as a fraction of the median.</summary>
    private const float FarthestShare = 0.6f;

    public static void Check(Checker checker)
    {
        var powers = ClientDataStore.Instance.GetCharacterDataAll().Where(static hero => hero.Drawable == 1)
            .Select(static hero => (hero.Id, Power: PowerOf(hero))).OrderBy(static one => one.Power).ToList();
        if (powers.Count == 0) return;
        var usual = powers[powers.Count / 2].Power;
        foreach (var (id, power) in powers.Where(one => Math.Abs(one.Power - usual) > FarthestShare * usual))
            checker.Report.Error(checker["Character"].Find("Id", $"{id}")[0], "Id", $"a hero whose power at level 1, {power}, is nearer to the usual {usual}");
    }

    private static int PowerOf(ClientCharacterData hero) =>
        CodeHelper.GetBattlePower(CodeHelper.GetBaseCharacterStatus(hero.Id, 1, 0, CharacterGrowthTargetType.Ally), hero);
}
