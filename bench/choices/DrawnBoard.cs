using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>A board with random heroes in random positions.</summary>
internal sealed class DrawnBoard(Skirmish skirmish, int seed)
{
    public static readonly TeamType[] Teams = [TeamType.Blue, TeamType.Red];

    private const float LongestSeconds = 90;
    private const int Width = GameFixedConfig.ASTAR_NODE_WIDTH, Depth = GameFixedConfig.ASTAR_NODE_HEIGHT;

    private readonly HashSet<(TeamType, int, int)> taken = [];

    public Random Chance { get; } = new(seed);

    /// <summary>Returns random heroes, starting with just enough heroes to reach the synergy tier <paramref name="step"/>.</summary>
    public List<ClientCharacterData> Draw(ClientBattleSynergy step, int size)
    {
        var heroes = Skirmish.Heroes.Select(static id => ClientDataStore.Instance.GetCharacterData(id)!).ToArray();
        Chance.Shuffle(heroes);
        var carriers = heroes.Where(hero => hero.SynergyList.Contains(step.GetSynergyType())).Take(step.NeedCount);
        return [.. carriers.Union(heroes).Take(size)];
    }

    /// <summary>Places a hero on a random free cell. Melee heroes stand in front.</summary>
    public BattlePlayer Place(ClientCharacterData hero, TeamType team, int level)
    {
        var back = hero.GetAttackType() == BattleAttackType.Melee ? 2 : 0;
        int x, z;
        do (x, z) = (back + Chance.Next(2), Chance.Next(Depth));
        while (!taken.Add((team, x, z)));
        return skirmish.Add(hero.Id, team, team == TeamType.Blue ? x : Width - 1 - x, z, level);
    }

    /// <summary>Runs a fight as in a normal round, until one team is defeated or the time is up.</summary>
    public void Fight()
    {
        foreach (var team in Teams) BattleMain.ResetPlayerStatus(team);
        foreach (var team in Teams) BattleMain.CastBattleSynergyAuraSkill(team);
        var board = BattleMapManager.Instance;
        board.StartBattle();
        for (var end = skirmish.World.Clock.Time + LongestSeconds; board.IsStartBattle() && skirmish.World.Clock.Time < end;) skirmish.Step();
    }
}
