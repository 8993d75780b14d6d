/*
 * Runs two of the long tests with small, fixed sizes and seeds, ignores their progress messages
 * and fails with the full list of faults they return.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Short versions of the long tests in <see cref="Program"/>.</summary>
public class TroubleTests
{
    [Fact]
    public void The_game_never_hangs_on_a_bad_connection_and_stays_consistent_with_the_server() =>
        BadConnectionRun.Play(seconds: 300, seed: 2, static _ => { }).MustBeNone();

    [Fact]
    public void Purchases_are_neither_lost_nor_repeated_if_the_game_process_is_killed() =>
        GameToKill.KillAgainAndAgain(4, seed: 1, static _ => { }).MustBeNone();
}
