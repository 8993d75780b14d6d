using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>A fight between two random teams, each built around one synergy.</summary>
internal sealed class DrawnFight(Skirmish skirmish, int seed)
{
    private static readonly int[] Levels = [1, 15, 40];

    private readonly DrawnBoard board = new(skirmish, seed);

    /// <summary>The heroes, synergy tiers and equipment in the fight, marked with + for the blue team and - for the red team.</summary>
    private readonly List<string> choices = [];

    private Random Chance => board.Chance;

    /// <summary>Runs the fight.</summary>
    /// <returns>
    /// The result for the blue team (1 for a victory, 0.5 for a draw, 0 for a defeat), followed by <see cref="choices"/>.
    /// </returns>
    public string Run()
    {
        var size = Chance.Next(6, 9);
        foreach (var team in DrawnBoard.Teams)
        {
            var steps = ClientDataStore.Instance.GetBattleSynergyAll();
            var units = board.Draw(steps[Chance.Next(steps.Count)], size).ConvertAll(hero => Place(hero, team));
            DrawSynergies(units, team);
            if (team == TeamType.Blue) Equip(units);
        }

        board.Fight();
        var won = BattleMapManager.Instance.BattleState switch { BattleState.Battle => 0.5, BattleState.Clear => 1, _ => 0 };
        skirmish.Clear();
        return $"{won};{string.Join(';', choices)}";
    }

    private BattlePlayer Place(ClientCharacterData hero, TeamType team)
    {
        Note(team, $"hero {hero.Id}");
        return board.Place(hero, team, Levels[seed % Levels.Length]);
    }

    /// <summary>
    /// Removes random synergies from the heroes, so that the effect of a synergy can be measured separately from that of its heroes.
    /// </summary>
    private void DrawSynergies(List<BattlePlayer> units, TeamType team)
    {
        var counting = Enum.GetValues<SynergyType>().Where(_ => Chance.Next(2) == 0).ToList();
        foreach (var unit in units) unit.SetSynergy([.. unit.GetSynergies().Intersect(counting)]);
        foreach (var one in BattleMapManager.Instance.GetBattleSynergies(team).FindAll(static one => one.ActivatedCount > 0))
            Note(team, $"step {one.type} {one.ActivatedCount}");
    }

    private void Note(TeamType team, string choice) => choices.Add((team == TeamType.Blue ? "+" : "-") + choice);

    /// <summary>
    /// Equips the blue team with up to two random items. Each goes to a hero without an item, if possible to one for whom it is recommended.
    /// </summary>
    private void Equip(List<BattlePlayer> units)
    {
        var pieces = ClientDataStore.Instance.GetBattleItems().Where(static item => item.EItemType == BattleItemType.Equipment).ToArray();
        Chance.Shuffle(pieces);
        foreach (var piece in pieces.Take(Chance.Next(3)))
        {
            var wearer = units.Find(unit => piece.RecommendCharacterIdList.Contains(unit.GetCharacterId())) ?? units[0];
            units.Remove(wearer);
            wearer.EquipItems([new(piece)]);
            Note(TeamType.Blue, $"item {piece.Id}");
        }
    }
}
