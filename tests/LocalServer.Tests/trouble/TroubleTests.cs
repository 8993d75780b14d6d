namespace Karvex.LocalServer.Tests;

/// <summary>Short versions of the long tests in <see cref="Program"/>.</summary>
public class TroubleTests
{
    [Fact]
    public void Playing_over_a_bad_connection_never_gets_stuck_and_keeps_client_and_server_consistent() =>
        BadLineRun.Play(seconds: 300, seed: 2, static _ => { }).MustBeNone();

    [Fact]
    public void Purchases_are_neither_lost_nor_repeated_if_the_game_process_is_killed() =>
        GameToKill.KillAgainAndAgain(4, seed: 1, static _ => { }).MustBeNone();
}
