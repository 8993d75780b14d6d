/*
 * Stores artifacts and masteries at chosen grades and levels and checks which effects, conditions
 * and points follow from them. The results depend on the ArtifactData and Mastery tables that the
 * base class loads, so a change to those rows can break these tests.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.State;

/// <summary>Checks artifacts and masteries.</summary>
public class GrowthTests : StoreTests
{
    [Theory]
    [InlineData(1, ArtifactEffectType.FreeRefreshChance, SceneType.None, true)]
    [InlineData(0, ArtifactEffectType.FreeRefreshChance, SceneType.None, false)]
    [InlineData(1, ArtifactEffectType.Scarecrow, SceneType.TrialDungeon, true)]
    [InlineData(1, ArtifactEffectType.Scarecrow, SceneType.Stage, false)]
    public void Artifacts_have_the_highest_grade_in_trials_and_their_own_grade_elsewhere(
        int grade, ArtifactEffectType effect, SceneType scene, bool acts)
    {
        Store.SetArtifact([new() { did = 1, grade = grade }, new() { did = 2, grade = 1 }]);
        Store.SetBattleFormationArtifact([SquadTests.Slot(1, 0, 2), SquadTests.Slot(1, 1, 0), SquadTests.Slot(1, 2, 1), SquadTests.Slot(2, 0, 1)]);
        // Artifact 1 has FreeRefreshChance at grade 1 and Scarecrow at grade 10. A trial looks it
        // up at grade 10 although the stored grade is 1, so Scarecrow is found there but not in a
        // normal stage.
        Assert.Equal(acts, Store.GetFormationArtifactByType(1, effect, BattleSpawnType.OwnPlayer, scene)?.Id == 1);
        Assert.Equal(grade == 1, Store.DiceFreeBattleCharacterShop());
    }

    [Fact]
    public void A_duel_opponent_uses_only_artifacts_that_it_owns()
    {
        Store.SetPvPOpponent(new() { artifacts = [new() { did = 2, grade = 1 }], savedFormationArtifact = [new() { did = 2 }, new() { did = 1 }] });
        Assert.Equal([2], Store.GetFormationArtifactsByType(1, ArtifactEffectType.MapSkill, BattleSpawnType.PvPOpponent).Select(row => row.Id));
        // For the opponent, this lookup gives null even though the list above contains artifact 2,
        // so the two methods can't replace each other.
        Assert.Null(Store.GetFormationArtifactByType(1, ArtifactEffectType.MapSkill, BattleSpawnType.PvPOpponent, SceneType.None));
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(2, false, true)] // The third mastery states no level for its second condition, so any level will do.
    [InlineData(3, true, true)]
    public void A_mastery_can_be_learned_only_after_the_required_earlier_ones(int first, bool isSecondOpen, bool isThirdOpen)
    {
        Store.SetMastery([new() { presetId = 1, did = 11, level = first }]);
        // Mastery 12 needs mastery 11 at level 3 and mastery 13 needs it at level 2, so level 2
        // opens only the latter. Id 0 in the table means no condition, which leaves mastery 11
        // open.
        Assert.Equal((true, isSecondOpen, isThirdOpen), (
            Store.CheckPreconditionMastery(1, 11), Store.CheckPreconditionMastery(1, 12), Store.CheckPreconditionMastery(1, 13)));
        Assert.False(Store.CheckPreconditionMastery(2, 12));
    }

    [Fact]
    public void Mastery_points_spent_in_one_squad_preset_remain_available_in_the_others()
    {
        Store.SetAccount(AccountTests.AtLevel(3));
        Store.SetMastery([new() { presetId = 2, did = 12 }, new() { presetId = 1, did = 12, level = 4 },
            new() { presetId = 1, did = 99, level = 1 }]);
        // Preset 1 uses 4 + 1 = 5 of 3 points, and the result goes below zero. Mastery 99 counts
        // here although it has no row in the table, but not in the category sum below.
        Assert.Equal((3, -2), (Store.GetRemainMasterPoint(2), Store.GetRemainMasterPoint(1)));
        Assert.Equal((4, 0),
            (Store.GetUsedMasteryPoint(1, MasteryCategory.Utility, false), Store.GetUsedMasteryPoint(1, MasteryCategory.Utility, true)));
        // The table gives 1.5 for each level, so level 4 gives 6.
        Assert.Equal(6, Store.GetMasteryEffectValue(MasteryEffectType.IncreaseStartBattleGold));
        Assert.Equal(0, Store.GetMasteryEffectValue(MasteryEffectType.IncreaseStageClearGold));
    }
}
