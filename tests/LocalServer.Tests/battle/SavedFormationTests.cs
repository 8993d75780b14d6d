/*
 * Starts battles from saved formations and checks that the player's units, pet and opponents get
 * the bonuses of the right squad and the right moment. Dress changes the player's record on the
 * server and signs in again, after which the inherited Arrange and Begin lead into the mode. The
 * tests then read the board, change a single input, such as the equipment of another squad or the
 * units on the board, and read it again. The order matters: equipment has to be in place before
 * Begin, because the checks compare against what the battle started with.
 */
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// A saved formation must fight with the artifacts, the masteries and the pet of its own squad, whatever the player has looked at in the lobby.
/// </summary>
public sealed class SavedFormationTests() : ModeTests(nameof(UIBattleWaitingWindow))
{
    /// <summary>
    /// The preset that the lobby shows last. It has to differ from the squads in the inline data,
    /// because Undress would otherwise strip the squad under test.
    /// </summary>
    private const int LookedAt = 2;

    [Theory]
    [InlineData(SceneType.DailyDungeon, 1)]
    [InlineData(SceneType.InfiniteTower, 1)]
    [InlineData(SceneType.GuildRaidBoss, 1)]
    [InlineData(SceneType.PvPBattleNormal, 1)]
    [InlineData(SceneType.PvPBattleTotalWar, GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID)]
    public void A_saved_formation_is_not_affected_by_the_squad_selected_in_the_lobby(SceneType mode, int squad)
    {
        // The two squads share artifacts 6 and 7 but differ in the third artifact and the mastery.
        // Reading the wrong preset would therefore yield 6, 7, 5 instead of the expected 6, 7, 1.
        Dress(squad, mastery: 11, 6, 7, 1);
        Dress(LookedAt, mastery: 15, 6, 7, 5);
        Arrange(mode);
        Client.SignIn("fighter");
        (ClientLocalDataStore.Instance.LastSelectedPresetId, ClientLocalDataStore.Instance.StageBattleMode) = (LookedAt, StageBattleMode.TwoXMode);
        Begin(mode);
        var help = Assert.Single(Board.GetPetSkills(TeamType.Blue));
        // The pet must start with the full number of uses from the skill table, even though the
        // lobby was left in the 2x stage mode.
        Assert.Equal(ClientDataStore.Instance.GetSkillData(help.GetSkillId())!.UsableCountStage, help.UsableCountStage);
        var (worn, stats) = (Loadout.Own.GetArtifacts().Select(row => row.Id), Describe());
        Assert.Equal([6, 7, 1], worn);

        // Remove the equipment of the other squad, to compare the stats with those of a player who has only one squad.
        Undress(LookedAt);
        // The fight starts after the other squad has lost its equipment. If starting it
        // recalculated the stats from the selected preset, the text would now differ.
        Battle.OnStartPvP_Battle();
        Assert.Equal(stats, Describe());
        // The daily dungeon is taken into a further round, where the stats are compared once more.
        // The other modes end their check here.
        if (mode != SceneType.DailyDungeon) return;
        Battle.SendCheat("ClearRound", []);
        Wait(2);
        Assert.Equal(stats, Describe());
    }

    [Fact]
    public void Heroes_of_a_defeated_total_war_squad_do_not_count_as_neighbours_of_the_next_squad()
    {
        // The saved formation is the whole first squad plus one hero of the second, so the squad
        // that follows the defeated one consists of a single unit.
        Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(it => it.SetPvPFormation(
            SavedFormationBattleMode.PvP_TotalWar, PvPType.TotalWar, [.. Squad(1), Squad(2)[0]], presetId: 1)).formation);
        Begin(SceneType.PvPBattleTotalWar);
        Battle.OnStartPvP_Battle();
        // None of the first squad may count as isolated. This gives the opposite result for the
        // lone successor below its meaning.
        Assert.DoesNotContain(Board.GetAlivePlayersSameTeam(TeamType.Blue), unit => Board.CheckApplyEffectNoAroundAlly(unit.Id));
        // Emptying the team loses the round without a fight. The foes cheer until the banner is
        // closed, and then have to return to idle.
        Board.RemoveAllPlayers(TeamType.Blue);
        Wait(4);
        Assert.Equal("cheer", PoseOfFoes());
        CloseBanner(BattleUIState.PvPTotalWarRoundLose);
        Assert.Equal("idle", PoseOfFoes());
        var next = Assert.Single(Board.GetAlivePlayersSameTeam(TeamType.Blue));
        // Units of the removed squad that were still counted as neighbours would make this false.
        Assert.True(Board.CheckApplyEffectNoAroundAlly(next.Id));
        // Both lists are sorted, so the order of the slots doesn't matter, but a missing or
        // repeated synergy does.
        Assert.Equal(next.GetSynergies().Order(), Find<UIBattleWaitingWindow>()!.synergyGrid.GetComponentsInChildren<UIBattleSynergySlot>()
            .Select(static slot => slot.synergyType).Order());

        // Takes the animation names of the sides that are shown. Single throws if the foes
        // disagree or none is visible, so each call also checks that they share one pose.
        static string PoseOfFoes() => Board.GetAlivePlayersSameTeam(TeamType.Red).Select(static foe => foe.GetAnimController().AnimationInfo!)
            .SelectMany(static foe => new[] { foe.front!, foe.back!, foe.left!, foe.right! }).Where(static side => side.Object.IsShown)
            .Select(static side => side.AnimationName).Distinct().Single();
    }

    [Theory]
    [InlineData(TeamType.Blue)]
    [InlineData(TeamType.Red)]
    public void The_description_of_a_pet_skill_closes_when_the_fight_ends(TeamType beaten)
    {
        Dress(1, mastery: 11, 6, 7, 1);
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Battle.OnStartPvP_Battle();
        var guardian = Find<UIBattlePetSkillSlot>()!;
        guardian.OnClick_Block();
        // Proves that the description was open, so that the later check can't pass merely because
        // the click did nothing.
        Assert.True(guardian.descObj.IsActive);
        Board.RemoveAllPlayers(beaten);
        Wait(1);
        Assert.False(guardian.descObj.IsActive);
    }

    [Fact]
    public void The_artifact_that_strengthens_isolated_units_also_works_for_a_duel_opponent()
    {
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        var foes = Board.GetAlivePlayersSameTeam(TeamType.Red);
        // The foes stand in two columns, close together: index 3 gets (13, 1). The last one is
        // then moved away to (10, 6), which leaves it without neighbours.
        foreach (var (i, foe) in foes.Index()) foe.SpawnPosXZ = new(12 + i % 2, i / 2);
        foes[^1].SpawnPosXZ = new(10, 6);
        var opponent = Store.pvpOpponent!;
        // The opponent owns the artifact but doesn't wear it during the first measurement. The
        // entry in savedFormationArtifact is what changes before the second.
        opponent.artifacts = [new() { did = 5, grade = 10 }];
        opponent.savedFormationArtifact = [];
        var before = Attacks();
        opponent.savedFormationArtifact = [new() { did = 5 }];
        // Pairs each foe with its attack before and after, and keeps those whose attack rose.
        // Expecting exactly the last foe also proves that the grouped ones gained nothing.
        Assert.Equal([foes[^1]], foes.Zip(before, Attacks()).Where(static one => one.Third > one.Second).Select(static one => one.First));

        // The status is reset before it is read, so that a change of the opponent's artifacts can
        // show up in the values.
        List<float> Attacks()
        {
            BattleMain.ResetPlayerStatus(TeamType.Red);
            return foes.ConvertAll(static foe => foe.GetActualStatusValue(CharacterStatusType.PhysicalAttackPower));
        }
    }

    /// <summary>
    /// Needs one artifact for each slot position of the preset, because the position is the index
    /// into the array. The roster is replaced, but the mastery is added, so a second call for the
    /// same squad would leave two mastery entries. Signing in at the end brings the changes to the
    /// client.
    /// </summary>
    private void Dress(int squad, int mastery, params int[] artifacts)
    {
        Server.Change(1, player =>
        {
            player.Roster.artifacts = [.. Enumerable.Range(1, 8).Select(did => new ServerArtifactData { did = did, grade = 10 })];
            player.Roster.pets = [new ServerPetData { did = 1, grade = 1 }];
            player.Squads.pets.Find(slot => slot.presetId == squad)!.did = 1;
            player.Squads.mastery.Add(new() { presetId = squad, did = mastery, level = 10 });
            foreach (var slot in player.Squads.artifacts.Where(slot => slot.presetId == squad)) slot.did = artifacts[slot.position];
        });
        Client.SignIn("fighter");
    }

    /// <summary>
    /// Changes just the client's store. The server still has the equipment, so another sign-in
    /// would bring it back.
    /// </summary>
    private static void Undress(int squad)
    {
        Store.battleFormationArtifacts.RemoveAll(slot => slot.presetId == squad);
        Store.masteryData.RemoveAll(one => one.presetId == squad);
    }

    private static string Describe() => string.Join('\n', BattleText.OnBoard());
}
