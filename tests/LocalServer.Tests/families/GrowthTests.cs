/*
 * Checks how heroes, artifacts and summons change what a player owns: refunds on reset, saved
 * formations, pick-up rewards and ticket costs. Tests prepare the player with Server.Change where
 * the rich account is not enough, send requests with Get or Refused, and compare Store before and
 * after. Several tests move Now forward, because dispatch yields and pick-up rotations depend on
 * the clock. Values to compare must therefore be read before the request or the time step that
 * changes them.
 */
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

public sealed class GrowthTests : RichPlayer
{
    [Fact]
    public void Resetting_a_hero_refunds_all_experience_spent_on_levels()
    {
        // Both values are taken before the reset. Levelling back up to the same level must use up
        // exactly the refund, which leaves the experience where it began.
        var (level, experience) = (Store.GetCharacter(1)!.level, Store.account.characterExp);
        Get<ResetCharacterExpResponse>(it => it.ResetCharacterExp(1));
        Assert.True(Store.account.characterExp > experience);
        while (Store.GetCharacter(1)!.level < level) Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(1));
        Assert.Equal(experience, Store.account.characterExp);
    }

    [Fact]
    public void Resetting_a_dispatched_hero_keeps_the_goods_that_the_hero_has_already_found()
    {
        const int Hero = 1;
        Get<SetDispatchCharacterResponse>(it => it.SetDispatchCharacter(0, Hero));
        // The first run collects without a reset and the second resets the hero just before
        // collecting. Equal chest counts show that the reset does not lower what was found at
        // level 100.
        Assert.Equal(FindChests(static () => { }), FindChests(() => Get<ResetCharacterExpResponse>(it => it.ResetCharacterExp(Hero))));

        // Returns the chests gained by one day of dispatch, with an action that runs after the day
        // has passed but before the collection.
        int FindChests(Action beforeCollecting)
        {
            Server.Change(1, static player =>
            {
                // Set again on each run, because the reset in the second run lowers the level.
                // Clearing the kept travels as well gives both runs the same start.
                player.Roster.characters.Find(static one => one.characterId == Hero)!.level = 100;
                player.Modes.travelsKept.Clear();
            });
            var before = Store.GetItemStackCount(ItemType.DispatchTreasure);
            Now += TimeSpan.FromDays(1);
            beforeCollecting();
            Get<RewardDispatchResponse>(it => it.RewardDispatch());
            return Store.GetItemStackCount(ItemType.DispatchTreasure) - before;
        }
    }

    [Fact]
    public void Resetting_artifacts_refunds_their_cost_and_removes_all_except_locked_ones()
    {
        var items = Items();
        for (var i = 0; i < 3; i++) Get<DrawArtifactResponse>(it => it.DrawArtifact());
        // Takes the first and last artifact, so that one can be locked while the other is promoted
        // and equipped.
        var (locked, raised) = (Store.artifacts[0].did, Store.artifacts[^1].did);
        Get<ToggleLockArtifactResponse>(it => it.ToggleLockArtifact(locked));
        Get<PromotionArtifactResponse>(it => it.PromotionArtifact(raised));
        Get<EquipFormationArtifactResponse>(it => it.EquipFormationArtifact(1, 1, raised));
        // Proves that drawing and promoting did cost items. Without this, the equality after the
        // reset could hold even if nothing was refunded.
        Assert.NotEqual(items, Items());

        var reset = Get<ResetArtifactDrawResponse>(it => it.ResetArtifactDraw());
        // The locked artifact alone survives; the equipped one must also leave its formation slot,
        // or the formation would point to an artifact that the player no longer owns.
        Assert.Equal(locked, Assert.Single(reset.artifacts).did);
        Assert.DoesNotContain(reset.battleFormationArtifacts, slot => slot.did == raised);
        Assert.Equal(items, Items());
    }

    [Fact]
    public void Resetting_artifacts_does_not_remove_artifacts_borrowed_for_the_trial()
    {
        // Picks an artifact that the player owns and that the trial also lends, so the same did
        // can be equipped from both sources.
        var artifact = Store.artifacts.Find(static one => TrialLoans.HasArtifact(ClientDataStore.Instance, one.did))!.did;
        Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon());
        // Equips it in ordinary preset 1 and in the trial preset. The reset must empty the first
        // and leave the second, so one filled slot remains.
        foreach (var preset in new[] { 1, Presets.Trial }) Get<EquipFormationArtifactResponse>(it => it.EquipFormationArtifact(preset, 0, artifact));
        Assert.Equal(Presets.Trial, Assert.Single(Get<ResetArtifactDrawResponse>(it => it.ResetArtifactDraw()).battleFormationArtifacts,
            static slot => slot.did != 0).presetId);
    }

    [Fact]
    public void Resetting_the_scarecrow_artifact_removes_the_scarecrow_from_all_saved_formations()
    {
        const int Artifact = 3, Hero = 1, Scarecrow = 501;
        // Artifact 3 is the one that the scarecrow depends on. Artifact 4 is there to be removed
        // by the first reset, while 3 is locked.
        Server.Change(1, static player => player.Roster.artifacts = [new() { did = Artifact }, new() { did = Artifact + 1 }]);
        Save(SavedFormationBattleMode.InfiniteTower, Hero, Scarecrow);
        Save(SavedFormationBattleMode.GoldDungeon, Scarecrow);
        Get<ToggleLockArtifactResponse>(it => it.ToggleLockArtifact(Artifact));
        Get<ResetArtifactDrawResponse>(it => it.ResetArtifactDraw());
        // The lock kept artifact 3, so hero 501 stays in the formation.
        Assert.Equal([Hero, Scarecrow], Heroes(Tower()));

        // The second toggle unlocks the artifact, and the next reset removes it.
        Get<ToggleLockArtifactResponse>(it => it.ToggleLockArtifact(Artifact));
        Get<ResetArtifactDrawResponse>(it => it.ResetArtifactDraw());
        Assert.Equal([Hero], Heroes(Tower()));
        // The scarecrow was the sole member of this formation, so removing it leaves an empty
        // formation, which must not count as a full squad.
        var dungeon = Get<GetDailyDungeonFormationResponse>(it => it.GetDailyDungeonFormation(DailyDungeonType.GoldDungeon)).formation!;
        Store.SetSavedFormation(dungeon);
        Assert.Equal((0, false), (dungeon.savedFormation.Count, Store.IsFullSavedSquadMember((int)SavedFormationBattleMode.GoldDungeon)));

        // Earlier versions left the scarecrow in the formation.
        Server.Change(1, static player => player.Formations.saved.savedFormation.Add(
            new() { characterId = Scarecrow, battleMode = (int)SavedFormationBattleMode.InfiniteTower }));
        // The request after the day change must clean up the entry that was written straight into
        // the player's data.
        Now += TimeSpan.FromDays(1);
        Assert.Equal([Hero], Heroes(Tower()));

        SavedFormation Tower() => Get<GetInfiniteTowerResponse>(it => it.GetInfiniteTower()).formation!;
        static IEnumerable<int> Heroes(SavedFormation formation) => formation.savedFormation.Select(static one => one.characterId);
        // Places each hero in the cell that equals its index in the argument list, so Hero stands
        // in cell 0 and Scarecrow in cell 1 of the tower formation.
        void Save(SavedFormationBattleMode mode, params int[] heroes) => Get<SetPvPFormationResponse>(it => it.SaveBattleFormation(
            mode, [.. heroes.Select(static (id, cell) => new ServerSavedFormationCharacter { characterId = id, battleGrade = 1, positionIndex = cell })], 1));
    }

    [Fact]
    public void After_enough_summons_the_player_can_claim_the_featured_hero()
    {
        var pickup = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one is { drawType: 1, isCustom: false })!;
        // Nothing has been drawn on this pick-up yet, so there is no mileage to claim.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSummonMileage(CommonDrawType.Character, pickup.id));
        Get<DrawCharacterResponse>(it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count100, pickup.id));
        // Read after the 100 draws, so that the increase checked below comes from the mileage
        // reward and not from the draws.
        var cards = Store.GetCharacter(pickup.did)!.card;
        var reward = Get<RewardSummonMileageResponse>(it => it.RewardSummonMileage(CommonDrawType.Character, pickup.id));
        Assert.True(reward.character!.characterId == pickup.did && reward.character.card > cards);
        // 100 draws pay for one claim but not for two.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSummonMileage(CommonDrawType.Character, pickup.id));

        // After two weeks the rotation has moved on, and the old pick-up id is refused instead of
        // being drawn on.
        Now += TimeSpan.FromDays(14);
        Refused(ServerErrorCode.CHANGED_PICKUP_INFO, it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count1, pickup.id));
    }

    [Fact]
    public void A_hero_is_marked_as_new_once_the_player_has_summoned_enough_cards_to_recruit_that_hero()
    {
        const int Needed = 10;
        // Heroes 1 to 8 stay owned, so ids above 8 are the ones that can be new. Signing in again
        // lets the client start from the reduced roster.
        Server.Change(1, player => player.Roster.characters.RemoveAll(hero => hero.characterId > 8));
        Client.SignIn("rich");
        var drawn = Get<DrawCharacterResponse>(it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count100, 0)).drawnCharacters;
        // A hero may appear in several entries, so cards are added up per hero. If hero 9 came
        // with 4 and 6 cards, the sum of 10 requires one marked entry; with 9 cards, or for hero 5
        // with any number, none may be marked.
        foreach (var hero in drawn.GroupBy(one => one.characterId))
            Assert.Equal(hero.Key > 8 && hero.Sum(one => one.card) >= Needed ? 1 : 0, hero.Count(one => one.isNewCharacter));
        // Keeps the loop from passing merely because no hero was new.
        Assert.Contains(drawn, one => one.isNewCharacter);
    }

    [Fact]
    public void Replacing_the_chosen_hero_of_a_custom_summon_costs_gems()
    {
        var pickup = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one is { drawType: 1, isCustom: true })!;
        var choices = ClientDataStore.Instance.GetCharacterDataAll().FindAll(row => row is { Drawable: 1, IsCustomPickup: 1 });
        // Hero id 0 is not a valid choice.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetCustomSummonCharacter(CommonDrawType.Character, pickup.id, 0));
        Get<SetCustomSummonCharacterResponse>(it => it.SetCustomSummonCharacter(CommonDrawType.Character, pickup.id, choices[0].Id));
        // A choice that has been made cannot simply be overwritten; it must first be cleared by
        // the paid request below.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetCustomSummonCharacter(CommonDrawType.Character, pickup.id, choices[1].Id));
        var gem = Store.account.gem;
        Get<InitCustomSummonCharacterResponse>(it => it.InitCustomSummonCharacter(CommonDrawType.Character, pickup.id));
        Assert.True(Store.account.gem < gem);
        Get<SetCustomSummonCharacterResponse>(it => it.SetCustomSummonCharacter(CommonDrawType.Character, pickup.id, choices[1].Id));
        Now += TimeSpan.FromDays(14);
        Refused(ServerErrorCode.CHANGED_PICKUP_INFO, it => it.InitCustomSummonCharacter(CommonDrawType.Character, pickup.id));
    }

    /// <param name="isCustom">Whether the player has chosen the featured hero or pet. Null if none is featured.</param>
    [Theory]
    [InlineData(CommonDrawType.Character, null, ItemType.CharacterSummonTicket)]
    [InlineData(CommonDrawType.Character, false, ItemType.CharacterSummonPickupTicket)]
    [InlineData(CommonDrawType.Character, true, ItemType.CharacterCustomSummonTicket)]
    [InlineData(CommonDrawType.Pet, null, ItemType.PetSummonTicket)]
    [InlineData(CommonDrawType.Pet, false, ItemType.PetSummonPickupTicket)]
    [InlineData(CommonDrawType.Pet, true, ItemType.PetCustomSummonTicket)]
    public void Each_kind_of_summon_uses_its_own_type_of_ticket(CommonDrawType type, bool? isCustom, ItemType ticket)
    {
        var isHero = type == CommonDrawType.Character;
        // The wish is sent for custom summons alone. Heroes need a row that is both drawable and
        // allowed as a custom pick-up; for pets, id 1 is used.
        var wish = isHero ? ClientDataStore.Instance.GetCharacterDataAll().Find(static row => row is { Drawable: 1, IsCustomPickup: 1 })!.Id : 1;
        // When isCustom is null, the comparison matches no rotation entry, so the id falls back to
        // 0, which means a summon without a pick-up.
        var pickup = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation
            .Find(one => one.drawType == (int)type && one.isCustom == isCustom)?.id ?? 0;
        // A custom pick-up needs its hero or pet to be chosen before the draw.
        if (isCustom == true) Get<SetCustomSummonCharacterResponse>(it => it.SetCustomSummonCharacter(type, pickup, wish));
        var before = Store.GetItemStackCount(ticket);
        if (isHero) Get<DrawCharacterResponse>(it => it.DrawCharacter(type, DrawCountType.Count1, pickup));
        else Get<DrawPetResponse>(it => it.DrawPet(type, DrawCountType.Count1, pickup));
        Assert.Equal(before - 1, Store.GetItemStackCount(ticket));
    }

    /// <summary>
    /// Sorts by item id, so that two snapshots are equal whenever the counts are, whatever the
    /// order of the stacks. Two stacks could read "3:10 7:2".
    /// </summary>
    private static string Items() => string.Join(' ', Store.items.OrderBy(one => one.itemDid).Select(one => $"{one.itemDid}:{one.stackCount}"));
}
