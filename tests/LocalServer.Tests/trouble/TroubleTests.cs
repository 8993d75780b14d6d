namespace Karvex.LocalServer.Tests;

/// <summary>The short forms; <see cref="Program"/> has the long ones.</summary>
public class TroubleTests
{
    [Fact]
    public void A_bad_line_leads_to_no_dead_end_and_no_wrong_number() =>
        BadLineRun.Play(seconds: 300, seed: 2, static _ => { }).MustBeNone();

    [Fact]
    public void Nothing_bought_is_lost_or_given_twice_when_the_game_is_killed() =>
        GameToKill.KillAgainAndAgain(4, seed: 1, static _ => { }).MustBeNone();
}
