using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Data;

namespace Karvex.Tests.Core;

public class PlayerRuleTests
{
    public PlayerRuleTests()
    {
        _ = new World(new WorldOptions { FixedStep = 0.1f });
    }

    private static ServerDataStore Player => ServerDataStore.Instance;

    [Theory]
    [InlineData(8, 3, 100, true, 2)]
    [InlineData(10, 3, 100, true, 0)]
    [InlineData(8, 1, 100, false, 0)]
    [InlineData(10, 0, 99, false, 0)]
    public void Master_cards_can_replace_missing_hero_cards_in_a_promotion(int cards, int masterCards, int gold, bool can, int used)
    {
        TestTables.Load(
            ("CharacterPromotion.csv", "Level|Exp|Gold|MaterialItemId|MaterialItemCount\n1|0|0|0|0\n2|10|100|5|1"),
            ("ItemData.csv", "Id|ItemType\n5|None\n6|CharacterMasterCard"));
        Player.characters.Add(new() { characterId = 1, grade = 1, card = cards });
        Player.items.AddRange([new() { itemDid = 5, stackCount = 1 }, new() { itemDid = 6, stackCount = masterCards }]);
        Player.account.gold = gold;
        Assert.Equal((can, used), (CodeHelper.CanCharacterPromotion(1, out var count), count));

        Player.characters[0].grade = 2;
        Assert.False(CodeHelper.CanCharacterPromotion(1, out _));
    }

    [Theory]
    [InlineData(QuestEventType.CollectCharacter, "", 2)]
    [InlineData(QuestEventType.CollectCharacter, "3", 1)]
    [InlineData(QuestEventType.MonsterKill, "", 0)]
    [InlineData(QuestEventType.ConquerStage, "1", 1)]
    [InlineData(QuestEventType.ConquerStage, "2", 0)]
    [InlineData(QuestEventType.ReachBattlePowerRank, "10", 0)]
    [InlineData(QuestEventType.ReachPvPRanking, "1", 0)]
    [InlineData(QuestEventType.StageClear, "", 0)]
    public void Each_type_of_quest_reads_its_progress_from_the_matching_player_data(QuestEventType type, string argument, int progress)
    {
        Player.characters.AddRange([new() { grade = 0 }, new() { grade = 1 }, new() { grade = 3 }]);
        Player.battleScenes.AddRange(
            [new() { sceneId = 1, worldDifficulty = 1, mode = 1, clearedRound = 20 },
                new() { sceneId = 2, worldDifficulty = 1, mode = 1, clearedRound = 19 }]);
        var quest = new ClientQuestData { EventType = type.ToString(), Arg1 = argument, Arg2 = "1", Arg3 = "1" };
        Assert.Equal(progress, CodeHelper.GetQuestProgressCount(quest, null));
    }

    [Theory]
    [InlineData(1, WorldDifficulty.Normal, true)]
    [InlineData(2, WorldDifficulty.Normal, true)]
    [InlineData(3, WorldDifficulty.Normal, false)]
    [InlineData(1, WorldDifficulty.Hard, false)]
    public void A_stage_unlocks_when_the_previous_one_is_cleared(int scene, WorldDifficulty difficulty, bool isOpen)
    {
        TestTables.Load(
            ("BattleScene.csv", "Id|SceneType|NameKey|MaxRoundCount\n1|Stage|One|20\n2|Stage|Two|20"),
            ("SceneOpen.csv", "SceneId|WorldDifficulty|NeedSceneId|NeedWorldDifficulty\n1|2|2|1"));
        Player.battleScenes.Add(new() { sceneId = 1, worldDifficulty = 1, mode = 1, clearedRound = 20 });
        Assert.Equal(isOpen, CodeHelper.CheckSceneOpenStageInfo(StageBattleMode.NormalMode, scene, difficulty, out var desc));
        Assert.Equal(scene == 1 && difficulty == WorldDifficulty.Normal, desc.Length == 0);
    }

    [Fact]
    public void Clearing_a_stage_in_one_mode_does_not_unlock_the_next_stage_in_another_mode()
    {
        TestTables.Load(("BattleScene.csv", "Id|SceneType|NameKey|MaxRoundCount\n1|Stage|One|20\n2|Stage|Two|20"));
        Player.battleScenes.Add(new() { sceneId = 1, worldDifficulty = 1, mode = 1, clearedRound = 20 });
        Assert.False(CodeHelper.CheckSceneOpenStageInfo(StageBattleMode.TwoXMode, 2, WorldDifficulty.Normal, out var desc));
        Assert.Equal("SceneOpenHere_Desc", desc);
    }

    [Fact]
    public void Bonuses_from_weapons_and_dice_do_not_apply_in_the_trial_dungeon()
    {
        TestTables.Load(
            ("ExclusiveWeapon.csv", "CharacterId|Level|StatusType|ChangeStatusType|StatusValue\n1|4|MaxHp|Value|10"),
            ("CharacterDiceStatus.csv", "Id|Grade|StatusType|ChangeStatusType|StatusValue\n9|Common|MaxHp|Value|5"),
            ("PetData.csv", "Id|Grade|StatusTypes|StatusValues|ChangeStatusType\n3|1|MaxHp|100|Value"));
        Player.exclusiveWeapons.Add(new() { characterId = 1, enhanceLevel = 4 });
        Player.characterDiceStatus.AddRange([new() { characterDid = 1, statusId = 9 }, new() { characterDid = 1, statusId = 404 }]);
        Player.pets.Add(new() { did = 3, grade = 1 });
        Assert.Equal([115], Changes(SceneType.None));
        Assert.Equal([100], Changes(SceneType.TrialDungeon));
    }

    private static IEnumerable<float> Changes(SceneType scene) =>
        CodeHelper.GetPlayerLobbyStatusInfos(BattleSpawnType.OwnPlayer, 1, 1, 1, scene).Select(change => change.statValue);
}
