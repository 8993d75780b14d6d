/*
 * Picks hero rows from the Character sheet and turns their class into a main stat. The weapon
 * table chains all three methods, while the skill tables use only the row filter.
 */
using Karvex.Data.Client;

namespace Karvex.Tools.Content.Tables;

internal static class Heroes
{
    public static IEnumerable<Dictionary<string, string>> Drawable() =>
        Sheet.Read("Character").Where(hero => hero["Drawable"] == "1");

    /// <summary>
    /// Throws if the cell doesn't parse as a member of the enum.
    /// </summary>
    public static CharacterClassType Class(Dictionary<string, string> hero) =>
        Enum.Parse<CharacterClassType>(hero["ClassType"]);

    /// <summary>Returns the most important stat for heroes of this class.</summary>
    public static CharacterStatusType MainStat(CharacterClassType type) => type switch
    {
        CharacterClassType.Knight => CharacterStatusType.MaxHp,
        CharacterClassType.Magician or CharacterClassType.Healer => CharacterStatusType.MagicalAttackPower,
        _ => CharacterStatusType.PhysicalAttackPower,
    };
}
