/*
 * Builds the setting for tests of the store: a world with a fixed clock, then tables small enough
 * to follow by hand. xUnit creates a new object for each test, so the constructor runs before each
 * one. Derived classes work through Store and use World for the clock and services. Many of their
 * expected values come from these rows, so changing a row means checking the tests that read it.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Data;

namespace Karvex.Tests.State;

/// <summary>The base class for tests of the player's state: a new player and small tables.</summary>
public abstract class StoreTests
{
    /// <summary>
    /// Server records hold the mode as a number, hence the cast.
    /// </summary>
    protected const int Normal = (int)StageBattleMode.NormalMode;

    protected StoreTests()
    {
        // Noon UTC is 21:00 in server time, which the friendship test relies on for its limit at
        // midnight.
        World = new World(new WorldOptions { FixedStep = 1, FixedStart = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc) });
        // A bar separates columns, and @ separates the parts of a list in one cell. In
        // Mastery.csv, 0@11 with 5@3 pairs id 11 with level 3, while 11@12 with a single 2 leaves
        // id 12 without a level.
        TestTables.Load(
            ("AccountExpData.csv", "Level|Exp\n1|10\n2|10\n3|10\n4|10\n5|10\n6|10\n7|10\n8|10"),
            ("GameConfig.csv", "Key|Value\nMaxSquadPresetCount|2\nDrawArtifactItemId|9\nDrawArtifactItemCount|5\nDrawArtifactItemIncreaseCount|2"),
            ("Character.csv", "Id\n1\n2\n3"),
            ("PetData.csv", "Id|Grade\n1|0\n1|1\n2|0"),
            ("ItemData.csv", "Id|ItemType\n9|CharacterMasterCard"),
            ("ArtifactData.csv", """
                Id|Grade|ArtifactEffectType|EffectValue
                1|0|StatusType|0
                1|1|FreeRefreshChance|100
                1|10|Scarecrow|0
                2|0|MapSkill|0
                2|1|MapSkill|0
                """),
            ("Mastery.csv", """
                Id|Category|PreconditionIds|PreconditionLevels|EffectType|EffectValue
                11|Attack|0|5|None|0
                12|Utility|0@11|5@3|IncreaseStartBattleGold|1.5
                13|Utility|11@12|2|None|0
                """),
            ("BattleScene.csv", """
                Id|SceneType|NameKey|MaxRoundCount|NextSceneId
                1|Stage|First|20|2
                2|Stage|Second|20|0
                7|Stage|Seventh|20|0
                12|Stage|Twelfth|20|0
                30|Stage|Thirtieth|20|0
                60|DailyDungeon|Gold|2|0
                500|Stage|Tutorial|3|0
                """),
            ("SceneOpen.csv", "SceneId|WorldDifficulty|NeedSceneId|NeedWorldDifficulty\n1|2|2|1"),
            ("ContentsOpen.csv", """
                ContentsOpenType|SceneId|Difficulty|TutorialId
                PvP|1|Normal|4
                BattleGround|1|Normal|0
                OfflineMode|1|Hard|0
                """),
            ("CollectionReward.csv", """
                CollectionCategory|CollectionType|NeedValue
                Character|Promotion|1
                Character|Promotion|5
                Character|Promotion|10
                Pet|Promotion|1
                """),
            ("SeasonPassReward.csv", "PassType|Id|IsPremium|Step|NeedPoint\nSeason|1|0|1|100\nSeason|1|1|1|100\nSeason|1|0|2|200\nSeason|1|1|2|200"),
            ("ShopData.csv", "Id|PaymentMethod\n1|Gem\n2|Free"),
            ("QuestData.csv", "Id|QuestType\n1|Daily\n3|Guide\n4|Guide\n5|Guide"),
            ("CharacterStoryInfo.csv", "CharacterId|Grade\n1|1\n1|5"),
            ("CharacterDiceStatus.csv", "Id|Grade\n1|Common\n2|Legendary"));
    }

    protected World World { get; }

    /// <summary>
    /// Static, so that the static helpers of derived classes can use it too.
    /// </summary>
    protected static ServerDataStore Store => ServerDataStore.Instance;
}
