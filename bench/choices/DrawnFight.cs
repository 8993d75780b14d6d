using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>
/// Two teams of heroes drawn by lot, each round one synergy, fight without a player. Lots decide also which of their synergies count, so
/// that the worth of a synergy can be told from that of its heroes, and what the player's side wears.
/// </summary>
internal sealed class DrawnFight(Skirmish skirmish, int seed)
{
    private const float LongestSeconds = 90;
    private const int Width = GameFixedConfig.ASTAR_NODE_WIDTH, Depth = GameFixedConfig.ASTAR_NODE_HEIGHT;
    private static readonly int[] Levels = [1, 15, 40];
    private static readonly TeamType[] Teams = [TeamType.Blue, TeamType.Red];

    private readonly Random chance = new(seed);

    private readonly HashSet<(TeamType, int, int)> taken = [];

    /// <summary>What the player's side had, with +, and the other, with -.</summary>
    private readonly List<string> choices = [];

    private static BattleMapManager Board => BattleMapManager.Instance;

    private static ClientDataStore Data => ClientDataStore.Instance;

    /// <returns>The share of the victory that the player's side has won, and the choices.</returns>
    public string Run()
    {
        var size = chance.Next(6, 9);
        foreach (var team in Teams)
        {
            var units = Draw(size).ConvertAll(hero => Place(hero, team));
            DrawSynergies(units, team);
            if (team == TeamType.Blue) Equip(units);
        }

        foreach (var team in Teams) BattleMain.ResetPlayerStatus(team);
        foreach (var team in Teams) BattleMain.CastBattleSynergyAuraSkill(team);
        var won = Fight();
        skirmish.Clear();
        return $"{won};{string.Join(';', choices)}";
    }

    private double Fight()
    {
        Board.StartBattle();
        for (var end = skirmish.World.Clock.Time + LongestSeconds; Board.IsStartBattle() && skirmish.World.Clock.Time < end;) skirmish.Step();
        return Board.IsStartBattle() ? 0.5 : Board.BattleState == BattleState.Clear ? 1 : 0;
    }

    /// <summary>Whoever fights hand to hand stands in front.</summary>
    private BattlePlayer Place(ClientCharacterData hero, TeamType team)
    {
        var back = hero.GetAttackType() == BattleAttackType.Melee ? 2 : 0;
        int x, z;
        do (x, z) = (back + chance.Next(2), chance.Next(Depth));
        while (!taken.Add((team, x, z)));
        Note(team, $"hero {hero.Id}");
        return skirmish.Add(hero.Id, team, team == TeamType.Blue ? x : Width - 1 - x, z, Levels[seed % Levels.Length]);
    }

    private void DrawSynergies(List<BattlePlayer> units, TeamType team)
    {
        var counting = Enum.GetValues<SynergyType>().Where(_ => chance.Next(2) == 0).ToList();
        foreach (var unit in units) unit.SetSynergy([.. unit.GetSynergies().Intersect(counting)]);
        foreach (var one in Board.GetBattleSynergies(team).FindAll(static one => one.ActivatedCount > 0)) Note(team, $"step {one.type} {one.ActivatedCount}");
    }

    private void Note(TeamType team, string choice) => choices.Add((team == TeamType.Blue ? "+" : "-") + choice);

    /// <summary>As many as the step of some synergy needs, and others.</summary>
    private List<ClientCharacterData> Draw(int size)
    {
        var steps = Data.GetBattleSynergyAll();
        var step = steps[chance.Next(steps.Count)];
        var heroes = Skirmish.Heroes.Select(static id => Data.GetCharacterData(id)!).ToArray();
        chance.Shuffle(heroes);
        var carriers = heroes.Where(hero => hero.SynergyList.Contains(step.GetSynergyType())).Take(step.NeedCount);
        return [.. carriers.Union(heroes).Take(size)];
    }

    /// <summary>None, one or two pieces, worn by heroes whom they suit where there are some.</summary>
    private void Equip(List<BattlePlayer> units)
    {
        var pieces = Data.GetBattleItems().Where(static item => item.EItemType == BattleItemType.Equipment).ToArray();
        chance.Shuffle(pieces);
        foreach (var piece in pieces.Take(chance.Next(3)))
        {
            var wearer = units.Find(unit => piece.RecommendCharacterIdList.Contains(unit.GetCharacterId())) ?? units[0];
            units.Remove(wearer);
            wearer.EquipItems([new(piece)]);
            Note(TeamType.Blue, $"item {piece.Id}");
        }
    }
}
