/*
 * Declares the checks for the battle tables: each entry of All ties a table to a chain of column
 * rules, with lambdas and the private methods below for what the chain can't express. Row rules
 * get one row and the checker, while the methods passed to Whole get the entire table, because
 * they compare rows or look for missing ones. Both kinds reach other tables through the checker. A
 * problem is reported with its place and a description of what was expected, and the rule then
 * carries on, so one run can list several. The rules share no state of their own.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Tools.Content.Check.Rules;

internal static class BattleRules
{
    private const string U = "UI_Common";

    /// <summary>
    /// Slashes join columns into one key, and lookups must give the values in the same order:
    /// Stage/3/0 matches SceneType/Round/Is10Round. The lambdas run when a table is checked, not
    /// when this list is built.
    /// </summary>
    public static readonly TableRules[] All =
    [
        new TableRules<ClientBattleScene>("BattleScene").Key("Id").Key("SceneName").Texts("NameKey")
            .Rows("Character", "MonsterIds", "BossId").Rows("BattleScene", "NextSceneId")
            .Positive("MaxRoundCount", "GameLifeCount", "BuffSynergyPowerRate")
            .Sprites("BG_Lobby", "IconName").Sprites(U, "EntranceIconName").Sprites("@BgName", "BgName", "BgNameSub")
            .Sprites("LobbyImageBtn", "UIBgName")
            .Assets("Assets/Sound/BGM/", "", "BGMName").Assets("Assets/Scenes/", ".scene", "SceneName")
            .Assets("Assets/Prefabs/Battle/", ".prefab", "SpawnName")
            .Rule((row, checker) =>
            {
                // IconName must be in a second atlas for stages only. The chain above already asks
                // for it in BG_Lobby for every scene.
                if (row["SceneType"] == "Stage" && !checker.Assets.HasSprite("LobbyImageBtn", row["IconName"]))
                    checker.Report.Error(row, "IconName", "a small picture in the atlas LobbyImageBtn, too");
                // The value 0 stands for a scene without a dialogue, so it is not looked up.
                foreach (var column in new[] { "StartStoryDialogId", "ClearStoryDialogId" })
                    if (row[column] != "0" && !checker.Use("CharacterStoryDialog", "DialogId", row[column]))
                        checker.Report.Error(row, column, "a dialogue of CharacterStoryDialog");
                // BgName and UIBgName must pair one to one. The two comparisons differ if scenes
                // share a landscape but not its picture, or share a picture across two landscapes.
                // A row compared with itself is equal in both, so it never reports itself.
                if (checker["BattleScene"].Rows.Any(other => (other["BgName"] == row["BgName"]) != (other["UIBgName"] == row["UIBgName"])))
                    checker.Report.Error(row, "UIBgName", $"the picture that belongs to {row["BgName"]} alone");
                // The part names come from BattleUI and CodeHelper instead of being written out
                // here, so this check follows when the parts of the board change. Each missing
                // part gets its own report.
                foreach (var part in BattleUI.BoardParts.Select(part => CodeHelper.GetBoardSpriteName(part, row["BgName"])))
                    if (!checker.Assets.HasSprite(BattleUI.BoardAtlas, part))
                        checker.Report.Error(row, "BgName", $"a landscape with {part} in {BattleUI.BoardAtlas}");
                if (row["SceneType"] == "GuildRaidBoss" && !checker.Use("GuildRaid", "Id", row["SubId"]))
                    checker.Report.Error(row, "SubId", "the id of a row in GuildRaid");
            })
            .Rule(Rounds).Rule(Loot).Rule(WaveRules.Check).Whole(Scenes),
        new TableRules<ClientSceneBattleInfo>("SceneBattleInfo").Key("SceneType/Difficulty").Positive("MaxRoundCount")
            .Every<WorldDifficulty>("SceneType/Difficulty", "Stage/"),
        new TableRules<ClientStageRound>("StageRound").Key("SceneType/Round/Is10Round").Sprites(U, "ResourceIcon")
            .Rule((row, checker) =>
            {
                // Only the grade is stored in the row, so the item type is fixed to Equipment in
                // the lookup.
                if (!checker.Use("BattleItemData", "ItemType/Grade", $"Equipment/{row["BattleItemGrade"]}"))
                    checker.Report.Error(row, "BattleItemGrade", "a grade with equipment in BattleItemData");
                // Grades is a list, so one product can count for several grades. With two matching
                // products the row is reported, with three it passes.
                if (checker["StageShopProduct"].Rows.Count(product => product.List("Grades").Contains(row["BattleItemGrade"])) < 3)
                    checker.Report.Error(row, "BattleItemGrade", "a grade with three products in StageShopProduct");
            }),
        new TableRules<ClientStageDifficultyLevel>("StageDifficultyLevel").Key("WorldDifficulty").Every<WorldDifficulty>("WorldDifficulty")
            .Signed("IncreasingLevel").Rising("IncreasingLevel"),
        new TableRules<ClientSceneOpen>("SceneOpen").Key("SceneId/WorldDifficulty").Whole(Difficulties).Row("BattleScene", "SceneId")
            .Row("BattleScene", "NeedSceneId")
            .Rule((row, checker) =>
            {
                // Difficulty and stage merge into one number that gives the order of play. Stage 3
                // at difficulty 2 is 203, so needing stage 10 at difficulty 1 (110) passes, while
                // needing stage 3 at difficulty 2 itself is reported. The difficulty outweighs the
                // stage only while the ids are below 100.
                if (row.Int("NeedWorldDifficulty") * 100 + row.Int("NeedSceneId") >= row.Int("WorldDifficulty") * 100 + row.Int("SceneId"))
                    checker.Report.Error(row, "NeedSceneId", "a stage that comes before the one it opens");
            }),
        new TableRules<ClientSceneDrop>("SceneDropData").Key("Id").Row("BattleScene", "SceneId").Rows("EventData", "EventId")
            .Reward(id: "DropId", count: "MaxCount")
            .Rule((row, checker) =>
            {
                // The table holds the difficulty as a name and as a number, and both must agree. A
                // name that can't be parsed is reported here too, without comparing the numbers.
                if (!Enum.TryParse<WorldDifficulty>(row["WorldDifficulty"], out var difficulty) || (int)difficulty != row.Int("Difficulty"))
                    checker.Report.Error(row, "Difficulty", $"the number of {row["WorldDifficulty"]}");
                // Equal values pass and give a fixed amount.
                if (row.Int("MinCount") > row.Int("MaxCount")) checker.Report.Error(row, "MinCount", $"at most MaxCount, {row["MaxCount"]}");
                if (row["RewardType"] == "ExclusiveWeaponRune" && row["RuneGrade"] == "None")
                    checker.Report.Error(row, "RuneGrade", "the grade of the rune");
            })
            .Whole(NeverLess),
        new TableRules<ClientStageRoundReward>("StageRoundReward").Key("SceneId/Difficulty/Round").Row("BattleScene", "SceneId").Reward(),
        new TableRules<ClientStageBattleMission>("StageBattleMission").Key("SceneId/Difficulty/Order").Steps("Order", "SceneId/Difficulty")
            .Row("BattleScene", "SceneId").Reward()
            .Rule((row, checker) =>
            {
                // The mission type itself serves as the text key, so a new type needs a text of
                // exactly that name.
                if (!checker.HasText(row["MissionType"])) checker.Report.Error(row, "MissionType", "a mission with a text");
            }),
        new TableRules<ClientStageTwoXReward>("StageTwoXReward").Key("BattleMode/SceneId/Difficulty").Row("BattleScene", "SceneId").Reward(),
        new TableRules<ClientBattleItem>("BattleItemData").Key("Id").Texts("NameKey", "DescKey").Stats().Sprites("UI_BattleItem", "ResourceIcon")
            .Rows("Skill", "SkillIds").Rows("StatusEffect", "StatusEffectIds").Rows("Character", "RecommendCharacterIds")
            .Rule(HelpsWhomItIsFor),
        new TableRules<ClientBattleRoulette>("BattleRoulette").Sprites("@AtlasName", "IconName").Rows("StageShopProduct", "ItemId")
            .Whole((table, checker) =>
            {
                // A row whose StatusValue and Count are both 0 is no prize. A row with both above
                // 0 still counts once.
                var prizes = table.Rows.Count(row => row.Number("StatusValue") > 0 || row.Int("Count") > 0);
                // No single row is to blame for a short table, so the report points to the first
                // line of the file.
                if (prizes < 8) checker.Report.Error(table.Path, 1, $"{prizes} prizes, expected at least 8 for the wedges of the wheel");
            }),
        new TableRules<ClientBattleSynergy>("BattleSynergy").Key("Type/NeedCount").Texts("NameKey", "DescTextKey").Filled("ResourceIcon")
            .Names<SynergyEffectType>("EffectType").Rising("NeedCount", "Type")
            .Stats().Stats("MoreStatusTypes", "MoreStatusValues", "MoreChangeStatusType").Rows("Skill", "SkillIds")
            .Rows("StatusEffect", "StatusEffectIds", "MoreStatusEffectIds")
            .Sprites("UI_Synergy", "ResourceIcon").Assets("Assets/Prefabs/Battle/VisualEffect/", ".prefab", "ActiveEffectName", "PriorityEffectName")
            .Rule((row, checker) =>
            {
                // Only heroes with Drawable 1 count, because a synergy needs units that players
                // can own.
                var carriers = checker["Character"].Rows.Count(hero => hero["Drawable"] == "1" && hero.List("Synergies").Contains(row["Type"]));
                // The limit is the smaller of 8 and the number of carriers. With 5 carriers a
                // NeedCount of 6 is reported; with 12 carriers the limit is 8.
                if (row.Int("NeedCount") > Math.Min(8, carriers))
                    checker.Report.Error(row, "NeedCount", $"at most {Math.Min(8, carriers)}: no squad can reach more");
                // This text is found by the synergy's type, apart from the one that DescTextKey
                // names, so all rows of a type share it.
                if (!checker.HasText("Synergy_Desc_" + row["Type"]))
                    checker.Report.Error(row, "Type", $"a synergy with the text Synergy_Desc_{row["Type"]}");
            }),
        new TableRules<ClientStageShopProduct>("StageShopProduct").Key("Id").Texts("NameKey", "DescKey").Sprites("UI_BattleItem", "IconName")
            .Rule((row, checker) =>
            {
                // The two tables name equipment differently: BattleEquipment here is Equipment in
                // BattleItemData. The other product types keep their names.
                var item = row["ProductType"] == "BattleEquipment" ? "Equipment" : row["ProductType"];
                // Product types outside these three are not looked up, whatever their grade.
                if (item is "Equipment" or "SummonTicket" or "GradeTicket"
                    && !checker.Use("BattleItemData", "ItemType/Grade", $"{item}/{row["ItemGrade"]}"))
                    checker.Report.Error(row, "ItemGrade", $"a grade with a {item} in BattleItemData");
            }),
    ];

    /// <summary>Checks that an item isn't recommended for heroes whose talent has the same effect, because only the talent would count.</summary>
    private static void HelpsWhomItIsFor(Row row, Checker checker)
    {
        // An item without status effects gives an empty sequence, so nothing can intersect with it
        // and no hero is reported.
        var given = KindsOf(row);
        // The talents of all of the hero's grades are pooled, so a match at a single grade is
        // enough. Only the first shared kind is named, which limits the output to one report for
        // each hero listed.
        foreach (var hero in row.List("RecommendCharacterIds"))
            if (checker["CharacterGradeAbility"].Find("CharacterId", hero).SelectMany(KindsOf).Intersect(given).FirstOrDefault() is { } kind)
                checker.Report.Error(row, "RecommendCharacterIds", $"heroes without a talent of the kind {kind}, which {hero} has");

        // Works for items and talents alike, because both tables have the column StatusEffectIds.
        // An id that StatusEffect lacks simply adds no kind here.
        IEnumerable<string> KindsOf(Row one) =>
            one.List("StatusEffectIds").SelectMany(id => checker["StatusEffect"].Find("Id", id)).Select(effect => effect["EffectType"]);
    }

    /// <summary>Checks that every difficulty except the first has a table row. Otherwise, its stages could never be unlocked.</summary>
    private static void Difficulties(TableFile table, Checker checker)
    {
        // A row for scene 1 stands for the whole difficulty: for difficulty 2, the key 1/2 is
        // expected.
        foreach (var difficulty in Enum.GetValues<WorldDifficulty>().Where(difficulty => difficulty > WorldDifficulty.Normal))
            TableRules.Expect(table, "SceneId/WorldDifficulty", $"1/{(int)difficulty}", checker);
    }

    /// <summary>Checks that rewards never fall from one stage to the next, because the offline mode repeats the highest cleared stage.</summary>
    private static void NeverLess(TableFile table, Checker checker)
    {
        // Grouping keeps the order of the table, so the rows must be listed from the earliest
        // stage to the latest for the comparison to make sense. Difficulty is not part of the key,
        // so the rows of all difficulties form one series.
        var drops = table.Rows.Where(row => checker["BattleScene"].Find("Id", row["SceneId"]).Any(static scene => scene["SceneType"] == "Stage"))
            .GroupBy(static row => (row["RewardType"], row["DropId"], row["IsFirstReward"], row["IsRoundReward"]));
        // Zipping a group with itself shifted by one pairs each row with the one before it.
        // Amounts of 10, 12 and 11 give the pairs 10–12 and 12–11, and only the last row is
        // reported. A group of one row has no pairs.
        foreach (var drop in drops)
            foreach (var (before, row) in drop.Zip(drop.Skip(1)))
            {
                if (row.Int("MaxCount") < before.Int("MaxCount")) Tell("MaxCount");
                if (RuneGradeOf(row) < RuneGradeOf(before)) Tell("RuneGrade");

                void Tell(string column) =>
                    checker.Report.Error(row, column, $"at least {before[column]}, as the stage of line {before.Line} gives");
            }

        // Ranks a grade by its position among the enum's names, which are sorted by value. An
        // unknown name gets -1 and so ranks below every real grade.
        static int RuneGradeOf(Row row) => Array.IndexOf(Enum.GetNames<RuneGrade>(), row["RuneGrade"]);
    }

    /// <summary>
    /// Checks that stages are numbered from 1 without a gap, with the tutorial battle after them, and that each type of battle has a scene.
    /// </summary>
    private static void Scenes(TableFile table, Checker checker)
    {
        // The order of the table is kept, because the checks below go by position.
        var stages = table.Rows.Where(row => row["SceneType"] == "Stage").ToList();
        // The last stage is left out, as it must be the tutorial. Ids are compared with their
        // position, so for 1, 2, 4, 5, 500 both 4 and 5 are reported, with 3 and 4 expected.
        foreach (var (row, expected) in stages.SkipLast(1).Select((row, index) => (row, index + 1)))
            if (row.Int("Id") != expected) checker.Report.Error(row, "Id", $"{expected}: the next stage");
        // A table without any stage yields null here, which also differs from 500 and is reported.
        if (stages.LastOrDefault()?["Id"] != "500") checker.Report.Error(table.Path, 1, "Id: the last stage is not 500, expected the tutorial there");
        // Tutorial needs no row of its own type, because the tutorial battle is a row of type
        // Stage.
        foreach (var type in Enum.GetNames<SceneType>().Except([nameof(SceneType.None), nameof(SceneType.Tutorial)]))
            TableRules.Expect(table, "SceneType", type, checker);
        foreach (var type in Enum.GetNames<DailyDungeonType>().Except([nameof(DailyDungeonType.None), nameof(DailyDungeonType.BattleGround)]))
            TableRules.Expect(table, "SceneType/DailyDungeonType", $"DailyDungeon/{type}", checker);
    }

    /// <summary>Checks that players can win something at every difficulty of a stage or daily dungeon.</summary>
    private static void Loot(Row row, Checker checker)
    {
        if (row["SceneType"] is not ("Stage" or "DailyDungeon")) return;
        // The tutorial has the type Stage but is not played at every difficulty, so its own
        // MaxDifficulty applies, as for a daily dungeon.
        var isStage = row["SceneType"] == "Stage" && row.Int("Id") != GameFixedConfig.TUTORIAL_SCENE_ID;
        var last = isStage ? (int)Enum.GetValues<WorldDifficulty>().Max() : row.Int("MaxDifficulty");
        // Scene 3 at difficulty 2 is looked up as 3/2. The list is built once, so that counting
        // and joining don't repeat the lookups. A MaxDifficulty of 0 gives an empty range and no
        // report.
        var without = Enumerable.Range(1, last).Where(difficulty => !checker.Use("SceneDropData", "SceneId/Difficulty", $"{row["Id"]}/{difficulty}")).ToList();
        if (without.Count > 0) checker.Report.Error(row, "Id", $"a row of SceneDropData for each difficulty: nothing can be won at {string.Join(", ", without)}");
    }

    /// <summary>
    /// Checks that StageRound describes every round that a scene can reach, looked up by the type
    /// of the scene and not by its id.
    /// </summary>
    private static void Rounds(Row row, Checker checker)
    {
        Expect(row.Int("MaxRoundCount"), isShort: 0);
        // Stages also need a second set of rows with Is10Round 1, for rounds 1 to 10, whatever
        // their MaxRoundCount is.
        if (row["SceneType"] == "Stage") Expect(10, isShort: 1);

        void Expect(int last, int isShort)
        {
            // Both ends are included, and each missing round is reported separately. A last round
            // of 0 checks nothing.
            for (var round = 1; round <= last; round++)
                if (!checker.Use("StageRound", "SceneType/Round/Is10Round", $"{row["SceneType"]}/{round}/{isShort}"))
                    checker.Report.Error(row, "MaxRoundCount", $"a row of StageRound for {row["SceneType"]}, round {round}, Is10Round {isShort}");
        }
    }
}
