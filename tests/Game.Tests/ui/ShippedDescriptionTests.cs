/*
 * Loads the game's tables in a chosen language and checks the text that the UI builds from them:
 * filled placeholders, added punctuation, shortened numbers and growing artifact bonuses. The
 * tests call LoadTables first, because the text helpers get their language from shared singletons
 * and not from an argument. Descriptions then passes the rows to the UIHelper formatter for their
 * kind, and the placeholder test gathers the bad ones so that a single failure lists them
 * together.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Tests.UI;

/// <summary>Checks the descriptions in the game's own tables.</summary>
public class ShippedDescriptionTests
{
    private readonly World world = new();
    private readonly UICommonDataStore dataStore = new();

    [Theory]
    [InlineData(SystemLanguage.Korean)]
    [InlineData(SystemLanguage.English)]
    [InlineData(SystemLanguage.ChineseSimplified)]
    [InlineData(SystemLanguage.ChineseTraditional)]
    [InlineData(SystemLanguage.Thai)]
    public void The_descriptions_shown_in_the_game_contain_no_unfilled_placeholders(SystemLanguage language)
    {
        LoadTables(language);
        // A surviving "<$" is a placeholder that no value replaced, and an ending of "_Desc" is a
        // text key shown in place of its text.
        var open = Descriptions().Where(one => one.Text.Contains("<$") || one.Text.EndsWith("_Desc")).Select(one => $"{one.Of}: {one.Text}").ToList();
        open.MustBeNone();
    }

    [Theory]
    [InlineData(SystemLanguage.English, "Glass Oasis (Hard)", "Score: 500")]
    [InlineData(SystemLanguage.ChineseSimplified, "玻璃绿洲（困难）", "得分：500")]
    public void Brackets_and_colons_that_the_code_adds_follow_the_language(SystemLanguage language, string stage, string score)
    {
        LoadTables(language);
        Assert.Equal((stage, score), (AddNote(GetText("Scene_6_Name"), GetText("Difficulty_Hard")), GetLabelled("Score", "500")));
    }

    [Theory]
    [InlineData(SystemLanguage.English, "9,999,999", "12.3M", "499.9M", "2,147M")]
    [InlineData(SystemLanguage.Korean, "9,999,999", "1,234만", "4.9억", "21.4억")]
    public void Large_numbers_are_shortened_with_the_units_of_the_language(SystemLanguage language, params string[] expected)
    {
        LoadTables(language);
        // Digits are cut off, not rounded: 499,978,000 gives 499.9M and not 500.0M. Korean counts
        // in 만 (10,000) and 억 (100,000,000), so 12,345,678 becomes 1,234만.
        Assert.Equal(expected, new long[] { 9_999_999, 12_345_678, 499_978_000, int.MaxValue }.Select(CodeHelper.GetShortDigit));
    }

    /// <summary>A player who pays for an enhancement must get more than the bonus for owning the artifact.</summary>
    [Fact]
    public void Every_artifact_enhancement_raises_the_number_in_its_description()
    {
        LoadTables(SystemLanguage.English);
        // Grade 0 has no lower grade to compare with. A gap in the grades would pass null to
        // LastNumber and end the test with an exception.
        foreach (var row in dataStore.GetArtifactDataAll().Where(static row => row.Grade > 0))
            Assert.True(LastNumber(row) > LastNumber(dataStore.GetArtifactData(row.Id, row.Grade - 1)!), $"artifact {row.Id} +{row.Grade}");

        // The pattern must end in a digit, so "12.5." yields 12.5 without the full stop. A text
        // without numbers makes the index throw.
        float LastNumber(ClientArtifactData row) => float.Parse(
            Regex.Matches(UIHelper.AutoSetValuesGradeArtifactDesc(GetText(row.DescKey), row, dataStore), "[0-9.]*[0-9]")[^1].Value, CultureInfo.InvariantCulture);
    }

    private void LoadTables(SystemLanguage language)
    {
        // PreloadText takes no language, so the language has to be set before it runs.
        ClientLocalDataStore.Instance.SystemLanguage = language;
        ClientDataStore.Instance.Load(world.Service<ContentSystem>().Load<TextAsset>);
        ClientDataStore.Instance.PreloadText();
    }

    private IEnumerable<(string Of, string Text)> Descriptions()
    {
        // OfType drops skill IDs that have no row, so they are not reported here.
        foreach (var hero in dataStore.GetCharacterDataAll())
            foreach (var skill in hero.GetOpenSkillIds().Select(dataStore.GetSkillData).OfType<ClientSkillData>())
                yield return ($"skill {skill.Id} of {hero.Id}", UIHelper.AutoSetValuesSkillDesc(hero, GetText(skill.DescKey), skill, dataStore));
        foreach (var row in dataStore.GetCharacterGradeAbility())
            yield return ($"hero {row.CharacterId} grade {row.Grade}",
                UIHelper.AutoSetValuesGradeSkillDesc(GetText(row.DescTextKey), row, dataStore));
        foreach (var row in dataStore.GetArtifactDataAll())
            yield return ($"artifact {row.Id} grade {row.Grade}", UIHelper.AutoSetValuesGradeArtifactDesc(GetText(row.DescKey), row, dataStore));
        // A pet's text comes from its skill's row, but the values come from the pet's own row.
        foreach (var row in dataStore.GetPetData())
            yield return ($"pet {row.Id} grade {row.Grade}",
                UIHelper.AutoSetValuesGradePetSkillDesc(GetText(dataStore.GetSkillData(row.SkillId)?.DescKey), row, dataStore));
        foreach (var row in dataStore.GetBattleItemData())
            yield return ($"battle item {row.Id}", UIHelper.AutoSetValuesBattleItemDesc(GetText(row.DescKey), row, dataStore));
        foreach (var row in dataStore.GetBattleSynergyData())
            yield return ($"synergy {row.Type} {row.NeedCount}", UIHelper.AutoSetValuesSynergyDesc(GetText(row.DescTextKey), row, dataStore));
    }
}
