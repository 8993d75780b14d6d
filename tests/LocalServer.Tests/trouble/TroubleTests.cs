namespace Karvex.LocalServer.Tests;

/// <summary>Short versions of the long tests in <see cref="Program"/>.</summary>
public class TroubleTests
{
    [Fact]
    public void A_bad_connection_leads_to_no_dead_end_and_no_difference_from_the_server() =>
        BadLineRun.Play(seconds: 300, seed: 2, static _ => { }).MustBeNone();

    [Fact]
    public void Purchases_are_neither_lost_nor_repeated_when_the_game_is_killed() =>
        GameToKill.KillAgainAndAgain(4, seed: 1, static _ => { }).MustBeNone();
}
