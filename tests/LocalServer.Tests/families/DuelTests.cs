/*
 * Tests duels from saving a formation through matchmaking to the reported result, together with
 * attempts, scores, weekly resets and titles. A duel needs a saved formation first, so most tests
 * begin with SetPvPFormation. PvPMatchmaking then takes an attempt and picks an opponent, and
 * FinishPvP closes the duel and changes the score. Until then the duel stays open, and several
 * tests check what happens if it is asked for again or replaced by another battle. Status and
 * Formation supply the normal duel's status and a valid squad, and situations that are hard to
 * reach are written straight into the server's player data.
 */
using Engine;
using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Tests;

public sealed class DuelTests : RichPlayer
{
    [Fact]
    public void A_duel_requires_a_saved_formation_and_uses_up_an_attempt()
    {
        Refused(ServerErrorCode.NOW_BATTLE_SET_FORMATION_STATE, it => it.PvPMatchmaking(PvPType.Normal));
        // Valid positions run from 0 to BATTLE_ROOM_CAPACITY - 1, so these are the nearest invalid
        // values on both sides.
        foreach (var outside in new[] { -1, GameFixedConfig.BATTLE_ROOM_CAPACITY })
        {
            var formation = Formation();
            formation[^1].positionIndex = outside;
            Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, formation, 1));
        }

        // A formation that is saved again replaces the old one.
        Assert.Equal(Save(), Save());
        // Read before the matchmaking, because that already takes the attempt. The score changes
        // only when the result is reported.
        var start = Status(Get<GetPvPStatusResponse>(it => it.GetPvPStatus(PvPType.Normal)).pvpStatus);

        var found = Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
        Assert.Equal(start.entranceCount - 1, Status(found.pvpStatus).entranceCount);
        Assert.NotEmpty(found.opponent!.savedFormation);
        // The first opponents are beginners, too.
        Assert.All(found.opponent.characters, static hero => Assert.InRange(hero.level, 1, 12));
        var won = Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Win));
        Assert.True(won.changedScore > 0);
        Assert.Equal(start.score + won.changedScore, Status(won.pvpStatus).score);
        ReportsAgain(it => it.FinishPvP(PvPType.Normal, PvPResult.Win));
        // The duel is already closed with a win, so a different result must not be accepted for
        // it.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.FinishPvP(PvPType.Normal, PvPResult.Draw));

        // Returns the saved formation as text, so that two results are compared by content. If
        // saving added to the old formation, the second text would be longer.
        string Save() => RecordJson.Write(Get<SetPvPFormationResponse>(
            it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1)).formation);
    }

    [Fact]
    public void Duels_are_fought_against_other_real_players_in_turn_if_their_scores_are_similar()
    {
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        // The new players get a copy of this player's squad, because nobody can be met in a duel
        // without a saved formation.
        var saved = Server.Realm.Players.Find(1)!.Formations.saved;
        foreach (var name in new[] { "Marion", "Oscar" })
            Server.Change(new Peer(Server.Address, name).Id, player => player.Formations.saved = saved);
        var (first, second) = (Fight(), Fight());
        // Sorted, because the test doesn't depend on who comes first. The next check then requires
        // the same order again, which shows that the rivals take turns.
        Assert.Equal(["Marion", "Oscar"], new[] { first, second }.Order());
        Assert.Equal([first, second], [Fight(), Fight()]);
        // The score is now too far from those of the two others, so neither of them may be chosen.
        Server.Change(1, static player => Status(player.Modes.pvp).score = 1201);
        Assert.DoesNotContain(Fight(), new[] { first, second });

        string Fight()
        {
            var rival = Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal)).opponent!.nickName;
            // The duel must be finished here, or the next matchmaking would return the same rival
            // again.
            Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Draw));
            return rival;
        }
    }

    [Fact]
    public void The_ranking_shows_the_complete_squads_of_computer_players()
    {
        var formation = Get<GetPvPOtherFormationResponse>(it => it.GetPvPOtherPlayerFormation(PvPType.Normal, ComputerPlayers.FirstId)).formation!;
        // A complete squad has eight heroes, with formation ids from 1 to 8 in this order.
        Assert.Equal(Enumerable.Range(1, 8), formation.savedFormationPreset.Select(static hero => hero.formationId));
    }

    [Fact]
    public void A_scarecrow_can_join_a_duel_formation_only_with_its_artifact()
    {
        const int Artifact = 3, Scarecrow = 501;
        var formation = Formation();
        // Count is read before the hero is added, so the scarecrow gets the next free position.
        formation.Add(new() { characterId = Scarecrow, battleGrade = 1, positionIndex = formation.Count });
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, formation, 1));
        Server.Change(1, player => player.Roster.artifacts.Add(new() { did = Artifact }));
        // The same formation is accepted once the player owns the artifact, so the refusal above
        // wasn't caused by the position or the size of the squad.
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, formation, 1));
    }

    [Fact]
    public void A_lost_response_at_the_start_of_a_duel_does_not_reduce_the_score_or_use_up_a_second_attempt()
    {
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        var found = Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
        var (rival, left) = (found.opponent!.nickName, Status(found.pvpStatus));
        // Asking for the status while the duel is open must not count it as lost.
        var status = Get<GetPvPStatusResponse>(it => it.GetPvPStatus(PvPType.Normal));
        Assert.Equal((0, left.score, 0), (status.changedScore, Status(status.pvpStatus).score, Status(status.pvpStatus).loseCount));
        found = Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
        // The open duel is returned with the same rival and the same number of attempts as after
        // the first request.
        Assert.Equal((rival, left.entranceCount), (found.opponent!.nickName, Status(found.pvpStatus).entranceCount));
        Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Win));
        // After a finished duel, the next one costs an attempt as usual.
        Assert.Equal(left.entranceCount - 1, Status(Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal)).pvpStatus).entranceCount);
        // Another battle replaces the duel.
        Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false));
        // If 5 attempts were left after the first duel, this one has 4 and not 3. The attempt for
        // the replaced duel is given back before the new duel takes one.
        Assert.Equal(left.entranceCount - 1, Status(Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal)).pvpStatus).entranceCount);
    }

    [Fact]
    public void The_names_of_computer_players_in_past_duels_follow_the_language_of_the_player()
    {
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        var rival = Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal)).opponent!.nickName;
        // The record of the finished duel first shows the name in the language in which the rival
        // was met.
        Assert.Equal(rival, Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Win)).pvpRecentRecord[0].nickName);
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Korean;
        Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm());
        var translated = Get<GetPvPStatusResponse>(it => it.GetPvPStatus(PvPType.Normal)).pvpRecentRecord[0].nickName;
        // This range contains the Korean syllables of Unicode, so a name with Latin letters,
        // digits or spaces would fail.
        Assert.All(translated, static letter => Assert.InRange(letter, '\uac00', '\ud7a3'));
    }

    [Fact]
    public void Gems_paid_for_a_duel_are_refunded_if_another_battle_replaces_the_duel_before_it_is_fought()
    {
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        // Without free attempts, the matchmaking has to be paid for with gems.
        Server.Change(1, static player => player.Modes.pvp.ForEach(static one => one.entranceCount = 0));
        var before = Purses();
        Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
        Assert.True(Purses().Gems < before.Gems);
        Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false));
        // All three numbers must be as before. A refund in attempts instead of gems would change
        // the entries and fail here.
        Assert.Equal(before, Purses());

        (int Gems, int Entries, int Extra) Purses()
        {
            var player = Server.Realm.Players.Find(1)!;
            var status = Status(player.Modes.pvp);
            return (player.Account.GetTotalGem(), status.entranceCount, status.additionalEntranceCount);
        }
    }

    [Fact]
    public void Duels_are_closed_in_the_last_hour_of_a_week_and_scores_are_partly_reset_afterwards()
    {
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
        Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Win));
        Server.Change(1, static player => Status(player.Modes.pvp).score = 1500);
        // This is a Sunday. Server time is nine hours ahead, so it is 23:30 there, and two hours
        // later it is 01:30 on Monday.
        Now = new DateTime(2026, 3, 8, 14, 30, 0);
        Refused(ServerErrorCode.NOW_BATTLE_SETTLE_STATE, it => it.PvPMatchmaking(PvPType.Normal));
        // Nothing is reset during the closed hour. Afterwards the wins are back to 0, while the
        // score loses only 250 of its 1500 points.
        Assert.Equal((1, 1500), Reached());
        Now += TimeSpan.FromHours(2);
        Assert.Equal((0, 1250), Reached());

        (int Wins, int Score) Reached()
        {
            var status = Status(Get<GetPvPStatusResponse>(it => it.GetPvPStatus(PvPType.Normal)).pvpStatus);
            return (status.winCount, status.score);
        }
    }

    [Fact]
    public void A_player_who_ends_a_week_in_the_top_ten_of_duels_earns_a_title()
    {
        var title = ClientDataStore.Instance.GetAccountTitleData(AccountTitleCategory.Battle).Find(row => row.EEventType == QuestEventType.ReachPvPRanking)!;
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
        // With 1500 points the week ends outside the top ten, and with 5000 inside it. The default
        // value of the error code means success.
        foreach (var (score, result) in new[] { (1500, ServerErrorCode.INVALID_REQUEST), (5000, default) })
        {
            Server.Change(1, player => Status(player.Modes.pvp).score = score);
            Get<PvPMatchmakingResponse>(it => it.PvPMatchmaking(PvPType.Normal));
            Get<FinishPvPResponse>(it => it.FinishPvP(PvPType.Normal, PvPResult.Win));
            // The title can't be claimed before the week is over, even with the high score.
            Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardAccountTitle(title.Id));
            Now += TimeSpan.FromDays(7);
            Assert.Equal(result, Client.Ask(it => it.RewardAccountTitle(title.Id)));
        }
    }

    /// <summary>
    /// Picks the entry for normal duels, as the list can also contain other types. The entry must
    /// exist, because null isn't handled.
    /// </summary>
    private static ServerPvPStatus Status(List<ServerPvPStatus> all) => all.Find(one => one.pvpType == (int)PvPType.Normal)!;

    /// <summary>
    /// Builds a new list from the player's first squad preset at each call, with positions counted
    /// from 0. Tests may therefore change the result without affecting a later call.
    /// </summary>
    private static List<ServerSavedFormationCharacter> Formation() => [.. Store.GetBattleSquadPresetId(1).Select(
        (slot, i) => new ServerSavedFormationCharacter { characterId = slot.characterId, battleGrade = 1, positionIndex = i })];
}
