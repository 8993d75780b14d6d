using System.Numerics;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data;
using Karvex.Global;
using Quillon.Battle;

namespace Karvex.Tests.Battle;

/// <summary>A fight between two random teams, each with eight units and a pet, until one team is dead.</summary>
public sealed class RandomFight
{
    /// <summary>Seconds without movement after which a unit that should be walking counts as stuck. The unit's own AI reacts after two
    /// seconds.</summary>
    private const float Stuck = 6;

    private const float Longest = 180;
    private readonly Skirmish skirmish;
    private readonly Random chance;
    private readonly Dictionary<BattlePlayer, (Vector3 Place, double Since)> walks = [];

    /// <param name="hasMonsters">Whether the red team consists of monsters, which are made to be weaker than heroes.</param>
    /// <param name="battleGrade">The battle grade of all units, or 0 for random grades.</param>
    public RandomFight(Skirmish skirmish, int seed, bool hasMonsters, int battleGrade)
    {
        (this.skirmish, chance) = (skirmish, new(seed));
        var rows = ClientDataStore.Instance.GetCharacterDataAll()
            .FindAll(static row => row.IsFixedType != 1 && row.IsGuildRaidBoss != 1 && row.Id < 500);
        var (heroes, monsters) = (rows.FindAll(static row => row.Drawable == 1), rows.FindAll(static row => row.Drawable != 1));
        var level = chance.Next(1, 100);
        for (var i = 0; i < 16; i++)
        {
            var isBlue = i % 2 == 0;
            var kinds = hasMonsters && !isBlue ? monsters : heroes;
            skirmish.Add(kinds[chance.Next(kinds.Count)].Id, isBlue ? TeamType.Blue : TeamType.Red, isBlue ? i / 2 / 4 * 2 : 13 - i / 2 / 4 * 2,
                i / 2 % 4 * 2, level, battleGrade > 0 ? battleGrade : chance.Next(1, 6));
        }

        foreach (var team in (TeamType[])[TeamType.Blue, TeamType.Red]) skirmish.AddPet(team, chance.Next(1, 7));
    }

    /// <summary>The length of the fight, in seconds of game time.</summary>
    public double Seconds { get; private set; }

    /// <summary>Descriptions of the faults that were found, such as stuck units.</summary>
    public List<string> Faults { get; } = [];

    public void Run()
    {
        var board = BattleMapManager.Instance;
        board.StartBattle();
        var start = skirmish.World.Clock.Time;
        var petTime = chance.Next(2, 12);
        while (board.IsStartBattle() && Seconds < Longest)
        {
            skirmish.Step();
            Seconds = skirmish.World.Clock.Time - start;
            if (Seconds > petTime && board.TryCastPetSKill((TeamType)chance.Next(1, 3))) petTime += 8;
            foreach (var unit in board.GetAlivePlayers()) CheckWalk(unit);
        }

        if (board.IsStartBattle()) Faults.Add("does not end: " + string.Join("; ", board.GetAlivePlayers().Select(Describe)));
        ClearUp(board);
    }

    private void CheckWalk(BattlePlayer unit)
    {
        var (now, place) = (skirmish.World.Clock.Time, unit.GetPosition());
        var isOnItsWay = unit.GetCurrentState() is MoveAttackTargetState or MoveAvoidPositionState or FindAvoidOtherPlayerState
            or KnockBackState or KnockbackJumpState or ChargePositionState or ChargePositionReturnState or PhantomReturnState;
        if (!isOnItsWay || !walks.TryGetValue(unit, out var walk) || walk.Place != place) walks[unit] = (place, now);
        else if (now - walk.Since > Stuck)
        {
            Faults.Add("stuck: " + Describe(unit));
            walks[unit] = (place, now + Longest);
        }
    }

    /// <summary>Removes all units and checks that the objects lent to units and projectiles have returned to the pool by themselves.</summary>
    private void ClearUp(BattleMapManager board)
    {
        board.RemoveAllBattlePlayers();
        board.ClearPets();
        skirmish.Run(12);
        var lent = skirmish.World.Scenes.FindComponents<PoolObject>(includeHidden: true)
            .FindAll(static one => one is { Lending: > 0, IsReturnedPool: false });
        if (lent.Count > 0)
            Faults.Add("left lent: " + string.Join(", ", lent.Select(static one => Path.GetFileNameWithoutExtension(one.ResourcePath))));
        BattleObjectPool.Instance.ReturnAllObject();
        board.ReadyToBattle();
    }

    private static string Describe(BattlePlayer unit) =>
        $"{unit.TeamType} {unit.GetCharacterId()} {unit.GetCurrentState()?.GetType().Name} at {unit.LastSegmentNode}, HP {unit.GetHpRate():0.00}";
}
