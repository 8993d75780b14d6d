/*
 * Checks what happens to units on the board beyond plain fighting: death, flight and knockback,
 * cells, grades, boss revival, artifacts, silence and dungeon cards. Tests place units with Add or
 * AddDummy, bring the board into battle, trigger one event directly and compare the state before
 * and after running the arena. Where a change must be immediate, the check comes before the run.
 * Some tests need a certain order, such as the attacker's position before the flight starts.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class UnitTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each starts with its own arena, although the
    /// board is reached through a static property.
    /// </summary>
    private readonly BattleArena arena = new();

    private static BattleMapManager Board => BattleArena.Board;

    [Fact]
    public void A_dead_unit_frees_its_cell_immediately_and_disappears_after_its_death_animation()
    {
        var (hero, foe) = (arena.Add(TeamType.Blue, 3, 3), arena.Add(TeamType.Red, 5, 3));
        // Keeps a second enemy alive, so that the death of the first leaves Red with a unit.
        arena.Add(TeamType.Red, 6, 3);
        Board.StartBattle();
        // Remembered before the death, to check afterwards that this very cell is free.
        var cell = foe.LastOccupiedNode!;
        foe.DecreaseHp(hero, 1_000_000);
        foe.Death();
        // No time has passed yet: the unit is dead and its cell is free, but its object stays
        // until the run below.
        Assert.True(foe.IsDied() && cell.CanMove() && !foe.IsValid());
        Assert.Equal(1, Board.KillMonsterCount);
        Assert.True(foe.Object.Exists());
        arena.Run(2);
        Assert.False(foe.Object.Exists());
    }

    [Fact]
    public void Removing_a_unit_from_the_board_also_removes_the_units_it_summoned()
    {
        var (master, summoned) = (arena.Add(TeamType.Blue, 3, 3), arena.Add(TeamType.Blue, 4, 3));
        master.AddSummonedCharacter(summoned);
        master.ForceDeath();
        // Checked without running the arena, as both objects must be gone at once.
        Assert.False(master.Object.Exists() || summoned.Object.Exists());
    }

    [Fact]
    public void A_unit_killed_in_the_air_counts_as_killed_only_after_it_has_landed()
    {
        var (hero, foe) = (arena.Add(TeamType.Blue, 3, 3), arena.Add(TeamType.Red, 5, 3));
        arena.Add(TeamType.Red, 9, 3);
        Board.StartBattle();
        // The flight leads away from this position, so it has to be set before the state changes.
        foe.finalAttackerPos = hero.Object.Position;
        foe.ChangeState(KnockbackJumpState.Instance);
        foe.DecreaseHp(hero, 1_000_000);
        Assert.True(foe.IsDied() && foe.Object.Exists());
        // Dead by HP but still in flight, the unit isn't counted yet. The same count is 1 after
        // the landing.
        Assert.Equal(0, Board.KillMonsterCount);
        arena.Run(3);
        Assert.False(foe.Object.Exists());
        Assert.Equal(1, Board.KillMonsterCount);
    }

    [Theory]
    [InlineData(4, 3, 6, 3)]
    [InlineData(6, 3, 4, 3)]
    [InlineData(5, 2, 5, 4)]
    [InlineData(5, 4, 5, 2)]
    public void A_unit_thrown_into_the_air_lands_in_the_next_cell_away_from_its_attacker(int attackerX, int attackerZ, int x, int z)
    {
        Board.StartBattle();
        var (hero, foe) = (arena.AddDummy(TeamType.Blue, attackerX, attackerZ), arena.AddDummy(TeamType.Red, 5, 3));
        foe.finalAttackerPos = hero.Object.Position;
        foe.ChangeState(KnockbackJumpState.Instance);
        arena.Run(0.8f);
        var cell = Board.GetMyNode(foe.Object.Position)!;
        // The landing cell mirrors the attacker's cell: thrown from (4, 3), the unit at (5, 3)
        // ends at (6, 3).
        Assert.Equal((x, z), (cell.X, cell.Z));
    }

    [Fact]
    public void A_defeated_guild_raid_boss_revives_with_higher_stats()
    {
        var boss = arena.Add(TeamType.Red, 9, 3, 301);
        arena.Add(TeamType.Blue, 3, 3);
        Board.StartBattle();
        // Read before the defeat, since the revival changes the level of the same unit.
        var (power, level) = (boss.GetAttackPower(), boss.CreateInfo.level);
        var steps = new List<int>();
        boss.onChangedBossStep += steps.Add;
        boss.DecreaseHp(Board.GetAlivePlayersSameTeam(TeamType.Blue)[0], 100_000_000);
        // Exactly one step may be reported, even though the damage is far above what is needed.
        Assert.Equal([2], steps);
        Assert.Equal(1, boss.GetHpRate());
        Assert.Equal(level + GameFixedConfig.GUILD_RAID_INCREASE_LEVEL, boss.CreateInfo.level);
        Assert.True(boss.GetAttackPower() > power);
    }

    [Fact]
    public void Removing_a_guild_raid_boss_from_the_board_does_not_make_it_revive()
    {
        var boss = arena.Add(TeamType.Red, 9, 3, 301);
        // Unlike the loss of all HP in the test above, this removal has to be final.
        boss.ForceDeath();
        Assert.True(boss.IsDied() && !boss.Object.Exists());
        Assert.Empty(Board.GetAlivePlayers());
    }

    [Fact]
    public void A_unit_frightened_in_mid_air_stays_in_the_battle_even_if_there_is_no_free_cell_to_land_on()
    {
        var (hero, foe) = (arena.Add(TeamType.Blue, 3, 3), arena.Add(TeamType.Red, 5, 3));
        Board.StartBattle();
        // Blocks the cells after the battle has started, so that the units could still take their
        // places.
        foreach (var cell in Board.GetNodeBattleInfos()!) cell.node.IsWalkable = false;
        foe.ChangeState(KnockbackJumpState.Instance);
        // Short enough to catch the unit in flight.
        arena.Run(0.2f);
        // Finds the first fear effect by its type, so the test doesn't depend on a fixed id. If
        // the tables had none, First would throw.
        var fear = Enumerable.Range(1, 9999).First(id => ClientDataStore.Instance.GetStatusEffectData(id)?.GetEffectType() == StatusEffectType.Fear);
        foe.ApplyStatusEffect(hero, 0, fear, 0);
        Assert.IsType<FearState>(foe.GetCurrentState());
        arena.Run(3);
        Assert.True(foe.IsValid());
    }

    [Fact]
    public void A_unit_searches_for_a_target_if_knockback_cannot_move_it()
    {
        var unit = arena.Add(TeamType.Blue, 3, 3);
        arena.Add(TeamType.Red, 12, 3);
        Board.StartBattle();
        // Puts the unit into another state first, so that the state checked at the end must come
        // from the knockback.
        unit.ChangeState(MoveAvoidPositionState.Instance);
        foreach (var cell in Board.GetNodeBattleInfos()!) cell.node.IsWalkable = false;
        unit.KnockBack(Vector3.UnitX, 2);
        Assert.IsType<FindAttackTargetState>(unit.GetCurrentState());
    }

    /// <summary>Each coordinate of the direction is rounded to whole cells. Halves are rounded to the nearest even number.</summary>
    [Theory]
    [InlineData(1, 0, 3, 0, 8, 3)]
    [InlineData(1, 0, 3, 8, 7, 3)]
    [InlineData(0.5f, -1.5f, 1, 0, 5, 1)]
    public void Knockback_moves_a_unit_to_the_farthest_free_cell(float x, float y, int distance, int blockedColumn, int endX, int endZ)
    {
        var unit = arena.AddDummy(TeamType.Red, 5, 3);
        // 0 means that nothing stands in the way.
        if (blockedColumn > 0) arena.AddDummy(TeamType.Red, blockedColumn, 3);
        Board.SetForceBattleState(BattleState.Battle);
        Board.InitNodeBattleInfos();
        // The units take their cells here, because the battle state was set directly. Without
        // that, the blocking unit would not occupy column 8.
        foreach (var one in Board.GetAlivePlayers()) one.TakeFreeCell();
        // The y of the direction moves the unit along the z of the board. For (0.5, -1.5), 0.5
        // becomes 0 and -1.5 becomes -2, so the unit goes from (5, 3) to (5, 1).
        unit.KnockBack(new Vector3(x, y, 0), distance);
        Assert.IsType<KnockBackState>(unit.GetCurrentState());
        for (var i = 0; i < 10; i++) arena.World.Step(0);
        Assert.Equal(Board.GetNodeBattleInfo(endX, endZ)!.pos, unit.Object.Position);
        Assert.IsNotType<KnockBackState>(unit.GetCurrentState());
    }

    [Fact]
    public void A_unit_moves_to_an_adjacent_cell_if_its_own_cell_is_already_occupied()
    {
        var (first, second) = (arena.AddDummy(TeamType.Blue, 3, 3), arena.AddDummy(TeamType.Blue, 3, 3));
        Board.SetForceBattleState(BattleState.Battle);
        Board.InitNodeBattleInfos();
        // The order decides who keeps the cell: the first to ask gets it, and the second has to
        // move aside.
        first.TakeFreeCell();
        second.TakeFreeCell();
        Assert.Same(first, Board.GetNodeBattleInfo(3, 3)!.occupied);
        Assert.Equal(1, Vector3.Distance(first.GetPosition(), second.GetPosition()), 0.01f);
        Assert.Same(second, second.LastOccupiedNode!.occupied);
    }

    [Fact]
    public void A_higher_grade_raises_the_health_and_attack_of_a_unit()
    {
        var unit = arena.AddDummy(TeamType.Blue, 3, 3);
        var (hp, power) = (unit.Status.MaxHp, unit.GetStatusValue(CharacterStatusType.PhysicalAttackPower));
        unit.SetGrade(5);
        unit.ResetStatus(isResetSkill: true);
        Assert.Equal(hp * 1.8f, unit.Status.MaxHp, 1f);
        Assert.Equal(power * 1.8f, unit.GetStatusValue(CharacterStatusType.PhysicalAttackPower), 0.1f);
        // Current health must grow along with the maximum: 1000 of 1000 becomes 1800 of 1800, not
        // 1000 of 1800.
        Assert.Equal(1, unit.GetHpRate());
    }

    [Fact]
    public void A_duel_opponent_gets_bonuses_only_from_its_own_artifacts()
    {
        const int Banner = 6; // Increases damage for every strong unit on its side.
        var store = ServerDataStore.Instance;
        store.artifacts.Add(new() { did = Banner });
        // The player owns the artifact and has it in the formation, while the opponent has none. A
        // bonus at this point would come from the wrong side.
        store.battleFormationArtifacts.Add(new() { presetId = 1, did = Banner });
        store.SetPvPOpponent(new());
        var unit = arena.AddDummy(TeamType.Red, 9, 3);
        unit.CreateInfo.battleSpawnType = BattleSpawnType.PvPOpponent;
        unit.SetGrade(3);
        Assert.Equal(0, DamageIncrease());
        store.SetPvPOpponent(new() { artifacts = [new() { did = Banner }], savedFormationArtifact = [new() { did = Banner }] });
        Assert.Equal(0.03f, DamageIncrease(), 0.001f);

        // Recomputes the stats before reading, as a change in the store has to pass through a
        // reset to reach the unit.
        float DamageIncrease()
        {
            unit.ResetStatus(isResetSkill: true);
            return unit.GetStatusValue(CharacterStatusType.DamageIncrease);
        }
    }

    [Fact]
    public void A_silenced_unit_can_attack_but_cannot_cast_skills()
    {
        var unit = arena.Add(TeamType.Blue, 3, 3);
        // This boss revives when it is beaten, as a test above shows, so it stays available as a
        // target.
        arena.Add(TeamType.Red, 4, 3, 301);
        var (blows, casts) = (0, 0);
        unit.onNormalAttack += _ => blows++;
        unit.onUseSkill += () => casts++;
        Board.StartBattle();
        var silence = Enumerable.Range(1, 9999)
            .First(id => ClientDataStore.Instance.GetStatusEffectData(id)?.GetEffectType() == StatusEffectType.Silence);
        unit.ApplyStatusEffect([silence]);
        // With full MP, silence is what holds the skill back. That MP is still full after the run
        // confirms that none was spent.
        unit.IncreaseFullMp();
        arena.Run(1.5f);
        Assert.True(blows > 0 && casts == 0 && unit.IsMpFull());
        unit.RemoveAllStatusEffect();
        arena.Run(2);
        // Once the effect is gone, the saved MP is enough for a cast, and just one may happen in
        // this time.
        Assert.Equal(1, casts);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1.2f)]
    public void An_alchemist_dungeon_buff_card_takes_effect_only_if_the_team_has_the_required_synergy(int carriers, float rate)
    {
        const int MoreHealthForTheBrave = 1;
        Board.SetSceneType(SceneType.AlchemistDungeon);
        var brave = ClientDataStore.Instance.GetCharacterDataAll().FindAll(static row => row.SynergyList.Contains(SynergyType.Brave));
        // ToList places the heroes now. A lazy sequence would add them only when it is read, and
        // again with every reading.
        var heroes = brave.Take(carriers).Select((row, z) => arena.Add(TeamType.Blue, 1, z, row.Id)).ToList();
        // Red has two units with the synergy in both cases. With a single carrier in Blue the rate
        // must still be 1, so units of the other side may not count.
        foreach (var (z, row) in brave.Take(2).Index()) arena.Add(TeamType.Red, 12, z, row.Id);
        // Clears the cards, so that the health read below is free of their effect and can serve as
        // the base for the rate.
        ServerDataStore.Instance.alchemistDungeonBuffs = [];
        BattleMain.ResetPlayerStatus(TeamType.Blue);
        var before = heroes[0].Status.MaxHp;
        ServerDataStore.Instance.alchemistDungeonBuffs = [new() { buffId = MoreHealthForTheBrave }];
        BattleMain.ResetPlayerStatus(TeamType.Blue);
        Assert.Equal(before * rate, heroes[0].Status.MaxHp, 2f);
    }
}
