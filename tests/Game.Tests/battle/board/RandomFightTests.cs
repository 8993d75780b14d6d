namespace Karvex.Tests.Battle;

/// <summary>Runs a few of the thousand fights of the benchmark `RandomFights`.</summary>
public class RandomFightTests
{
    [Theory]
    [InlineData(98, false, 0)]
    [InlineData(1, false, 5)]
    [InlineData(2, true, 0)]
    public void No_unit_gets_stuck_in_random_fights_and_all_objects_return_to_the_pool(int seed, bool hasMonsters, int battleGrade)
    {
        var fight = new RandomFight(new Skirmish(seed, step: 0.05f), seed, hasMonsters, battleGrade);
        fight.Run();
        fight.Faults.MustBeNone();
        Assert.InRange(fight.Seconds, 5, 90);
    }
}
