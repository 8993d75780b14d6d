/*
 * Checks the roster that the trial mode lends: one entry for each hero, artifact or pet in the
 * tables, whether owned or not. Owned ones come first and keep a skin or a lock, while grade,
 * level and experience are set by the mode. Two more tests cover merging summoned heroes and
 * reading the synergies of a trial stage.
 */
using Karvex.Data.Client;

namespace Karvex.Tests.State;

public class TrialRosterTests : StoreTests
{
    [Fact]
    public void The_trial_mode_lends_the_player_one_copy_of_each_hero_at_the_highest_grade_and_level()
    {
        Store.SetCharacters([new() { characterId = 2, grade = 3, level = 12, skinId = 5, card = 4 }]);
        Assert.Equal([(2, 5), (1, 0), (3, 0)], Store.GetTrialCharacters().Select(one => (one.characterId, one.skinId)));
        Assert.All(Store.GetTrialCharacters(), one => Assert.Equal((20, 60, 0), (one.grade, one.level, one.card)));

        Store.GetTrialCharacter(2)!.skinId = 1;
        Store.SetCharacter(new() { characterId = 3, skinId = 9 });
        // The lent hero is a copy, so its new skin doesn't reach the owned hero 2. The roster
        // isn't built again either: hero 3 keeps skin 0 there after an owned one with skin 9 is
        // stored.
        Assert.Equal((3, 5, 0), (Store.GetCharacter(2)!.grade, Store.GetCharacter(2)!.skinId, Store.GetTrialCharacter(3)!.skinId));
    }

    [Fact]
    public void The_trial_mode_lends_the_player_one_copy_of_each_artifact_and_pet_at_the_highest_grade()
    {
        Store.SetArtifact([new() { did = 2, exp = 7, isLock = true }]);
        Assert.Equal([(2, 10, 0, true), (1, 10, 0, false)], Store.GetTrialArtifacts().Select(one => (one.did, one.grade, one.exp, one.isLock)));
        Store.SetPets([]);
        // Pet 1 has two rows in the table, one for each grade, but is lent once.
        Assert.Equal([(1, 20), (2, 20)], Store.GetTrialPets().Select(one => (one.did, one.grade)));
    }

    [Fact]
    public void Adding_summoned_heroes_leaves_all_other_heroes_unchanged()
    {
        Store.SetCharacters([new() { characterId = 1 }, new() { characterId = 2 }]);
        var before = Store.GetCharacters();
        Store.MergeCharacters([new() { characterId = 2, card = 3 }, new() { characterId = 3, card = 1 }]);
        Assert.Equal([(1, 0), (2, 3), (3, 1)], Store.GetCharacters().Select(one => (one.characterId, one.card)));
        // The merge must not add to a list already handed out.
        Assert.Equal(2, before.Count);
    }

    [Fact]
    public void The_restricted_synergies_of_a_trial_stage_are_parsed_from_their_names()
    {
        // Taken in reverse order, to show that the result follows the text and not the enum.
        var (one, other) = (Enum.GetValues<SynergyType>()[2], Enum.GetValues<SynergyType>()[1]);
        Store.SetTrialInfos([new() { stageId = 1, limitedSynergies = $"{one}@{other}" }, new() { stageId = 2, limitedSynergies = "Nonsense" }]);
        Assert.Equal([one, other], Store.GetTrialLimitedSynergies(1));
        Assert.Empty(Store.GetTrialLimitedSynergies(2));
        Assert.Empty(Store.GetTrialLimitedSynergies(3));
    }
}
