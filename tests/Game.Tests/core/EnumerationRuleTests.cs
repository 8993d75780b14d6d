/*
 * Pins down which enumeration values each battle rule accepts and how many values certain
 * enumerations have. The rules are run over a range of raw numbers and the accepted ones are
 * compared with a full list, so a wrongly added mode fails just like a missing one. Renumbering an
 * enumeration breaks these lists even if its names stay the same.
 */
using Karvex.Misc;

namespace Karvex.Tests;

public class EnumerationRuleTests
{
    /// <summary>The numbers of the scene types (battle modes) in which each feature is available. 0 is None.</summary>
    public static TheoryData<string, Func<SceneType, bool>, int[]> SceneRules => new()
    {
        { "speed-up", SceneTypeExtension.IsUserCanSpeedUp, [1, 2, 5, 6, 8, 11, 15, 16, 17, 18] },
        { "formation shop", SceneTypeExtension.IsFormationShopBtnEnabled, [3, 4, 5, 6, 7, 8, 9, 10, 13, 14, 17] },
        { "normal shop", SceneTypeExtension.IsNormalShopBtnEnabled, [1, 11, 15, 16, 18] },
        { "save formation", SceneTypeExtension.IsSetFormationBtnEnabled, [3, 7, 9, 10] },
        { "start buttons", SceneTypeExtension.IsSetStartBtnEnabled, [0, 1, 2, 4, 5, 6, 8, 11, 12, 14, 15, 16, 17, 18, 19] },
        { "saved run", SceneTypeExtension.IsSaveBattleType, [1, 11, 15, 16] },
        { "fail state", SceneTypeExtension.IsShowFailState, [1, 11, 15, 18] },
    };

    [Theory]
    [MemberData(nameof(SceneRules))]
    public void Each_battle_feature_is_available_only_in_the_battle_modes_that_support_it(string rule, Func<SceneType, bool> holds, int[] expected)
    {
        // Numbers 0 to 19 are tried, so a scene type numbered 20 or more needs a wider range.
        // `rule` is the failure message that tells which row broke.
        Assert.True(expected.SequenceEqual(Enumerable.Range(0, 20).Where(type => holds((SceneType)type))), rule);
    }

    [Fact]
    public void Each_battle_mode_uses_either_squad_presets_or_saved_formations()
    {
        var modes = Enumerable.Range(0, 18).Select(number => (PresetBattleMode)number).ToList();
        // The two lists share no mode, but 0, 8, 10 and 16 appear in neither, so code must not
        // treat one rule as the negation of the other.
        Assert.Equal([1, 2, 7, 9, 12, 13, 14, 17], modes.Where(mode => mode.IsShowPresetDropDown()).Cast<int>());
        Assert.Equal([3, 4, 5, 6, 11, 15], modes.Where(mode => mode.IsSavedFormationBattleMode()).Cast<int>());
    }

    [Fact]
    public void The_enumerations_of_stats_and_status_effects_have_the_expected_number_of_values()
    {
        Assert.Equal(60, Enum.GetValues<Karvex.Data.Client.CharacterStatusType>().Length);
        Assert.Equal(146, Enum.GetValues<StatusEffectType>().Length);
        Assert.Equal(82, Enum.GetValues<TutorialFocusTargetType>().Length);
        // Names are compared, not numbers: 35 are spelled identically in both enumerations.
        // Renaming one of these on one side alone lowers the count.
        Assert.Equal(
            1 + 34,
            Enum.GetNames<Karvex.Data.Client.CharacterStatusType>().Intersect(Enum.GetNames<StatusEffectType>()).Count());
    }
}
