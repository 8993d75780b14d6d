using System.Text.RegularExpressions;
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

/// <summary>Describes how a promotion improves a hero's skill, such as "165 → 184.8%". There is only room for the first changed number.</summary>
internal static class SkillGrowth
{
    public static string? Tell(ClientCharacterGradeAbility promotion, IUICommonDataStore dataStore)
    {
        if (dataStore.GetCharacterData(promotion.CharacterId) is not { } hero || hero.GetOpenSkillIds() is not [var skillId, ..]) return null;
        var last = dataStore.GetCharacterReachedGradeAbility(hero.Id, promotion.Grade - 1)?.SkillLevel ?? 0;
        // Both texts come from the same description, so their numbers correspond by position.
        return NumbersAt(last).Zip(NumbersAt(promotion.SkillLevel))
            .Where(static pair => pair.First.Value != pair.Second.Value)
            // Non-breaking spaces keep the text on one line.
            .Select(static pair => $"{pair.First.Groups["number"]}\u00A0→\u00A0{pair.Second.Value.Replace(' ', '\u00A0')}")
            .FirstOrDefault();

        MatchCollection NumbersAt(int level) => dataStore.GetSkillDataAtLevel(skillId, level) is { } skill
            ? Regex.Matches(UIHelper.AutoSetValuesSkillDesc(hero, GetText(skill.DescKey), skill, dataStore), Number())
            : Regex.Matches("", Number());
    }

    /// <summary>Returns the regular expression for a number, including "%" or the unit for seconds if one of them follows.</summary>
    private static string Number() => $@"(?<number>[0-9]+([.][0-9]+)?)(\s?(%|{Regex.Escape(GetText("Second"))}))?";
}
