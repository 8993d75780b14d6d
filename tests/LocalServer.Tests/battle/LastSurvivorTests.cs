/*
 * Drives battles to endings in which a side keeps only a duplicate or scarecrows.
 * BeginBattleground and BeginDuel bring the game to a running fight, WinWithCopy and
 * LeaveScarecrows then kill units directly, and the tests step the world until the next fight or a
 * result window comes. Tests that need another next squad edit the formations in Store before
 * those deaths, because the next squad is taken from there once the fight is over.
 */
using Engine.Tests;
using Karvex.Battle;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks fights that only a duplicate of a unit survives. A duplicate can win a fight alone, but disappears afterwards.</summary>
public sealed class LastSurvivorTests() : ModeTests("Window")
{
    private const int Scarecrow = 501;

    /// <summary>Nothing that happens between the last hit and the result may cost the score.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battleground_run_ends_and_keeps_its_score_if_only_a_duplicate_of_a_hero_survives(bool isLeftAtOnce)
    {
        BeginBattleground();
        WinWithCopy(TeamType.Blue);
        // Checked before the world takes another step, so the score must already be in the report
        // when the fight ends. That is why leaving at once cannot lose it.
        Assert.Equal((InterruptedRunState.Fought, 2000), (InterruptedRun.State, InterruptedRun.FindReport()?.score));
        if (isLeftAtOnce) Battle.OnClick_BattleReturn(isRetreat: true);
        Client.World.StepUntil(IsShown<UIBattleGroundClearWindow>);
        Assert.Equal(2000, Store.battleGround!.bestScore);
    }

    [Fact]
    public void A_battleground_round_that_starts_without_heroes_is_lost()
    {
        BeginBattleground();
        foreach (var unit in Board.GetAlivePlayersSameTeam(TeamType.Red)) unit.Death();
        Client.World.StepUntil(Board.IsReady);
        // The heroes die while the board is ready for the next round and not during a fight, so
        // that round has nobody to start with.
        foreach (var unit in Board.GetAlivePlayersSameTeam(TeamType.Blue)) unit.Death();
        Client.World.StepUntil(IsShown<UIBattleGroundClearWindow>);
    }

    [Theory]
    [InlineData(TeamType.Blue)]
    [InlineData(TeamType.Red)]
    public void Both_sides_of_a_total_war_send_their_next_squad_if_only_a_duplicate_of_a_hero_survives(TeamType winner)
    {
        BeginDuel(SceneType.PvPBattleTotalWar);
        WinWithCopy(winner);
        Client.World.StepUntil(Board.IsStartBattle);
        Assert.Equal((8, 8), (Board.GetAlivePlayersSameTeam(TeamType.Blue).Count, Board.GetAlivePlayersSameTeam(TeamType.Red).Count));
    }

    [Theory]
    [InlineData(TeamType.Blue, PvPResult.Lose)]
    [InlineData(TeamType.Red, PvPResult.Win)]
    public void A_side_with_no_squads_left_loses_the_total_war_even_if_a_duplicate_of_a_hero_survives(TeamType winner, PvPResult result)
    {
        BeginDuel(SceneType.PvPBattleTotalWar);
        // The side that wins this fight loses its second squad. With Blue as the winner, the
        // player's own formation is cut and the expected result is Lose, although Blue's duplicate
        // still stands.
        var squads = winner == TeamType.Blue ? Store.savedFormation.savedFormation : Store.pvpOpponent!.savedFormation;
        squads.RemoveAll(static hero => hero.battleMode == (int)SavedFormationBattleMode.PvP_TotalWar2);
        WinWithCopy(winner);
        // Also stops when another fight starts, so that a wrongly continued war fails in the
        // assertion below instead of being waited out.
        Client.World.StepUntil(() => IsShown<UIBattlePvPResultWindow>() || Board.IsStartBattle());
        Assert.Equal((false, result), (Board.IsStartBattle(), Store.GetPvPResult().pvpResult));
    }

    /// <summary>This includes scarecrows, which don't show in any other way that they have won.</summary>
    [Theory]
    [InlineData(TeamType.Blue)]
    [InlineData(TeamType.Red)]
    public void The_HP_bars_of_winning_units_are_hidden_until_their_next_fight(TeamType winner)
    {
        BeginDuel(SceneType.PvPBattleTotalWar);
        AddScarecrow(winner);
        foreach (var unit in Board.GetAlivePlayersSameTeam(winner.ChangeOpposite())) unit.Death();
        // No step lies between the last death and this check, so the bars must go at once.
        Assert.Empty(Client.World.Scenes.FindComponents<UIPlayerHPBar>());
        Client.World.StepUntil(Board.IsStartBattle);
        Assert.Equal(Board.GetAlivePlayers().Count, Client.World.Scenes.FindComponents<UIPlayerHPBar>().Count);
    }

    /// <summary>Scarecrows don't attack, so the fight ends as if both sides had fallen, unless a pet decides the fight before.</summary>
    [Theory]
    [InlineData(false, PvPResult.Lose)]
    [InlineData(true, PvPResult.Win)]
    public void A_fight_with_only_scarecrows_left_ends_by_itself(bool isHitLate, PvPResult result)
    {
        BeginDuel(SceneType.PvPBattleNormal);
        LeaveScarecrows(TeamType.Blue, TeamType.Red);
        Wait(1);
        Assert.True(Board.IsStartBattle());
        // Single also proves that the scarecrow is the only unit left on the red side. Its death
        // gives Blue the win, while without it the fight runs out and counts as Lose.
        if (isHitLate) Board.GetAlivePlayersSameTeam(TeamType.Red).Single().Death();
        Client.World.StepUntil(IsShown<UIBattlePvPResultWindow>);
        Assert.Equal(result, Store.GetPvPResult().pvpResult);
    }

    /// <summary>A squad may consist of a single scarecrow.</summary>
    [Fact]
    public void A_fight_that_starts_with_only_scarecrows_ends_by_itself()
    {
        BeginDuel(SceneType.PvPBattleTotalWar);
        // Reduces the player's second squad to its first entry and turns that into a scarecrow,
        // which must also be in the roster. Blue then loses the first fight, as only Red gets a
        // scarecrow there, and the second fight is one scarecrow against another.
        var next = Store.savedFormation.savedFormation.FindAll(static hero => hero.battleMode == (int)SavedFormationBattleMode.PvP_TotalWar2);
        Store.savedFormation.savedFormation.RemoveAll(hero => hero != next[0] && next.Contains(hero));
        next[0].characterId = Scarecrow;
        Store.characters.Add(new() { characterId = Scarecrow });
        LeaveScarecrows(TeamType.Red);
        Client.World.StepUntil(IsShown<UIBattlePvPResultWindow>);
        Assert.Equal(PvPResult.Lose, Store.GetPvPResult().pvpResult);
    }

    private static void LeaveScarecrows(params TeamType[] sides)
    {
        foreach (var side in sides) AddScarecrow(side);
        // The scarecrows must be added first, or a side would be empty as soon as its heroes die.
        // FindAll makes a new list, so the deaths don't disturb the loop.
        foreach (var unit in Board.GetAlivePlayers().FindAll(static unit => !unit.IsFixedType())) unit.Death();
    }

    private static void AddScarecrow(TeamType side)
    {
        // Takes over the data of the first living unit of the side, so at least one must be alive.
        // The clone keeps that unit's own id unchanged.
        var info = Board.GetAlivePlayersSameTeam(side)[0].CreateInfo.Clone();
        (info.uid, info.characterId) = (0, Scarecrow);
        Board.AddSummonPlayer(CharacterFactory.Instance.CreateCharacter(info)!);
    }

    private void BeginBattleground()
    {
        SkipTutorials();
        Begin(SceneType.BattleGround);
        Battle.OnClick_BuyAllCharacter();
        // PressStart runs once, and then questions are answered with yes until the fight is on.
        for (PressStart(); !Board.IsStartBattle();) SayYes();
    }

    private void BeginDuel(SceneType mode)
    {
        Arrange(mode);
        Begin(mode);
        Client.World.StepUntil(Board.IsStartBattle);
    }

    private static void WinWithCopy(TeamType winner)
    {
        // False sorts before true, so the winner's units come first and units[0] is one of them.
        // The list is made before the duplicate exists, so the loop below kills the originals on
        // both sides and spares only the duplicate.
        var units = Board.GetAlivePlayers().OrderBy(unit => unit.TeamType != winner).ToList();
        Board.DuplicateCharacter(units[0], 1);
        foreach (var unit in units) unit.Death();
        Assert.False(Board.IsStartBattle());
    }

    private bool IsShown<T>() where T : UIWindowBase => Client.World.Scenes.FindComponent<T>() is { IsOpened: true };
}
