/*
 * Checks how heroes, artifacts and masteries are assigned to squad presets, and how the store
 * picks the right set for each side of a battle. Slots are records with a preset number, and a
 * slot with id 0 is empty but still exists. The formation saved for duels is stored apart from the
 * presets, yet its masteries must follow later changes to the squads they came from.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.State;

public class SquadTests : StoreTests
{
    /// <summary>
    /// Presets 100 to 199 have 16 places, so the cases test both sides of each limit.
    /// </summary>
    [Theory]
    [InlineData(99, 8, true)]
    [InlineData(99, 7, false)]
    [InlineData(100, 8, false)]
    [InlineData(100, 16, true)]
    [InlineData(199, 8, false)]
    [InlineData(200, 8, true)]
    public void Squads_for_the_total_war_mode_have_room_for_16_heroes_instead_of_8(int presetId, int heroes, bool isFull)
    {
        ClientLocalDataStore.Instance.LastSelectedPresetId = presetId;
        // The empty slot and the 16 heroes of the next preset must not be counted: with 7 heroes
        // there are 8 slots, but the squad isn't full.
        Store.SetBattleFormation([.. Squad(presetId, heroes), new() { presetId = presetId }, .. Squad(presetId + 1, 16)]);
        Assert.Equal(isFull, Store.IsFullBattleSquadMember());
        // Given a preset number, the method asks for 8 heroes even in total war, so preset 100
        // with 8 is full here but not above.
        Assert.Equal(heroes >= 8, Store.IsFullBattleSquadMember(presetId));
    }

    [Fact]
    public void Removing_heroes_from_a_squad_leaves_empty_slots_but_removing_a_preset_deletes_its_slots()
    {
        Store.SetBattleFormation([.. Squad(1, 3), .. Squad(300, 2)]);
        Store.ReleaseSquadMember(1, 2);
        Assert.Equal([1, 0, 3], Store.GetBattleSquadPresetId(1).Select(slot => slot.characterId));
        Store.ReleaseAllSquadMember(1);
        Store.RemoveBattleFormationPreset(300);
        // The three slots of preset 1 remain, and the two of preset 300 are gone.
        Assert.Equal([0, 0, 0], Store.GetBattleSquad().Select(slot => slot.characterId));
    }

    [Fact]
    public void A_saved_formation_with_at_least_one_hero_counts_as_complete()
    {
        Store.SetSavedFormation(new() { savedFormationPreset = [new() { battleMode = 2 }, new() { battleMode = 3, characterId = 1 }] });
        Assert.Equal((false, true, false), (Store.IsFullSavedSquadMember(2), Store.IsFullSavedSquadMember(3), Store.IsFullSavedSquadMember(4)));
        Store.SetSavedFormation(null);
        Assert.False(Store.IsFullSavedSquadMember(3));
    }

    [Fact]
    public void An_artifact_can_be_equipped_only_once_and_only_in_a_free_slot()
    {
        Store.SetArtifact([new() { did = 1 }, new() { did = 2 }]);
        Store.SetBattleFormationArtifact([Slot(1, 0, 1), Slot(1, 2, 1)]);
        Assert.Equal([2], Store.GetNoEquipArtifacts(1).Select(one => one.did));
        // A preset has three positions, and position 1 has no record yet. Artifact 2 is still free
        // to fill it.
        Assert.Equal((true, true), (Store.HasEmptyArtifactSlot(1), Store.CanEquipArtifact(1)));

        Store.AddBattleFormationArtifacts(Slot(1, 1, 2));
        Assert.Equal((false, false), (Store.HasEmptyArtifactSlot(1), Store.CanEquipArtifact(1)));
        Store.UnEquipFormationArtifact(1, 1);
        // The second argument of the call above is the artifact, not the position. Only the first
        // slot with artifact 1 is emptied, and the slots stay in the order in which they were
        // added: positions 0, 2 and 1.
        Assert.Equal([0, 1, 2], Store.GetFormationArtifactsPresetId(1).Select(one => one.did));
        // One slot is empty, but both artifacts are in use, so there is nothing to equip.
        Assert.Equal((true, false), (Store.HasEmptyArtifactSlot(1), Store.CanEquipArtifact(1)));
    }

    [Fact]
    public void Renaming_a_squad_preset_replaces_its_record_instead_of_changing_it()
    {
        Store.ChangePresetName(1, "old");
        var old = Store.GetBattlePresetNames()[0];
        Store.ChangePresetName(1, "new");
        Store.ChangeBattleModePreset(2, 3);
        Assert.Equal(("old", "new"), (old.name, Store.GetBattlePresetNames().Single().name));
        Assert.Equal((3, null), (Store.GetServerBattlePresetId(2)?.presetId, Store.GetServerBattlePresetId(1)?.presetId));
    }

    [Theory]
    [InlineData(BattleSpawnType.Npc, 0, 0, 0)]
    [InlineData(BattleSpawnType.OwnPlayer, 1, 11, 0)]
    [InlineData(BattleSpawnType.PvPFormation, 1, 12, 21)]
    [InlineData(BattleSpawnType.PvPOpponent, 2, 13, 22)]
    [InlineData(BattleSpawnType.PvPOtherFormation, 0, 0, 0)]
    public void The_bonuses_of_the_player_and_the_duel_opponent_are_kept_apart(
        BattleSpawnType side, int petGrade, int artifact, int mastery)
    {
        Store.SetPets([new() { did = 1, grade = 1 }]);
        Store.SetBattleFormationArtifact([Slot(1, 0, 11), Slot(2, 0, 99)]);
        Store.SetSavedFormation(new() { savedFormationArtifact = [new() { did = 12 }], savedFormationMastery = [new() { did = 21 }] });
        // Before an opponent is stored, the answer is an empty list, not null.
        if (side == BattleSpawnType.PvPOpponent) Assert.Empty(Store.GetArtifacts(side));
        Store.SetPvPOpponent(new()
        {
            pets = [new() { did = 1, grade = 2 }], savedFormationArtifact = [new() { did = 13 }], savedMastery = [new() { did = 22 }],
        });

        Assert.Equal(petGrade, Store.GetPet(side, 1)?.grade ?? 0);
        Assert.Equal(artifact, Store.GetFormationArtifacts(side, 1).SingleOrDefault()?.did ?? 0);
        Assert.Equal(mastery, Store.GetMastery(side, 1).SingleOrDefault()?.did ?? 0);
    }

    /// <summary>
    /// This includes squads that had no masteries when the formation was requested, and squads whose masteries have been reset since.
    /// </summary>
    [Fact]
    public void Saved_formations_are_updated_when_the_masteries_of_their_squads_change()
    {
        const int Attack = 11;
        // These records name a squad and a mode but no mastery. They keep the two linked, so that
        // masteries learned later can be placed.
        Store.SetSavedFormation(new() { savedFormationMastery = [new() { presetId = 2, battleMode = 2 }, new() { presetId = 3, battleMode = 101 }] });
        Store.ChangeMastery(new() { presetId = 3, did = Attack, level = 1 });
        Assert.Equal([(2, 0), (101, 1)], Known());
        // The new list replaces the old one. Squad 3 is missing from it, so mode 101 falls back to
        // level 0 but keeps its record.
        Store.SetMastery([new() { presetId = 2, did = Attack, level = 4 }]);
        Assert.Equal([(2, 4), (101, 0)], Known());
        Store.SetAccountResponse(new() { masteryData = [new() { presetId = 3, did = Attack, level = 7 }] });
        Assert.Equal([(2, 0), (101, 7)], Known());

        // Preset 0 matches neither squad, yet both records are returned: the number doesn't filter
        // the saved formation.
        IEnumerable<(int Mode, int Level)> Known() => Store.GetMastery(BattleSpawnType.PvPFormation, 0).Select(static one => (one.battleMode, one.level));
    }

    internal static ServerBattleFormationArtifact Slot(int presetId, int position, int did) =>
        new() { presetId = presetId, position = position, did = did };

    private static IEnumerable<ServerBattleSquad> Squad(int presetId, int heroes) =>
        Enumerable.Range(1, heroes).Select(i => new ServerBattleSquad { presetId = presetId, formationId = i, characterId = i });
}
