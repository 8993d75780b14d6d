/*
 * Checks that battles use the formation saved for their own mode, with the right heroes,
 * artifacts, pet and masteries, even after restarts, lost responses or a change of day. Formations
 * are saved either by direct requests or on the board through SaveBoard. BattleWays supplies the
 * clicks that lead to a battle: the tests run all but the last to open the windows, do something
 * in between, and then press the last one through Begin. ArrangeOthers first fills other modes
 * with complete formations, so that a mix-up becomes visible, and AssertOwn compares the board,
 * the client's store and the server. The waits between the steps give the lobby time to request
 * its data again.
 */
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.LocalServer.Rules;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Players usually save a formation on the board and immediately start the battle from the window behind it. In between, the lobby has requested all
/// data again, and knows formations of other modes, too.
/// </summary>
public sealed class SaveThenFightTests : ModeTests
{
    /// <summary>
    /// The artifacts that the squads wear, indexed by slot position, so positions must be 0 to 2.
    /// AssertOwn expects them in this order.
    /// </summary>
    private static readonly int[] worn = [1, 6, 7];

    public SaveThenFightTests() : base("Window") => SkipTutorials();

    /// <summary>
    /// The modes come from the enum, so a new mode fought with a saved formation joins the test by
    /// itself. BattleWays must then know the way to its battle and to its board.
    /// </summary>
    public static TheoryData<SceneType> Saved => [.. Enum.GetValues<SceneType>().Where(static mode => mode.IsFoughtBySavedFormation())];

    [Theory]
    [MemberData(nameof(Saved))]
    public void A_battle_uses_only_the_formation_that_was_just_saved_for_its_mode(SceneType mode)
    {
        ArrangeOthers();
        var way = BattleWays.To(mode);
        // The last click, which would start the battle, is replaced by the one that opens the
        // board. A way of [a, b, fight] becomes [a, b, board], and fight is pressed later from the
        // window behind the board.
        Start([.. way[..^1], BattleWays.ToBoard(mode)]);
        Wait(2);
        SaveBoard();
        Wait(6);
        Begin(way[^1]);
        // The duel tests below expect eight heroes from formations saved by request. Three heroes
        // therefore point to the formation from the board.
        AssertOwn(mode, heroes: 3);
    }

    [Theory]
    [InlineData(SceneType.PvPBattleNormal)]
    [InlineData(SceneType.PvPBattleTotalWar)]
    public void A_duel_uses_the_formation_saved_for_its_mode_even_after_an_interrupted_duel(SceneType mode)
    {
        ArrangeOthers();
        // ArrangeOthers has saved a formation for the total war, and this adds one for the normal
        // duel. Whichever mode is tested, the other one's formation is there to be confused with
        // it.
        SaveDuel(PvPType.Normal, squads: 1);
        var way = BattleWays.To(mode);
        Start(way);
        Wait(8);
        // Makes sure that the duel is really running, since otherwise the next line wouldn't
        // interrupt anything.
        Assert.True(Board.IsStartBattle());
        ForgetBattle();
        Client.SignIn("fighter");
        // The report of the duel leads to its result, and the result leads back to the duel window.
        Start();
        Wait(3);
        Find<BattleMain>()!.OnClick_BattleReturn(isRetreat: false);
        Wait(6);
        Begin(way[^1]);
        AssertOwn(mode, heroes: 8);
    }

    /// <summary>The saved formation isn't loaded yet at this point, so the next floor would start without the player's heroes.</summary>
    [Fact]
    public void The_result_window_of_a_tower_battle_does_not_offer_the_next_floor_after_the_game_restarts()
    {
        Save(SavedFormationBattleMode.InfiniteTower);
        Begin(SceneType.InfiniteTower);
        Client.World.StepUntil(Board.IsStartBattle);
        // The connection must fail before the enemies are removed, because their removal ends the
        // battle and triggers the report. It works again before the sign-in, which needs the
        // server.
        Server.SimulatedFailures.IsConnectionDropped = true;
        Board.RemoveAllPlayers(TeamType.Red);
        Wait(3);
        Server.SimulatedFailures.IsConnectionDropped = false;
        ForgetBattle();
        // Drops the client's copy of the saved formation, which is the situation in which the next
        // floor must not be offered.
        ServerDataStore.Destroy();
        Client.SignIn("fighter");
        Start();
        Client.World.StepUntil(() => Find<UIBattleStageClearResultWindow>() is { returnBtn.Object.IsActive: true });
        Assert.False(Find<UIBattleStageClearResultWindow>()!.nextFloorBtn.Object.IsActive);
        Find<BattleMain>()!.OnClick_BattleReturn(isRetreat: false);
        Wait(6);
        Begin(BattleWays.To(SceneType.InfiniteTower)[^1]);
        // Back in the lobby, the formation has been loaded again, so the same floor button now
        // starts a battle with all eight heroes.
        Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
    }

    /// <summary>The player opens the squad editor from the windows of these modes, which stay open behind it.</summary>
    [Theory]
    [InlineData(SceneType.InfiniteTower)]
    [InlineData(SceneType.DailyDungeon)]
    [InlineData(SceneType.GuildRaidBoss)]
    [InlineData(SceneType.PvPBattleNormal)]
    public void Learning_a_mastery_for_a_squad_also_updates_the_saved_formation_of_that_squad(SceneType mode)
    {
        const int Attack = 11;
        Arrange(mode);
        var way = BattleWays.To(mode);
        // The mastery is learned for squad 2 first and then for squad 1, from which the formation
        // comes. Only the second click may affect the formation.
        Start(
            [.. way[..^1], it => it.OnClick_CharacterBtn(), it => it.OnClick_LevelUpMastery(2, Attack), it => it.OnClick_LevelUpMastery(1, Attack)]);
        Begin(way[^1]);
        Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
        // Expects a single row of squad, mastery and level. A row for squad 2 would mean that the
        // masteries of another squad had leaked into the formation.
        Assert.Equal([(1, Attack, 1)], Store.GetMastery(Loadout.Own.Side, presetId: 0).Select(static one => (one.presetId, one.did, one.level)));
    }

    /// <summary>Improving another squad wouldn't help the next time.</summary>
    [Theory]
    [InlineData(SceneType.Stage, 1)]
    [InlineData(SceneType.InfiniteTower, 3)]
    [InlineData(SceneType.DailyDungeon, 3)]
    [InlineData(SceneType.AlchemistDungeon, AlchemistSquad)]
    public void Clicking_a_tip_after_a_defeat_opens_the_squad_that_lost_the_battle(SceneType mode, int squad)
    {
        const int Third = 3;
        Arrange(mode);
        for (var place = 0; place < 8; place++) Place(Third, place);
        // Both requests name squad 3 as the source, hence the 3 expected for the tower and the
        // daily dungeon. The other two modes are expected to open their own squads instead.
        foreach (var saved in new[] { SavedFormationBattleMode.InfiniteTower, SavedFormationBattleMode.GoldDungeon })
            Client.Get<SetPvPFormationResponse>(it => it.SaveBattleFormation(saved, Squad(1), Third));
        Begin(mode);
        Find<UIBattleFailHelpWindow>()!.OnClick_EnhanceAccessory();
        Client.World.StepUntil(() => Find<UIEditSquadWindow>() is { IsOpened: true });
        Assert.Equal(squad, Find<UIEditSquadWindow>()!.Object.GetComponentInChildren<UIEditSquadPage>()!.selectedPresetId);
    }

    /// <summary>Earlier versions didn't always save which squad a formation came from.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Newly_learned_masteries_apply_to_formations_saved_by_earlier_versions(bool hadLearned)
    {
        const int Third = 3, Attack = 11, Health = 21;
        Place(Third, 0);
        Save(SavedFormationBattleMode.GoldDungeon);
        Server.Change(1, player =>
        {
            var (saved, mode) = (player.Formations.saved, (int)SavedFormationBattleMode.GoldDungeon);
            // Without this list, the source squad has to be found in other ways. If hadLearned is
            // true, a saved mastery row names squad 3. If not, the saved heroes stand in the same
            // places as those of squad 3.
            player.Formations.squads = [];
            if (hadLearned) saved.savedFormationMastery.Add(new() { presetId = Third, did = Health, level = 5, battleMode = mode });
            else saved.savedFormationPreset = player.Squads.members.FindAll(static slot => slot.presetId == Third).ConvertAll(
                slot => new ServerSavedFormationPreset { formationId = slot.formationId, characterId = slot.characterId, battleMode = mode });
        });
        // Squad 1 learns the mastery too, so the test fails if the formation is linked to the
        // wrong squad.
        foreach (var squad in new[] { 1, Third }) Client.Get<LevelUpMasteryResponse>(it => it.LevelUpMastery(squad, Attack));
        var formation = Client.Get<GetDailyDungeonResponse>(it => it.GetDailyDungeon()).formation!;
        // If hadLearned is true, the formation held (3, 21, 5) before. Only (3, 11, 1) may remain,
        // so the squad's current masteries replace the saved ones and aren't added to them.
        Assert.Equal([(Third, Attack, 1)], formation.savedFormationMastery.Select(static one => (one.presetId, one.did, one.level)));
    }

    /// <summary>The day can also end while the window is open, before the button is pressed.</summary>
    [Fact]
    public void A_duel_uses_the_saved_duel_formation_even_if_the_day_changes_just_before_the_duel_starts()
    {
        ArrangeOthers();
        SaveDuel(PvPType.Normal, squads: 1);
        var way = BattleWays.To(SceneType.PvPBattleNormal);
        Start(way[..^1]);
        Wait(6);
        // Both clocks move by the same day, as moving only one would leave them a day apart. This
        // happens after the window has opened and before the duel is started from it.
        Now += TimeSpan.FromDays(1);
        Client.World.Options.FixedStart += TimeSpan.FromDays(1);
        Wait(3);
        Begin(way[^1]);
        AssertOwn(SceneType.PvPBattleNormal, heroes: 8);
    }

    /// <summary>
    /// The account is read again if the program ended while a battle was starting, or if a response was lost. The response says nothing about duels.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_duel_window_shows_how_many_more_times_a_saved_formation_can_be_changed(bool isAccountReadFirst)
    {
        SaveDuel(PvPType.Normal, squads: 1);
        Start([.. BattleWays.To(SceneType.PvPBattleNormal)[..^1], BattleWays.ToBoard(SceneType.PvPBattleNormal)]);
        Wait(2);
        var before = ChangesLeft();
        if (isAccountReadFirst) CommonObject.FindOrCreate().serverConnector.MarkResponseLost();
        SaveBoard();
        Wait(6);
        // Compares the server's count and the client's count at once. If 5 changes were left
        // before, both must now be 4.
        Assert.Equal((before - 1, before - 1), (ChangesLeft(), Store.GetPvPStatus(PvPType.Normal)!.setFormationCount));
    }

    /// <summary>Saves formations for the total war, a daily dungeon and a guild raid, each with artifacts, a pet and masteries.</summary>
    private void ArrangeOthers()
    {
        Server.Change(1, static player =>
        {
            player.Roster.artifacts = [.. worn.Select(static did => new ServerArtifactData { did = did, grade = 10 })];
            player.Roster.pets = [new() { did = 1, grade = 1 }];
            // Squads get their artifacts, pets and masteries before any formation is saved below,
            // so that the saved formations include them.
            player.Squads.artifacts.ForEach(static slot => slot.did = worn[slot.position]);
            player.Squads.pets.ForEach(static slot => slot.did = 1);
            // A squad has one member row per hero, so Distinct reduces them to one mastery row per
            // squad.
            player.Squads.mastery.AddRange(player.Squads.members.Select(static one => one.presetId).Distinct()
                .Select(static squad => new ServerMasteryData { presetId = squad, did = 11, level = 10 }));
        });
        // The server's data was changed directly, so the client has to sign in again to see it.
        Client.SignIn("fighter");
        FoundGuild();
        // The integer division puts places 0 to 7 into the first total war squad and 8 to 15 into
        // the second, which matches the two squads saved next.
        for (var place = 0; place < 16; place++) Place(GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID + place / 8, place);
        SaveDuel(PvPType.TotalWar, squads: 2);
        Save(SavedFormationBattleMode.ExclusiveWeaponDungeon);
        Save(SavedFormationBattleMode.GuildRaid2);
    }

    /// <summary>
    /// Reads the server's own record rather than the client's store, so that the two can be
    /// compared. It throws if the player has no entry for the normal duel.
    /// </summary>
    private int ChangesLeft() => Server.Realm.Players.Find(1)!.Modes.pvp.Find(static one => one.pvpType == (int)PvPType.Normal)!.setFormationCount;

    /// <summary>
    /// Fills the open board with heroes, saves it and confirms. The total war has two formations,
    /// so the first is saved and confirmed before the board is filled again for the second. The
    /// last SayYes confirms the second one, or the only one in other modes.
    /// </summary>
    private void SaveBoard()
    {
        Battle.OnClick_BuyAllCharacter();
        if (Board.SceneType == SceneType.PvPTotalWarFormation)
        {
            Battle.OnClick_TotalWarPvPAFormationBtn();
            SayYes();
            Battle.OnClick_BuyAllCharacter();
            Battle.OnClick_TotalWarPvPBFormationBtn();
        }
        else Battle.OnClick_SetPvPFormationBtn();

        SayYes();
    }

    /// <summary>
    /// Presses a single button and gives the battle time to start. The window with that button must
    /// already be open.
    /// </summary>
    private void Begin(Action<LobbyMain> fight)
    {
        fight(Find<LobbyMain>()!);
        Wait(3);
    }

    private void AssertOwn(SceneType mode, int heroes)
    {
        // The server's formation for this mode is the reference. Comparing it as text with the
        // client's store also reveals rows that belong to other modes.
        var saved = SavedFormations.Of(Server.Realm.Players.Find(1)!, SavedFormationModes.Of(ClientDataStore.Instance.GetBattleSceneType(mode)!));
        Assert.Equal(heroes, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
        Assert.Equal(worn, Loadout.Own.GetArtifacts().Select(static row => row.Id));
        Assert.Single(Board.GetPetSkills(TeamType.Blue));
        Assert.Equal(RecordJson.Write(saved), RecordJson.Write(Store.savedFormation));
    }
}
