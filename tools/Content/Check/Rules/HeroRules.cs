/*
 * Checks heroes and other units, their skins, pets, growth and stories. Most of it is declared in
 * the chains of All, and the methods below add what needs several columns or tables at once, such
 * as stats added to those of a class or the animations that a unit's skills play. A unit's
 * skeleton is checked against its own skills, whereas a skin is checked only for the basic
 * animations and for being based on its hero's figure. Hero applies only to units that players can
 * own.
 */
using Karvex.Data.Client;
using Karvex.Tools.Content.Figures;

namespace Karvex.Tools.Content.Check.Rules;

internal static class HeroRules
{
    /// <summary>The animations that every unit needs, no matter which skills it has.</summary>
    private static readonly string[] BasicAnimations = ["idle", "run", "death", "thrown", "cheer", "sad", "attack", "skill"];

    /// <summary>
    /// Endings of text keys: the hero with id 7 needs Character7_Birthday, Character7_Hobby and so
    /// on. Adding a word here demands a new text for every hero that players can own.
    /// </summary>
    private static readonly string[] Introductions = ["Birthday", "BelongTo", "Hobby", "Like", "Dislike", "BriefStory"];

    /// <summary>
    /// CharacterStatusBase and CharacterGrowthRate share the key TargetType/ClassType, which
    /// HasClass spells out again for its lookups, so the two places must change together.
    /// </summary>
    public static readonly TableRules[] All =
    [
        new TableRules<ClientCharacterData>("Character").Key("Id").Texts("NameKey", "DescKey").Referred()
            .Positive("SpineSize", "HpBarRate", "ColliderSizeX", "ColliderSizeY")
            .Rows("Skill", "OpenSkillId").Rows("StatusEffect", "StatusEffectIds").Stats().Rule(HasClass).Rule(CanLive).Rule(HasSynergies)
            .Rule(HasAnimations)
            .Assets("Assets/Prefabs/Battle/Projectile/", ".prefab", "NormalProjectile")
            .Assets("Assets/Prefabs/Battle/VisualEffect/", ".prefab", "HitEffectName")
            .Assets("Assets/Sound/Fx/", "", "HitSoundName")
            .Sprites("UI_Thumbnail", "Thumbnail").Sprites("UI_ProfilePortrait", "PortraitImg").Sprites("@IllustrateAtlas", "IllustrateName")
            .Rule(Hero).Rule(Shot),

        new TableRules<ClientCharacterBaseStatus>("CharacterStatusBase").Key("TargetType/ClassType").NeverNegative()
            .Positive("MaxHp", "MaxMp", "AttackSpeed", "MoveSpeed", "AttackDistance", "CriticalDamageRate", "MpIncrement"),
        new TableRules<ClientCharacterBaseStatus>("PetStatusBase").Key("ClassType").NeverNegative().Expect("ClassType", "Knight"),
        new TableRules<ClientCharacterGrowthRate>("CharacterGrowthRate").Key("TargetType/ClassType").NeverNegative(),
        new TableRules<ClientCharacterLevel>("CharacterLevel"),
        new TableRules<ClientCharacterExp>("CharacterExp").Steps("Level", to: 60).Positive("Exp"),
        new TableRules<ClientCharacterPromotion>("CharacterPromotion").Steps("Level", to: 20).Positive("Exp")
            .Row("ItemData", "MaterialItemId", only: "ItemType/CharacterPromotionMaterial"),
        new TableRules<ClientCharacterGradeAbility>("CharacterGradeAbility").Key("CharacterId/Grade").Texts("DescTextKey")
            .Row("Character", "CharacterId").Rows("StatusEffect", "StatusEffectIds").Stats(),
        new TableRules<ClientCharacterDiceStatus>("CharacterDiceStatus").Key("Id").Positive("StatusValue", "Rate").Sum("Rate", 100000),
        new TableRules<ClientCharacterDraw>("DrawCharacter").Key("DrawType").Texts("NameKey").Every<CharacterDrawType>("DrawType"),
        new TableRules<ClientCharacterSkin>("CharacterSkin").Key("CharacterId/Id").Texts("NameKey").Row("Character", "CharacterId").Positive("Id")
            .Sprites("@IllustrateAtlas", "IllustrateName")
            .Rule((row, checker) => checker.Skeletons.Check(row, "SpineName", BasicAnimations, checker)).Rule(IsLikeHero)
            .Rule((row, checker) =>
            {
                // A skin's id counts only within its hero, so the lookup needs both: skin 1 of
                // hero 12 is CharacterSkin/12/1.
                if (!checker.Use("ShopData", "RewardType/RewardId/RewardId2", $"CharacterSkin/{row["CharacterId"]}/{row["Id"]}"))
                    checker.Report.Error(row, "Id", "a product of ShopData that sells this skin");
            }),
        new TableRules<ClientCharacterStoryInfo>("CharacterStoryInfo").Key("CharacterId/Grade").Row("Character", "CharacterId")
            .Row("CharacterStoryDialog", "DialogId", "DialogId").Reward(),
        new TableRules<ClientCharacterStoryDialog>("CharacterStoryDialog").Steps("Order", "DialogId").Texts("TextKey").Filled("TextKey")
            .Rows("Character", "LeftCharacterId", "RightCharacterId").Sprites("@AtlasName", "BgName"),
        new TableRules<ClientPetData>("PetData").Key("Id/Grade").Steps("Grade", "Id", from: 0, to: 20).Texts("NameKey")
            .Row("Skill", "SkillId", only: "IsPetSkill/1").Stats()
            .Positive("SpineSize", "MaxPlayerStatusValueRate")
            .Sprites("@IllustrateAtlas", "IllustrateName").Sprites("UI_ProfilePortrait", "PortraitImg")
            .Rule((row, checker) => checker.Skeletons.Check(row, "SpineName", ["idle"], checker)),
        new TableRules<ClientPetGrade>("PetGradeData").Steps("Grade", to: 20).Positive("Card"),
    ];

    /// <summary>Checks that a skin's figure is based on that of its hero, because the hero's skills need the same animations.</summary>
    private static void IsLikeHero(Row row, Checker checker)
    {
        // Stays null if the hero has no row, and then a figure based on anything is reported.
        var hero = checker["Character"].Find("Id", row["CharacterId"]).FirstOrDefault()?["SpineName"];
        // Only figures with a recipe can be compared. A skin whose SpineName isn't in the recipe
        // file passes this rule.
        if (FigureRecipe.ReadAll(FigureCommand.RecipeFile).TryGetValue(row["SpineName"], out var figure) && figure.Like != hero)
            checker.Report.Error(row, "SpineName", $"a figure with \"like\": \"{hero}\" in {FigureCommand.RecipeFile}");
    }

    /// <summary>
    /// Demands a row for every pair of table and growth target, because a unit's class is looked up
    /// once for each target. Each missing pair is reported separately.
    /// </summary>
    private static void HasClass(Row row, Checker checker)
    {
        foreach (var table in new[] { "CharacterStatusBase", "CharacterGrowthRate" })
            foreach (var target in Enum.GetNames<CharacterGrowthTargetType>())
                if (!checker.Use(table, "TargetType/ClassType", $"{target}/{row["ClassType"]}"))
                    checker.Report.Error(row, "ClassType", $"a class with a {target} row in {table}");
    }

    /// <summary>Checks a unit's stats together with those of its class. For example, a unit with 0 maximum MP would cast all the time.</summary>
    private static void CanLive(Row row, Checker checker)
    {
        // The sum of class and unit counts, so a unit's own value may be 0 or negative. With 100
        // MaxHp from the class and -100 from the unit, the sum of 0 is below 1 and is reported.
        // MaxMp must cover the unit's UseMana, while a MoveSpeed of 0 is allowed for units that
        // stand still. The sum must hold for every target row of the class.
        foreach (var target in checker["CharacterStatusBase"].Find("ClassType", row["ClassType"]))
            foreach (var (column, least) in new[] { ("MaxHp", 1), ("MaxMp", row.Int("UseMana")), ("AttackSpeed", 0.1), ("MoveSpeed", 0) })
                if (target.Number(column) + row.Number(column) < least)
                    checker.Report.Error(row, column,
                        $"at least {least} together with {target[column]} of {row["ClassType"]}, {target["TargetType"]}");
    }

    /// <summary>
    /// Looks up the type alone, since BattleSynergy has a row for each NeedCount of a type.
    /// </summary>
    private static void HasSynergies(Row row, Checker checker)
    {
        foreach (var synergy in row.List("Synergies"))
            if (!checker.Use("BattleSynergy", "Type", synergy)) checker.Report.Error(row, "Synergies", "types with a row in BattleSynergy");
    }

    private static void HasAnimations(Row row, Checker checker)
    {
        // Skill ids without a row add no animations here; the chain's Rows rule covers the ids
        // themselves.
        var skills = row.List("OpenSkillId").SelectMany(id => checker["Skill"].Find("Id", id));
        // A skill may leave some of these four columns empty, so empty names are dropped before
        // the skeleton is asked for them.
        var animations = skills
            .SelectMany(skill => new[] { "AnimationName", "AnimationName2", "CastingAnimName", "ChargeAnimName" }.Select(column => skill[column]))
            .Where(animation => animation.Length > 0);
        // An empty list is reported but doesn't end the method, so the skeleton is still checked
        // for the other animations.
        if (row.List("AttackAnimNames").Length == 0) checker.Report.Error(row, "AttackAnimNames", "at least one animation");
        checker.Skeletons.Check(row, "SpineName", [.. BasicAnimations, .. row.List("AttackAnimNames"), .. animations], checker);
    }

    private static void Hero(Row row, Checker checker)
    {
        // Monsters and other units that players can't own need no portrait or introduction, so
        // they stop here.
        if (row["Drawable"] != "1") return;
        // Being open to players is use enough, so the row is marked directly instead of through a
        // lookup from another table.
        row.IsUsed = true;
        if (row.List("OpenSkillId").Length == 0) checker.Report.Error(row, "OpenSkillId", "a skill, since players can own this hero");
        if (row["Thumbnail"].Length == 0) checker.Report.Error(row, "Thumbnail", "a picture, since players can own this hero");
        // The portrait is matched by the name of its picture, not by the hero's id.
        if (!checker.Use("ProfilePortrait", "IconName", row["PortraitImg"]))
            checker.Report.Error(row, "PortraitImg", "a row in ProfilePortrait, since players can show themselves as this hero");
        foreach (var introduction in Introductions)
            if (!checker.HasText($"Character{row["Id"]}_{introduction}"))
                checker.Report.Error(row, "Id", $"a hero with the text Character{row["Id"]}_{introduction}");
    }

    /// <summary>
    /// Requires a projectile only for the attack type Range; other units may leave the column
    /// empty.
    /// </summary>
    private static void Shot(Row row, Checker checker)
    {
        if (row["AttackType"] == "Range" && row["NormalProjectile"].Length == 0)
            checker.Report.Error(row, "NormalProjectile", "a projectile, since the unit attacks from afar");
    }
}
