using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

/// <summary>The rounds of all battles: the type of each round and the battle gold that it gives.</summary>
internal static class StageRounds
{
    /// <summary>Returns the type of a round. The types repeat every five rounds: fight, loot, shop, choice, boss. Round 11 is the roulette.</summary>
    public static StageRoundType TypeOf(int round) => (round % 5) switch
    {
        1 => round == 11 ? StageRoundType.Roulette : StageRoundType.Battle,
        2 => StageRoundType.RandomItem,
        3 => StageRoundType.NormalShop,
        4 => StageRoundType.SelectItem,
        _ => StageRoundType.Boss,
    };

    /// <summary>The types of scenes that have the same sequence of rounds as a stage, with their number of rounds.</summary>
    private static readonly (SceneType Type, int Rounds)[] LikeStage =
    [
        (SceneType.Stage, 20), (SceneType.EventBossDungeon, 10), (SceneType.EventHeroDungeon, 10),
        (SceneType.EventScarecrowDungeon, 10), (SceneType.AlchemistDungeon, 5), (SceneType.Tutorial, 5),
    ];

    private static readonly (SceneType Type, int Rounds, int Gold)[] Plain =
    [
        (SceneType.DailyDungeon, 3, 0), (SceneType.TrialDungeon, 3, 12), (SceneType.BattleGround, 30, 9),
        (SceneType.InfiniteTower, 1, 0), (SceneType.InfiniteTowerFormation, 1, 0), (SceneType.DailyDungeonFormation, 1, 0),
        (SceneType.PvPFormation, 1, 0), (SceneType.PvPBattleNormal, 1, 0),
        (SceneType.PvPTotalWarFormation, 1, 0), (SceneType.PvPBattleTotalWar, 2, 0),
        (SceneType.GuildRaidBoss, 1, 0), (SceneType.GuildRaidBossFormation, 1, 0),
    ];

    public static IEnumerable<object> Rounds() =>
        LikeStage
            .SelectMany(scene => Enumerable.Range(1, scene.Rounds).Select(round => Row(scene.Type, TypeOf(round), round, 8 + round / 2)))
            .Concat(Enumerable.Range(1, 10).Select(round => Row(SceneType.Stage, TypeOf(round), round, 13 + round, isShort: true)))
            .Concat(
                from scene in Plain
                from round in Enumerable.Range(1, scene.Rounds)
                select Row(scene.Type, StageRoundType.Battle, round, scene.Gold));

    private static object Row(SceneType scene, StageRoundType type, int round, int gold, bool isShort = false) => new
    {
        SceneType = scene, RoundType = type, Round = round, BattleItemGrade = Math.Min(4, (round + 4) / 5), RewardGold = gold,
        ResourceIcon = type switch
        {
            StageRoundType.RandomItem => "common_icon_round_random_item",
            StageRoundType.NormalShop => "common_icon_round_normal_shop",
            StageRoundType.SelectItem => "common_icon_round_select_item",
            StageRoundType.Roulette => "common_icon_round_roulette",
            StageRoundType.Boss => "common_icon_round_boss",
            _ => "common_icon_round_battle",
        },
        Is10Round = isShort,
    };
}
