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
    public void Attack_speed_and_critical_rate_increase_battle_power_only_if_they_exceed_the_base_values_of_the_class()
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
    public void The_required_experience_at_the_highest_level_is_the_same_as_at_the_previous_level(int level, int exp, int need, bool isHighest)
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
    public void Buying_many_summons_at_once_gives_a_discount(int count, int percent) =>
        Assert.Equal(percent, CodeHelper.GetSalePercentByCount(count));

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(9, 360, 0)]
    [InlineData(12, 461, 4)]
    [InlineData(47, 1805, 4)]
    [InlineData(49, 1840, 6)]
    [InlineData(92, 3386, 8)]
    [InlineData(93, 3400, 8)]
    [InlineData(99, 3400, 14)]
    [InlineData(100, 3400, 15)]
    [InlineData(101, 3434, 15)]
    public void A_purchase_just_below_a_discount_threshold_never_costs_more_than_one_at_the_threshold(int count, long price, int percent)
    {
        var ticket = new ClientShopData { Id = 108, Price = 40 };
        Assert.Equal((price, percent), (ShopOffers.PriceOf(ticket, count), ShopOffers.SalePercentOf(ticket, count)));
    }

    [Theory]
    [InlineData(106, 50)]
    [InlineData(108, 40)]
    [InlineData(114, 30)]
    public void Buying_more_tickets_never_costs_less_and_splitting_a_purchase_saves_nothing(int product, int price)
    {
        var prices = Enumerable.Range(0, 201).Select(count => ShopOffers.PriceOf(new() { Id = product, Price = price }, count)).ToList();
        Assert.Equal(prices.Order(), prices);
        for (var count = 1; count <= 200; count++)
            Assert.All(Enumerable.Range(1, count), part => Assert.True(prices[part] + prices[count - part] >= prices[count], $"{part} of {count}"));
    }

    [Fact]
    public void The_reward_for_a_dispatch_is_rounded_down_only_once_at_the_end_of_the_calculation() =>
        Assert.Equal(8, CodeHelper.GetDispatchProduct(2, 100, 150, 90));

    [Theory]
    [InlineData(SceneType.Stage, 1, 2, 10)]
    [InlineData(SceneType.Stage, 1, 3, 5)]
    [InlineData(SceneType.Stage, 500, 2, 5)]
    [InlineData(SceneType.DailyDungeon, 1, 2, 5)]
    public void The_number_of_rounds_of_a_stage_depends_on_its_difficulty(SceneType type, int id, int difficulty, int rounds)
    {
        TestTables.Load(("SceneBattleInfo.csv", "SceneType|Difficulty|MaxRoundCount\nStage|Hard|10"));
        var scene = new ClientBattleScene { Id = id, SceneType = type.ToString(), MaxRoundCount = 5 };
        Assert.Equal(rounds, CodeHelper.GetMaxRoundCount(scene, difficulty));
        Assert.Equal(20, CodeHelper.GetMaxRoundCount(null, difficulty));
    }
}
