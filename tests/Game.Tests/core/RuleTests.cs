using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tests.Data;

namespace Karvex.Tests.Core;

public class RuleTests
{
    private const string Bases = """
        TargetType|ClassType|MaxHp|PhysicalAttackPower|AttackSpeed|CriticalRate
        Ally|Knight|1000|50|1.25|0.25
        """;

    public RuleTests() => _ = new World(new WorldOptions { FixedStep = 0.1f });

    [Fact]
    public void OnlyWhatAHeroHasBeyondItsClassAddsRates()
    {
        TestTables.Load(("GameConfig.csv", "Key|Value\nMaxAttackSpeed|5"), ("CharacterStatusBase.csv", Bases),
            ("Character.csv", "Id|ClassType|MaxHp\n7|Knight|100"));
        var knight = ClientDataStore.Instance.GetCharacterData(7)!;
        var status = CodeHelper.GetBaseCharacterStatus(7, 1, 1, CharacterGrowthTargetType.Ally);
        Assert.Equal(1100, status.MaxHp);
        Assert.Equal(5 * 50 + 660, CodeHelper.GetBattlePower(status, knight));

        status.CriticalRate += 0.5f;
        Assert.Equal(5 * 50 + 660 + 3000, CodeHelper.GetBattlePower(status, knight));
        status.DamageAbsorb = float.PositiveInfinity;
        Assert.Equal(int.MinValue, CodeHelper.GetBattlePower(status, knight));
        Assert.Equal(0, CodeHelper.GetBaseCharacterStatus(8, 1, 1, CharacterGrowthTargetType.Ally).MaxHp);
    }

    [Theory]
    [InlineData(1, 7, 100, false)]
    [InlineData(2, 7, 100, true)]
    public void TheHighestLevelShowsItsOwnWay(int level, int exp, int need, bool isHighest)
    {
        List<ClientCharacterExp> rows = [new() { Level = 1, Exp = 0 }, new() { Level = 2, Exp = 100 }];
        Assert.Equal(new CharacterExpInfo(exp, need, isHighest), CodeHelper.GetCharacterExpInfo(level, exp, rows));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(9, 0)]
    [InlineData(10, 4)]
    [InlineData(50, 8)]
    [InlineData(150, 15)]
    public void ManySummonsAreCheaper(int count, int percent) => Assert.Equal(percent, CodeHelper.GetSalePercentByCount(count));

    [Fact]
    public void DispatchesAreRoundedDownOnce() => Assert.Equal(8, CodeHelper.GetDispatchProduct(2, 100, 150, 90));

    [Theory]
    [InlineData(SceneType.Stage, 1, 2, 10)]
    [InlineData(SceneType.Stage, 1, 3, 5)]
    [InlineData(SceneType.Stage, 500, 2, 5)]
    [InlineData(SceneType.DailyDungeon, 1, 2, 5)]
    public void StagesHaveTheRoundsOfTheirDifficulty(SceneType type, int id, int difficulty, int rounds)
    {
        TestTables.Load(("SceneBattleInfo.csv", "SceneType|Difficulty|MaxRoundCount\nStage|Hard|10"));
        var scene = new ClientBattleScene { Id = id, SceneType = type.ToString(), MaxRoundCount = 5 };
        Assert.Equal(rounds, CodeHelper.GetMaxRoundCount(scene, difficulty));
        Assert.Equal(20, CodeHelper.GetMaxRoundCount(null, difficulty));
    }
}
