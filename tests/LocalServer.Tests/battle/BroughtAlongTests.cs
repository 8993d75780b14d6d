/*
 * Gives the player an artifact, a mastery and a chosen squad on the server, starts a stage and
 * compares the effects with the game's own data. The starting gold is checked first, then the
 * round is prepared and started to check the strawman and the heroes that the stage favours.
 */
using Karvex.Battle;

namespace Karvex.LocalServer.Tests;

/// <summary>What helps the heroes of a run besides themselves: artifacts, masteries and the place where they fight.</summary>
public sealed class BroughtAlongTests : ModeTests
{
    [Fact]
    public void Strawman_pocket_money_and_favour_are_as_large_as_promised()
    {
        const int Strawman = 3, PocketMoney = 32, Level = 5, Stage = 9;
        Server.Change(1, static player =>
        {
            player.Roster.artifacts = [new() { did = Strawman, grade = 1 }];
            player.Squads.artifacts.Find(static slot => slot is { presetId: 1, position: 0 })!.did = Strawman;
            player.Squads.mastery = [new() { presetId = 1, did = PocketMoney, level = Level }];
            // The stage favours all but 1 and 8, and three are placed, whoever is on sale.
            foreach (var (slot, hero) in player.Squads.members.Where(static slot => slot.presetId == 1).Zip([1, 3, 5, 6, 8, 16, 19, 23])) slot.characterId = hero;
        });
        Client.SignIn("fighter");
        EnterStage(Stage);
        var data = ClientDataStore.Instance;
        // The last word of the mastery's description is the amount, so the run is measured against
        // the text that players read.
        var money = CodeHelper.GetMasteryStatusText(data.GetMasteryData(PocketMoney)!, Level).Split(' ')[^1];
        var scene = data.GetBattleScene(Stage)!;
        // Has to come before Prepare, which spends gold.
        Assert.Equal(scene.BattleGold + int.Parse(money), Run.battleGold);

        Prepare();
        PressStart();
        var (strawmen, heroes) = (Board.GetAlivePlayersSameTeam(TeamType.Blue).FindAll(static unit => unit.IsArtifactScarecrow),
            Board.GetAlivePlayersSameTeam(TeamType.Blue).FindAll(static unit => !unit.IsArtifactScarecrow));
        // The strawman's health is a multiple of the highest health among the heroes. With a
        // factor of 0.5 and a best hero of 2000, it would have 1000. A difference of 1 is allowed
        // for rounding.
        Assert.Equal(data.GetArtifact(Strawman, 1)!.GetStatusValueFirst() * heroes.Max(static hero => hero.Status.MaxHp), Assert.Single(strawmen).Status.MaxHp, 1f);
        // Makes sure that a favoured hero is on the board. Otherwise the next check could pass
        // with a bonus of 0 for everyone.
        Assert.Contains(heroes, hero => scene.BuffSynergyList.Exists(hero.ContainSynergy));
        Assert.All(heroes, hero => Assert.Equal(scene.BuffSynergyList.Exists(hero.ContainSynergy) ? scene.BuffSynergyPowerRate : 0, hero.SynergyDamageIncreaseRate));
    }
}
