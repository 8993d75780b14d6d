/*
 * Runs the content check on the real game content with one deliberate mistake in it and looks for
 * the matching message in the report. CheckCommand.Check asks for each piece of content by name
 * through a function, so a test passes one that returns altered text for the name it is about and
 * the result of Read for the rest. The changes exist only in memory. Each test calls Check itself
 * and then examines Errors or Warnings. The cases quote rows, ids, prices and sometimes line
 * numbers of the real content, so an edit to that content can require an edit here.
 */
using System.Text.RegularExpressions;
using Karvex.Tools.Content.Check;

namespace Karvex.Content.Tests;

/// <summary>
/// Corrupts the real content and checks how each error is reported. In the cases, "#" stands for the line number of the changed table row.
/// </summary>
public sealed class CheckTests
{
    /// <summary>
    /// A case names the table, the start of the row to change, the new row (null removes the row),
    /// and two pieces of the expected message. The place is often in another table than the change:
    /// without row 101 of StatusEffect, it is Skill.csv that holds a dead reference. A new row may
    /// contain a line break and so become two rows. The case with events 6 and 7 does this, and
    /// gives no "#" because the error belongs to the second of them.
    /// </summary>
    [Theory]
    [InlineData("StatusEffect", "101|Stun|", null, "Skill.csv", "expected the id of a row in StatusEffect")]
    [InlineData("TextData", "Skill_101_Name|", null, "Skill.csv", "NameKey: \"Skill_101_Name\", expected the key of a text")]
    [InlineData("TextData", "KICKING_ACCOUNT|", null, "TextData.csv", "expected one for ServerErrorCode.KICKING_ACCOUNT")]
    [InlineData("TextData", "Mail_Welcome|", null, "NewPlayer.cs", "\"Mail_Welcome\", expected the key of a text")]
    [InlineData("TextData", "ChangeLanguageDesc|", null, "LobbyMain.Leave.cs", "\"ChangeLanguageDesc\", expected the key of a text")]
    [InlineData("TextData", "Character_11_Name|", "Character_11_Name||핌|Pim|皮姆|皮姆|Pim|Pim|พิมเลต|ピム|Pim", "NotoSansThai-SemiBold SDF.txt", "older than the TH texts")]
    [InlineData("TextData", "Character_11_Name|", "Character_11_Name||핌|Pim|皮小姆|皮姆|Pim|Pim|พิม|ピム|Pim", "NotoSansTC-Bold SDF.txt", "older than the CN_T texts")]
    [InlineData("TextData", "Day|", "Day||일|d| 天| 天| T| j| วัน|日|ngày", "TextData.csv:#", "VN: \"ngày\", expected a space before it")]
    [InlineData("Achievement", "1|1|MonsterKill||||5000|", null, "Achievement.csv", "Step: \"3\", expected 2: no gap after 1")]
    [InlineData("CharacterStatusBase", "Knight|Monster|", null, "Character.csv", "expected a class with a Monster row in CharacterStatusBase")]
    [InlineData("CharacterStatusBase", "Healer|Ally|", "Healer|Ally|660|100|52|595|35|55|3|1.35|1.7|0.05|1.5|0|0|18|0|0|0|0|0|0", "Character.csv:20",
        "expected a hero whose power at level 1")]
    [InlineData("QuestData", "101|", "101|1|LoginGame||||1|PetCard|1|10|Quest_LoginGame|Daily|Daily", "QuestData.csv:#", "PetCard works only in")]
    [InlineData("QuestData", "101|", "101|1|ReachInfiniteTower|5|||1|Gem|0|10|Quest_LoginGame|Daily|Daily", "QuestData.csv:#", "a kind that the server counts")]
    [InlineData("SeasonPassQuest", "6001|", "6001|1|DailyQuestComplete||||1|SeasonPassPoint|1|20|Quest_LoginGame|Season|20|Daily", "SeasonPassQuest.csv:#",
        "a kind that the server counts")]
    [InlineData("PetGradeData", "1|", null, "PetGradeData.csv:#", "Grade: \"2\", expected 1")]
    [InlineData("DispatchBoxReward", "1|", "1|1|Gem|0|10", "DispatchBoxReward.csv:#", "Rate: \"1\", expected 10000 as the sum")]
    [InlineData("GuildRaid", "1|", "1|x", "GuildRaid.csv:#", "2 cells, expected 9")]
    [InlineData("DrawInfo", "Pet|", "Pet|one|3", "DrawInfo.csv:#", "MinCount: \"one\"")]
    [InlineData("EventData", "2|", "2|BossDungeon|1|2000-01-01 00:00:00|2099-01-01 00:00:00|3", "EventData.csv:#",
        "ItemId: \"3\", expected the Id of a row in ItemData with ItemType EventItem")]
    [InlineData("StageRound", "Stage|NormalShop|3|", null, "BattleScene.csv:2", "expected a row of StageRound for Stage, round 3, Is10Round 0")]
    [InlineData("BattleScene", "101|",
        "11|BattleDailyGold|BattleDailyGold_Spawn|12|Scene_1_Name|stage_01|Stage|None|0|101@102|211|1|5|common_icon_meat|BG_Battle_Forest|BG_Battle_Forest_Sub|Battle_Stage_01.wav|lobby_img_monster_01|3||1|0|Stage|0|0|0|0",
        "BattleScene.csv:#", "expected a row of SceneDropData for each difficulty: nothing can be won at 1, 2, 3, 4, 5, 6, 7, 8")]
    [InlineData("SceneDropData", "1|Hard|2|", "1|Hard|2|91|Normal|Gold|0|10000|65|65|Normal|None|1|65|0|1|0", "SceneDropData.csv:#",
        "MaxCount: \"65\", expected at least 79")]
    [InlineData("SceneDropData", "1|Hard|2|98|", "1|Hard|2|98|ExclusiveWeaponRune|ExclusiveWeaponRune|0|2500|1|1|Normal|Common|1|1|0|0|0",
        "SceneDropData.csv:#", "RuneGrade: \"Common\", expected at least Uncommon")]
    [InlineData("ShopData", "203|", "203|Single|Gem|||203|0|Gem|Gem|0|0|100|Gold|0|20000|Weekly|3||0|None|0|0|0||||0|2000-01-01 00:00:00|2099-01-01 00:00:00|1|0",
        "ShopData.csv", "Price: \"60\", expected at least 100, because players can exchange its contents for this amount")]
    [InlineData("EventData", "3|", "3|PeriodicDailyQuest|0|2027-01-01 00:00:00|2027-02-01 00:00:00|17", "EventData.csv:#", "expected a row above event 2")]
    [InlineData("EventData", "1|", "6|PeriodicDailyQuest|0|2027-01-08 00:00:00|2027-01-15 00:00:00|17\n7|PeriodicDailyQuest|0|2027-01-01 00:00:00|2027-01-09 00:00:00|17",
        "EventData.csv", "StartDate: \"2027-01-01 00:00:00\", expected a festival that doesn't overlap event 6")]
    [InlineData("EventData", "1|", "6|PeriodicDailyQuest|0|2027-01-08 10:00:00|2027-01-10 10:00:00|17", "EventData.csv:#", "with EventId 6 for Day 1, 2, 3")]
    [InlineData("EventData", "2|", "2|PeriodicDailyQuest|0|2027-01-08 00:00:00|2027-01-14 00:00:00|17", "PeriodicDailyQuest.csv",
        "Day: \"7\", expected a day from 1 to 6: event 2 ends at 2027-01-14 00:00:00")]
    [InlineData("EventData", "5|", "6|StageItemDrop|0|2027-01-08 00:00:00|2027-01-15 00:00:00|17", "EventData.csv:#", "whose items SceneDropData contains")]
    [InlineData("EventData", "5|", "5|ScarecrowDungeon|4|2000-01-01 00:00:00|2099-01-01 00:00:00|17", "EventData.csv:#", "a dungeon in EventBossDungeon")]
    [InlineData("PeriodicDailyQuest", "5013|", "5013|13|PvPBattle||||1|Gem|0|30|Quest_MonsterKill|Event|Monthly|2|1", "PeriodicDailyQuest.csv:#",
        "NameTextKey: \"Quest_MonsterKill\", expected Quest_PvPBattle")]
    [InlineData("PeriodicDailyQuest", "5013|", "5013|13|PvPBattle||||1|Gem|0|30|Quest_PvPBattle|Event|Monthly|2|8", "PeriodicDailyQuest.csv:#",
        "Day: \"8\", expected a day from 1 to 7")]
    [InlineData("PeriodicDailyQuest", "5013|", "5013|12|PvPBattle||||1|Gem|0|30|Quest_PvPBattle|Event|Monthly|2|1", "PeriodicDailyQuest.csv:#",
        "expected another EventId/Order than 2/12")]
    [InlineData("TextData", "NoticeTitle_2|", "NoticeTitle_2||Guild news|길드|公會|公会|Gilden|Guildes|กิลด์|ギルド|Bang hội", "TextData.csv:#",
        "KR: \"Guild news\", expected a text in this language")]
    [InlineData("GameConfig", "OfflineModeClearMaxMinute|", "OfflineModeClearMaxMinute|480", "GameConfig.csv:#", "the text OfflineModeDesc, which doesn't contain 8")]
    [InlineData("AlchemistDungeonBuff", "5|", "5|AlchemistBuff_5_Name|AlchemistBuff_5_Desc|Knight|SynergyType|MagicalDefencePower@DamageReduce|0.2@0.05|Percent@Value||||",
        "AlchemistDungeonBuff.csv:#", "the text AlchemistBuff_5_Desc, which doesn't contain 20")]
    [InlineData("TextData", "NoticeTitle_2|", null, "TextData.csv", "no text \"NoticeTitle_2\", expected one for news 2")]
    [InlineData("CharacterSkin", "5|", "5|1|Illust_Skin|illust_skin_03|skin_02|Skin_5_1_Name", "CharacterSkin.csv:#", "expected a figure with \"like\": \"hero_05\"")]
    [InlineData("DrawCharacter", "SummonTier_Gold|", "SummonTier_Gold|Gold|-50", "DrawCharacter.csv:#", "CostGem: \"-50\", expected 0 or more")]
    public void An_error_in_a_game_table_is_reported_with_its_position(string table, string rowStart, string? newRow, string place, string text)
    {
        // Spoil sets this while Check runs, so "#" can be replaced only after Check has returned.
        var line = 0;
        var report = CheckCommand.Check(name => name == table ? Spoil(name) : Read(name));

        // One error must contain both the place and the text. Further errors are allowed, because
        // a single wrong row can break several rules.
        Assert.Contains(report.Errors, error => error.Contains(place.Replace("#", $"{line}")) && error.Contains(text));

        string Spoil(string name)
        {
            // Spoil begins with the real text at each call, so reading the table twice gives the
            // same text and the same line number.
            var lines = Read(name).Split('\n').ToList();
            // The search begins at 1 to pass over the header, and takes the first match:
            // "1|Hard|2|" finds the first row of that group, while "1|Hard|2|98|" picks a certain
            // one. The final "|" keeps "1|" from matching row 10. If no row matches, the index is
            // -1 and the next access throws, so an outdated case fails instead of checking
            // unchanged content.
            var index = lines.FindIndex(1, row => row.StartsWith(rowStart, StringComparison.Ordinal));
            line = index + 1;
            if (newRow == null) lines.RemoveAt(index);
            else lines[index] = newRow;
            return string.Join('\n', lines);
        }
    }

    /// <summary>
    /// Each case changes one cell of one product. The message may name another column than the
    /// changed one, if the two contradict each other: BuyLimitType None is reported at
    /// BuyLimitCount, which is still 1. In the case of product 1402, the contents cost 1740 gems
    /// and the lowest valid price is half of that, 870, so 500 is too low.
    /// </summary>
    [Theory]
    [InlineData(1001, "Price", "0", "Price: \"0\", expected a price above 0")]
    [InlineData(1001, "Price", "30", "Price: \"30\", expected at least")]
    [InlineData(1402, "Price", "500", "Price: \"500\", expected at least 870, because its contents cost 1740 gems")]
    [InlineData(1001, "Price", "1,000", "Price: \"1,000\", expected a whole number such as 1000")]
    [InlineData(1001, "PaymentMethod", "Gems", "expected one of Free, Cash, Gem,")]
    [InlineData(1001, "BuyLimitType", "None", "BuyLimitCount: \"1\", expected 0 with the BuyLimitType None")]
    [InlineData(1001, "BuyLimitCount", "0", "BuyLimitCount: \"0\", expected 0 with the BuyLimitType None")]
    [InlineData(1001, "SellStartDate", "2027-01-02 00:00:00", "IsPeriodicSell: \"0\", expected 1")]
    [InlineData(1001, "IsPeriodicSell", "1", "IsPeriodicSell: \"1\", expected 0")]
    [InlineData(1001, "SellStartDate", "02/01/2027", "SellStartDate: \"02/01/2027\", expected a date such as")]
    [InlineData(1001, "SellEndDate", "1999-01-02 00:00:00", "SellEndDate: \"1999-01-02 00:00:00\", expected a date after")]
    [InlineData(1001, "DisplayCategory", "Goods", "DisplayCategory: \"Goods\", expected one of Recommendation,")]
    [InlineData(304, "DisplayCategory", "Recommendation", "DisplayCategory: \"Recommendation\", expected one of Gem,")]
    [InlineData(1001, "NameKey", "", "NameKey: \"\", expected the key of a text")]
    [InlineData(1001, "OpenConditionProductId", "10021", "OpenConditionProductId: \"10021\", expected 0, or the id")]
    [InlineData(1001, "PaymentId", "9", "PaymentId: \"9\", expected 0, or the PaymentMethod Item")]
    [InlineData(10011, "PackageId", "304", "PackageId: \"304\", expected the id of the package")]
    [InlineData(10021, "PackageId", "1001", "PackageId: \"1001\", expected the id of the package that contains this part")]
    [InlineData(10011, "SellStartDate", "2027-01-02 00:00:00", "only the dates of the package count")]
    [InlineData(2302, "OutbreakType", "None", "OutbreakType: \"None\", expected the event")]
    [InlineData(2302, "OutbreakId", "1", "OutbreakId: \"1\", expected another id than in line")]
    [InlineData(1301, "BuyLimitType", "Weekly", "BuyLimitType: \"Weekly\", expected Eternally")]
    [InlineData(108, "RewardCount", "10", "Id: \"108\", expected one CharacterSummonPickupTicket without a limit")]
    [InlineData(1302, "RewardId", "17", "RewardId: \"17\", expected another outfit than in line")]
    public void A_mistake_in_a_shop_product_is_reported_with_its_position(int id, string column, string value, string text)
    {
        var lines = Read("ShopData").Split('\n');
        // The "|" after the id keeps 1001 from finding the row of 10011. The index counts from 0.
        var line = Array.FindIndex(lines, row => row.StartsWith($"{id}|", StringComparison.Ordinal));
        var cells = lines[line].Split('|');
        // The header gives the position of the column, so the cases don't depend on the column
        // order. A column name that isn't in the header gives -1, which throws here.
        cells[Array.IndexOf(lines[0].Split('|'), column)] = value;
        lines[line] = string.Join('|', cells);
        var report = CheckCommand.Check(name => name == "ShopData" ? string.Join('\n', lines) : Read(name));

        Assert.Contains(report.Errors, error => error.Contains($"ShopData.csv:{line + 1} ") && error.Contains(text));
    }

    [Fact]
    public void An_offer_that_is_too_cheap_causes_errors_only_in_offers_that_players_can_exchange_it_for()
    {
        // The gems for 20,000 gold pay for 36,667 gold. The two other errors are in the offers that sell this gold.
        var report = CheckCommand.Check(name => name == "ShopData" ? Read(name).Replace("|Gold|0|50000|", "|Gold|0|20000|") : Read(name));
        // The first quoted part of a message is the rejected value, as 60 in: Price: "60",
        // expected at least 100. The values are sorted as text, not as numbers, hence 20000 before
        // 60. Comparing the whole list also proves that there is no fourth error.
        Assert.Equal(["20000", "60", "600"], report.Errors.Select(error => error.Split('"')[1]).Order());
    }

    /// <summary>
    /// A reader that splits only at "\n" would leave a "\r" in the last cell of each row. The test
    /// also requires that the real content has no errors at all, so a mistake in any table makes it
    /// fail.
    /// </summary>
    [Fact]
    public void Tables_with_Windows_line_endings_are_valid() =>
        Assert.Empty(CheckCommand.Check(name => name is "ShopData" or "TextData" ? Read(name).Replace("\n", "\r\n") : Read(name)).Errors);

    [Theory]
    [InlineData("PeriodicDailyQuest", "an item that quests in PeriodicDailyQuest give")]
    [InlineData("ShopData", "an item that a product without an end date costs")]
    public void The_item_of_a_festival_can_be_earned_and_always_spent(string table, string expected)
    {
        // Replaces every such cell sequence in the table, since a single remaining source or use
        // of item 17 could satisfy the rule.
        var report = CheckCommand.Check(name => name == table ? Read(name).Replace("|Item|17|", "|Item|16|", StringComparison.Ordinal) : Read(name));
        Assert.Contains(report.Errors, error => error.Contains("EventData.csv:3 ItemId: \"17\"") && error.Contains(expected));
    }

    /// <summary>
    /// Here the spoiled content is a prefab, which Check reads through the same function as the
    /// tables. Round 70 instead of 7 leaves BattleScene without a wave for round 7, so the error is
    /// reported there, with 0 as the number found.
    /// </summary>
    [Theory]
    [InlineData(" round=\"7\"", " round=\"70\"", "BattleScene.csv:2", "expected one wave for round 7, is10Round 0, not 0")]
    [InlineData("characterId=\"201\"", "characterId=\"202\"", "BattleStage_01_Spawn.prefab", "2 different bosses, expected one")]
    [InlineData("characterId=\"101\"", "characterId=\"108\"", "BattleStage_01_Spawn.prefab:4", "expected one of the monsters that BattleScene names")]
    [InlineData("characterId=\"101\"", "characterId=\"9\"", "BattleStage_01_Spawn.prefab:4", "characterId: \"9\"")]
    [InlineData("position=\"1.5 1\"", "position=\"0.5 0\"", "BattleStage_01_Spawn.prefab:5", "expected a free one")]
    [InlineData("position=\"1.5 1\"", "position=\"-0.5 1\"", "BattleStage_01_Spawn.prefab:5", "expected one on the right half")]
    public void An_error_in_the_definition_of_an_enemy_wave_is_reported_with_its_position(string old, string changed, string place, string text)
    {
        var report = CheckCommand.Check(name => name == "BattleStage_01_Spawn" ? SpoilFirst(Read(name)) : Read(name));
        Assert.Contains(report.Errors, error => error.Contains(place) && error.Contains(text));

        // Only the first occurrence changes, which is how one boss comes to differ from the
        // others; string.Replace would change them all. Escape is needed for the dot in "1.5 1".
        // The new text is a replacement pattern, in which "$" has a special meaning, so the cases
        // must not contain one.
        string SpoilFirst(string layout) => new Regex(Regex.Escape(old)).Replace(layout, changed, 1);
    }

    [Fact]
    public void All_references_to_missing_assets_are_reported_together()
    {
        (string Table, string Name, string Expected)[] spoiled =
        [
            ("Character", "hero_01", "a figure of content/art/figures/figures.json"),
            ("Skill", "skill_triple", "an animation \"gone\""),
            ("Skill", "icon_skill_hero_02", "UI_SkillIcon"),
            ("Skill", "Effect_Hit_Blade", "Assets/Prefabs/Battle/VisualEffect/"),
            ("BattleScene", "Battle_Stage_01.wav", "Assets/Sound/BGM/"),
        ];
        // Applies all replacements for a table one after the other, three of them for Skill, and
        // returns other content unchanged. The "|" on both sides limits a replacement to whole
        // cells, so a longer name that contains this one stays.
        var errors = CheckCommand.Check(name => spoiled.Where(one => one.Table == name)
            .Aggregate(Read(name), (text, one) => text.Replace($"|{one.Name}|", "|gone|", StringComparison.Ordinal))).Errors.ToList();

        // All names become "gone", so only the expected text tells which reference an error is
        // about. Finding all five in one report shows that Check doesn't stop at the first.
        Assert.All(spoiled, one => Assert.Contains(errors, error => error.Contains("\"gone\"") && error.Contains(one.Expected)));
    }

    [Fact]
    public void Unused_text_keys_are_reported_unless_the_code_builds_them_at_run_time()
    {
        // The rest of a TextData row after its key: an empty cell and a text for each of the nine
        // languages.
        const string Cells = "||1|1|1|1|1|1|1|1|1\n";
        // The rows are appended, so TextData must end with a line break, or the first key would
        // become part of the last row.
        var report = CheckCommand.Check(name => Read(name) + (name == "TextData" ? $"Forgotten{Cells}CanBuyForgotten{Cells}" : ""));

        // A warning about an unused key ends with the key, so its last word is enough.
        var told = report.Warnings.Select(static warning => warning.Split(' ')[^1]);
        // Intersect drops warnings about other keys and keeps the order of the report. The first
        // four names must cause no warning. CanBuyForgotten must cause one although CanBuyDaily
        // doesn't: a familiar beginning is not enough to count as used.
        Assert.Equal(["Forgotten", "CanBuyForgotten"], told.Intersect(["CanBuyDaily", "~Score", "Birthday", "None_Name", "Forgotten", "CanBuyForgotten"]));
    }

    private static string Read(string name) => CheckCommand.Read(name);
}
