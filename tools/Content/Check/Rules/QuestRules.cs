/*
 * Declares the consistency rules for quests, passes, attendance, guild and account levels, banners
 * and ranking rewards. Tables with the same structure get their common rules from a factory
 * method: Quest for the tables based on ClientQuestBase, Tier for the PvP rewards and Bands for
 * the ranking rewards. The array then chains what is special to each table. The rules for quests
 * compare EventType with the arguments, the text key and the kinds of quest found in the sources,
 * so a new kind usually concerns several of these methods.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>
/// The array calls the factory methods while the class is initialized, so they must not depend on
/// the array itself.
/// </summary>
internal static class QuestRules
{
    /// <summary>
    /// A rule placed in a factory method applies to each table built with it, while a rule chained
    /// here applies to one table only.
    /// </summary>
    public static readonly TableRules[] All =
    [
        Quest<ClientQuestData>("QuestData").Key("Id").Names<QuestInitType>("InitType").Expect("Id/QuestType", "1001/Guide").Rule(GuideLeadsSomewhere),
        Quest<ClientAchievement>("Achievement").Key("Id/Step").Steps("Step", "Id").Rising("GoalCount", "Id").Expect("Id/EventType", "1/MonsterKill"),
        Quest<ClientSeasonPassQuest>("SeasonPassQuest").Key("Id").Positive("Score"),
        Quest<ClientAccountTitle>("AccountTitle").Key("Id").Texts("TitleNameKey").Filled("TitleNameKey"),
        new TableRules<ClientSeasonPassReward>("SeasonPassReward").Key("PassType/Id/IsPremium/Step").Steps("Step", "PassType/Id/IsPremium")
            .Rising("NeedPoint", "PassType/Id/IsPremium").Reward().Period(),
        new TableRules<ClientAttendance>("Attendance").Key("Type/Day").Steps("Day", "Type").Texts("NameKey").Reward().Period(),
        new TableRules<ClientCollectionReward>("CollectionReward").Rising("NeedValue", "CollectionCategory/CollectionType").Reward(),
        new TableRules<ClientContentsOpen>("ContentsOpen").Key("ContentsOpenType").Row("BattleScene", "SceneId")
            .Rows("Tutorial", "TutorialId").Sprites("@ResourceAtlas", "ResourceImage")
            .Rule((row, checker) =>
            {
                // The type itself is the key of the text, so no column of the table shows that
                // this text is needed.
                if (!checker.HasText(row["ContentsOpenType"])) checker.Report.Error(row, "ContentsOpenType", "content with a text");
            }),
        new TableRules<ClientGuildEmblem>("GuildEmblem").Key("ImageType/Id").Steps("Id", "ImageType").Sprites("UI_GuildEmblem", "ResourceName"),
        new TableRules<ClientGuildExp>("GuildExp").Steps("Level").Positive("NeedExp"),
        new TableRules<ClientAccountExp>("AccountExpData").Steps("Level").Positive("Exp").Reward(),
        new TableRules<ClientLobbyBanner>("LobbyBanner").Key("Id").Texts("TextKey").Sprites("@AtlasName", "ImgName")
            .Sprites("@IconAtlas", "IconImage")
            .Rule((row, checker) =>
            {
                // An unknown LinkId makes the lookup null, which is neither of the two tabs, so a
                // missing product is reported like one on the wrong tab. Banners with another
                // LinkType are not checked here.
                if (row["LinkType"] == "Shop" && checker["ShopData"].Find("Id", row["LinkId"])
                    .FirstOrDefault()?["DisplayCategory"] is not ("Recommendation" or "NormalPackage"))
                    checker.Report.Error(row, "LinkId", "a product on the tab Recommendation or NormalPackage");
            }),
        Tier<ClientPvpWeekendReward>("PvPWeekendReward").Rising("Score", "Type").Expect("Type/Score", "Normal/0").Expect("Type/Score", "TotalWar/0"),
        Tier<ClientPvpWeekendRankingReward>("PvPWeekendRankingReward").Rising("Ranking", "Type"),
        Bands("BattleGroundRankingReward"),
        Bands("GuildRaidRankingReward"),
    ];

    /// <summary>
    /// Arguments, CanBeDone and Name run for achievements, season pass quests and titles as well as
    /// for QuestData. Rules that fit only one of these tables belong in the array, as with
    /// GuideLeadsSomewhere.
    /// </summary>
    public static TableRules Quest<T>(string name) where T : ClientQuestBase =>
        new TableRules<T>(name).Texts("NameTextKey").Filled("NameTextKey").Positive("GoalCount").Reward().Rule(Arguments).Rule(CanBeDone).Rule(Name);

    /// <summary>
    /// Each tier has two rewards in numbered columns, so the names of the columns are passed to
    /// Reward instead of using its defaults.
    /// </summary>
    private static TableRules Tier<T>(string name) where T : class =>
        new TableRules<T>(name).Names<PvPType>("Type").Texts("TierNameKey").Sprites("UI_Common", "TierIconName")
            .Reward("RewardType1", "RewardId1", "RewardCount1").Reward("RewardType2", "RewardId2", "RewardCount2");

    /// <summary>Rules for the rewards of a ranking. Rows for ranks come first, then rows for percentages, the last of which is 100.</summary>
    private static TableRules Bands(string name) => new TableRules<ClientRankingReward>(name)
        .Reward("RewardType1", "RewardId1", "RewardCount1").Reward("RewardType2", "RewardId2", "RewardCount2")
        .Whole((table, checker) =>
        {
            // A Ranking of 0 marks a row for a percentage. Rows with the ranks 1, 2 and 3,
            // followed by 0 with 10, 50 and 100 percent, pass. A second row with 50 percent is
            // reported, since it would cover no further players.
            foreach (var (before, row) in table.Rows.Zip(table.Rows.Skip(1)))
                if (row["Ranking"] != "0" && row.Int("Ranking") <= before.Int("Ranking"))
                    checker.Report.Error(row, "Ranking", "a higher rank than in the line before, or 0");
                else if (row["Ranking"] == "0" && row.Number("RankingPercent") <= before.Number("RankingPercent"))
                    checker.Report.Error(row, "RankingPercent", "a larger share than in the line before");
            // The comparison is made with text, so 100.0 is reported too. An empty table gives
            // null here and is also reported. The error names the path and a line number, because
            // there may be no row to attach it to.
            if (table.Rows.LastOrDefault()?["RankingPercent"] != "100")
                checker.Report.Error(table.Path, table.Rows.Count + 1, "RankingPercent: the last band does not end at 100");
        });

    /// <summary>
    /// Checks that the arguments of a quest fit its EventType. The switch returns null for correct
    /// arguments, and otherwise the description of what is expected.
    /// </summary>
    private static void Arguments(Row row, Checker checker)
    {
        // A stage needs both a known id in Arg1 and a difficulty in Arg2, and a mistake in either
        // is reported at Arg1. The tower is looked up by Floor, not by an id. For other kinds, an
        // empty Arg1 or 12 passes, while a word is reported.
        var expected = row["EventType"] switch
        {
            nameof(QuestEventType.StageClear) or nameof(QuestEventType.ConquerStage) =>
                checker.Use("BattleScene", "Id", row["Arg1"]) && row.Int("Arg2") is >= 1 and <= 8
                    ? null : "the id of a stage, with a difficulty from 1 to 8 in Arg2",
            nameof(QuestEventType.InfiniteTowerClear) => checker.Use("InfiniteTower", "Floor", row["Arg1"]) ? null : "a floor of InfiniteTower",
            _ => row["Arg1"].Length == 0 || int.TryParse(row["Arg1"], out _) ? null : "a number, or nothing",
        };
        if (expected != null) checker.Report.Error(row, "Arg1", expected);
    }

    /// <summary>Checks that the server can measure the progress of the quest. Otherwise, the progress would stay at 0.</summary>
    private static void CanBeDone(Row row, Checker checker)
    {
        // The order matters: the first two arms decide special kinds before the last one asks the
        // sources. Quests that count completed daily or weekly quests pass only in QuestData, so
        // the same EventType in Achievement is reported.
        var canBeDone = row["EventType"] switch
        {
            nameof(QuestEventType.DailyQuestComplete) or nameof(QuestEventType.WeeklyQuestComplete) => row.Table.Name == "QuestData",
            // The server decides whether a quest is done, but it doesn't check the player's rank by battle power.
            nameof(QuestEventType.ReachBattlePowerRank) => false,
            var kind => checker.Sources.QuestKinds.Contains(kind),
        };
        if (!canBeDone)
            checker.Report.Error(row, "EventType", "a kind that the server counts with Quests.Count, or that QuestFacts reads");
    }

    /// <summary>Checks that the quest doesn't have the text of another kind of quest, which is easily forgotten in a copied row.</summary>
    private static void Name(Row row, Checker checker)
    {
        // Split returns an empty first part and one more part only if the key starts with Quest_
        // and contains it once. Quest_StageClear on a row with the EventType SummonPet is
        // reported. A suffix that is no QuestEventType passes, which leaves room for texts written
        // for a single quest.
        if (row["NameTextKey"].Split("Quest_") is ["", var kind] && kind != row["EventType"] && Enum.TryParse<QuestEventType>(kind, out _))
            checker.Report.Error(row, "NameTextKey", $"Quest_{row["EventType"]}, the text for this EventType");
    }

    /// <summary>Checks that the lobby's button for guide quests can open a screen for this kind of quest.</summary>
    private static void GuideLeadsSomewhere(Row row, Checker checker)
    {
        // This list has to agree with what the lobby can open. When the lobby learns to lead to
        // another kind, add it here, or its guide quests are reported. Quests of other types are
        // not parsed at all.
        if (row["QuestType"] == nameof(QuestType.Guide) && Enum.Parse<QuestEventType>(row["EventType"]) is not
            (QuestEventType.StageClear or QuestEventType.PvPBattle or QuestEventType.DailyDungeonClear or QuestEventType.BattleGroundClear
            or QuestEventType.InfiniteTowerClear or QuestEventType.SummonCharacter or QuestEventType.SummonPet
            or QuestEventType.LevelUpCharacter or QuestEventType.PromotionCharacter or QuestEventType.DiceCharacterStatus
            or QuestEventType.EnhanceExclusiveWeapon or QuestEventType.CollectArtifact or QuestEventType.DrawArtifact))
            checker.Report.Error(row, "EventType", "something that the lobby leads to from its next step");
    }
}
