/*
 * Rebuilds the sprite names from enum members and number ranges, then looks each one up in the
 * content and reports those that are missing. The lookup through AssetFiles also marks a sprite as
 * used, so this check has to run before the search for unused sprites. Fonts are looked up by key
 * alone, for the fallbacks of every SystemLanguage value.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check;

/// <summary>Checks the sprites and fonts whose names the game composes at run time, because other checks can't find these names.</summary>
internal static class ComposedNames
{
    /// <summary>
    /// The name queries are lazy and run when Check enumerates them, so a new enum member is
    /// covered without a change here.
    /// </summary>
    private static readonly (string Atlas, IEnumerable<string> Sprites)[] Sprites =
    [
        ("UI_Rune", Enum.GetValues<RuneGrade>().Select(grade => grade.GetDropIconName())),
        ("UI_Accessory", Enum.GetValues<AccessoryGrade>().Select(grade => grade.GetBgIconName())),
        ("UI_Common", Enum.GetNames<CharacterDiceGrade>().Select(grade => "common_icon_dice_grade_" + grade.ToLowerInvariant())),
        ("UI_Common", MembersOf<MasteryCategory>().Select(tree => $"common_icon_mastery_{tree.ToString().ToLowerInvariant()}")),
        ("UI_Common", Enumerable.Range(0, 5).Select(row => $"common_icons_star_{row}")),
        ("UI_Common", Enumerable.Range(0, 4).Select(reached => $"common_ui_hexagon_{reached}")),
        ("UI_Common", new[] { "RuneRandomBox_Common", "RuneRandomBox_Rare", "RuneRandomBox_Epic", "RuneRandomBox_Legend",
            "AccessoryRandomBox_Common", "AccessoryRandomBox_Rare", "AccessoryRandomBox_Legend" }.Select(box => $"common_icon_{box}")),
        ("UI_Battle", Enumerable.Range(1, 5).Select(grade => $"battle_hpbar_grade_0{grade}")),
        ("LobbyImageBtn", MembersOf<PvPType>().Select(type => $"lobby_btn_mode_pvp_{(int)type}")),
    ];

    public static void Check(AssetFiles assets, Report report)
    {
        // An empty name is skipped before the lookup, so a grade without an icon is no error.
        foreach (var (atlas, names) in Sprites)
            foreach (var name in names.Where(name => name.Length > 0 && !assets.HasSprite(atlas, name)))
                report.Error($"content/art/{atlas}.recipe", 1, $"no {name}, expected it because the game composes this name");
        // Languages can share a fallback font, and Distinct keeps its key from being looked up
        // repeatedly.
        foreach (var font in Enum.GetValues<SystemLanguage>().SelectMany(language => ContentFontProvider.GetFallbackKeys(language)).Distinct())
            if (assets.PathOf(font) == null) report.Error(font, 0, "no font, expected one for the script of a language");
    }

    /// <summary>
    /// Leaves out the member whose value is zero, so no sprite is expected for it.
    /// </summary>
    private static IEnumerable<T> MembersOf<T>() where T : struct, Enum => Enum.GetValues<T>().Where(member => !member.Equals(default(T)));
}
