namespace Karvex.LocalServer.Tests;

public sealed class RestlessRunTests
{
    /// <summary>After three runs, the program has ended once at every moment of every round.</summary>
    private const int RunsToMeetAll = 3;

    [Theory]
    [MemberData(nameof(ModeTests.Modes), MemberType = typeof(ModeTests))]
    public void A_battle_run_with_restarts_and_interruptions_gives_the_same_rewards_as_an_uninterrupted_run(SceneType mode)
    {
        var calm = Play(mode, seed: null);
        for (var seed = 1; seed <= (mode.IsSaveBattleType() ? RunsToMeetAll : 1); seed++) Assert.Equal(calm, Play(mode, seed));
    }

    private static List<string> Play(SceneType mode, int? seed)
    {
        using var run = new RestlessRun(mode, seed);
        return run.Play();
    }
}
