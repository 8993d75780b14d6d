using Karvex.Battle;

namespace Karvex.LocalServer.Tests;

/// <summary>What the chosen squad's artifacts and masteries bring into a run, and how much of it.</summary>
public sealed class BroughtAlongTests : ModeTests
{
    [Fact]
    public void A_strawman_and_pocket_money_are_as_large_as_promised()
    {
        const int Strawman = 3, PocketMoney = 32, Level = 5;
        Server.Change(1, static player =>
        {
            player.Roster.artifacts = [new() { did = Strawman, grade = 1 }];
            player.Squads.artifacts.Find(static slot => slot is { presetId: 1, position: 0 })!.did = Strawman;
            player.Squads.mastery = [new() { presetId = 1, did = PocketMoney, level = Level }];
        });
        Client.SignIn("fighter");
        EnterStage(3);
        var data = ClientDataStore.Instance;
        var money = CodeHelper.GetMasteryStatusText(data.GetMasteryData(PocketMoney)!, Level).Split(' ')[^1];
        Assert.Equal(data.GetBattleScene(3)!.BattleGold + int.Parse(money), Run.battleGold);

        Prepare();
        PressStart();
        var (strawmen, heroes) = (Board.GetAlivePlayersSameTeam(TeamType.Blue).FindAll(static unit => unit.IsArtifactScarecrow),
            Board.GetAlivePlayersSameTeam(TeamType.Blue).FindAll(static unit => !unit.IsArtifactScarecrow));
        Assert.Equal(data.GetArtifact(Strawman, 1)!.GetStatusValueFirst() * heroes.Max(static hero => hero.Status.MaxHp), Assert.Single(strawmen).Status.MaxHp, 1f);
    }
}
