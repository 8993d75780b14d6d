using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Battle.Skills;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Script.Karvex.Battle.Projectiles;

namespace Karvex.Tests.Battle;

/// <summary>Whole fights, with whatever the heroes can do.</summary>
public class SkirmishTests
{
    private static BattleMapManager Board => Skirmish.Board;

    [Fact]
    public void The_stronger_side_wins_and_the_round_ends_once()
    {
        var skirmish = new Skirmish();
        var (cleared, failed) = (0, 0);
        Board.OnClearStage = () => cleared++;
        Board.OnFailStage = _ => failed++;
        Meet(skirmish, [1, 2, 3, 12], [9, 10, 11, 15], blueLevel: 40);

        FightOut(skirmish);

        Assert.Equal((BattleState.Clear, 1, 0), (Board.BattleState, cleared, failed));
        Assert.Equal(4, Board.KillMonsterCount);
        Assert.Equal(4, Board.GetAlivePlayersSameTeam(TeamType.Blue).Sum(hero => Board.GetKillCount(hero.Id)));
        Assert.All(Board.GetDamageInfo().Values, damage => Assert.True(damage > 0));
    }

    /// <summary>Dodges, criticals and paths included.</summary>
    [Fact]
    public void The_same_seed_fights_the_same_fight()
    {
        Assert.Equal(Tell(7), Tell(7));
        Assert.NotEqual(Tell(7), Tell(8));
    }

    /// <summary>Everybody casts, also whoever throws others into the air.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    [InlineData(9)]
    public void Without_sounds_and_effects_the_fight_is_the_same(int seed) => Assert.Equal(Tell(seed), Tell(seed, isPlain: true));

    [Fact]
    public void The_pool_is_filled_before_the_first_cast()
    {
        _ = new Skirmish();
        CodeHelper.PreLoadAssets(new SceneObject("copies"));
        var free = BattleObjectPool.Instance.FreeCount;

        BattleObjectPool.Instance.GetPoolObject("Assets/Prefabs/Battle/Projectile/Projectile_Arrow.prefab", active: true);

        Assert.Equal(free - 1, BattleObjectPool.Instance.FreeCount);
    }

    [Fact]
    public void Ground_that_heals_lies_under_the_most_wounded()
    {
        var skirmish = new Skirmish();
        var (healer, hero, foe) = (skirmish.Add(20, TeamType.Blue, 1, 1), skirmish.Add(1, TeamType.Blue, 4, 3), skirmish.Add(1, TeamType.Red, 12, 6));
        Board.StartBattle();
        hero.DecreaseHp(foe, 10);

        healer.GetSkills()[0].Cast();

        var ground = Board.ProjectileParent!.GetComponentInChildren<ProjectileHealGround>()!;
        Assert.Equal(hero.GetPosition(), ground.Object.Position);
    }

    [Theory]
    [InlineData(TeamType.Blue, 1)]
    [InlineData(TeamType.Red, -1)]
    public void Helpers_come_between_whoever_calls_them_and_the_other_side(TeamType team, int forwards)
    {
        const int Summoner = 21;
        var skirmish = new Skirmish();
        var caster = skirmish.Add(Summoner, team, 6, 3);
        skirmish.Add(1, team.ChangeOpposite(), 6 + 5 * forwards, 3);
        Board.StartBattle();

        caster.GetSkills().OfType<SkillSummonCharacter>().Single().Cast();

        var helpers = Board.GetAlivePlayersSameTeam(team).FindAll(unit => unit != caster);
        Assert.Equal([forwards, 0], helpers.ConvertAll(unit => unit.GetPosition().X - caster.GetPosition().X));
    }

    /// <summary>Every hero takes part: charges, teleports, throws and summons must leave the cells in order.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(14)]
    [InlineData(22)]
    public void Fights_of_all_heroes_end_with_every_cell_in_order(int seed)
    {
        var skirmish = new Skirmish(seed);
        var heroes = Skirmish.Heroes;
        new Random(seed).Shuffle(heroes);
        Meet(skirmish, heroes[..12], heroes[12..], redLevel: 1);

        FightOut(skirmish, CheckCells);

        Assert.NotEqual(BattleState.Battle, Board.BattleState);
    }

    /// <summary>Stuns, freezes, throws and frights interrupt walks, charges and each other.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(28)]
    public void Whatever_takes_hold_of_units_they_stand_upright_in_cells_of_their_own(int seed)
    {
        var skirmish = new Skirmish(seed);
        var chance = new Random(seed);
        var heroes = Skirmish.Heroes;
        chance.Shuffle(heroes);
        Meet(skirmish, heroes[..10], heroes[10..20], blueLevel: 20, redLevel: 20);

        FightOut(skirmish, () =>
        {
            if (chance.Next(20) == 0) Control(Board.GetAlivePlayers(), chance);
            CheckCells();
            Assert.All(Board.GetAlivePlayers(), CheckStance);
        });
    }

    /// <summary>Its picture turns many times a second.</summary>
    [Fact]
    public void Whoever_spins_strikes_as_often_at_any_frame_rate()
    {
        var blows = Count(1 / 60f);
        Assert.True(blows > 1);
        Assert.Equal(blows, Count(1 / 30f));

        static int Count(float step)
        {
            var (blows, skirmish) = (0, new Skirmish(step: step));
            var hero = AddSpinning(skirmish);
            hero.onNormalAttack += _ => blows++;
            skirmish.Run(3);
            return blows;
        }
    }

    [Fact]
    public void Whoever_spun_at_the_end_of_a_round_waits_for_the_next()
    {
        var skirmish = new Skirmish();
        var hero = AddSpinning(skirmish);
        skirmish.Run(1);
        Board.ReadyToBattle();
        hero.ChangeState(IdleState.Instance);
        hero.RemoveAllStatusEffect();
        Assert.IsType<IdleState>(hero.GetCurrentState());
    }

    /// <summary>Where all heroes stand after a fight of some seconds, and how they are.</summary>
    /// <param name="isPlain">The player has switched off sounds and effects.</param>
    private static string Tell(int seed, bool isPlain = false)
    {
        var skirmish = new Skirmish(seed);
        var device = ClientLocalDataStore.Instance;
        (device.EffectVolume, device.SkillEffectVisible) = (isPlain ? 0 : 1, !isPlain);
        Meet(skirmish, Skirmish.Heroes[..12], Skirmish.Heroes[12..]);
        for (var i = 0; i < 4; i++)
        {
            foreach (var unit in Board.GetAlivePlayers()) unit.IncreaseFullMp();
            skirmish.Run(3);
        }

        return string.Join(' ', Board.GetAlivePlayers().Select(static unit => $"{unit.Id}:{unit.GetPosition()}:{unit.GetHpRate()}"));
    }

    private static BattlePlayer AddSpinning(Skirmish skirmish)
    {
        const int Halvard = 1;
        var hero = skirmish.Add(Halvard, TeamType.Blue, 5, 3, level: 60);
        skirmish.Add(Halvard, TeamType.Red, 6, 3, level: 60);
        Board.StartBattle();
        hero.GetSkills()[0].StartCast();
        Assert.True(hero.HasAliveStatusEffect(StatusEffectType.WheelWind));
        return hero;
    }

    private static void Control(List<BattlePlayer> units, Random chance)
    {
        var target = units[chance.Next(units.Count)];
        target.ApplyStatusEffect(units.Find(unit => unit.TeamType != target.TeamType), 0, chance.Next(101, 110), 0);
    }

    private static void CheckStance(BattlePlayer unit)
    {
        var state = unit.GetCurrentState();
        if (state is not KnockbackJumpState)
            Assert.Equal(0, unit.GetAnimController().AnimationInfo!.front!.GetComponent<SkeletonRenderer>()!.Height);
        if (state is AttackTargetState or SkillCastState or StunState or FreezingState or CakeState)
            Assert.Same(unit, unit.LastOccupiedNode?.occupied);
    }

    private static void Meet(Skirmish skirmish, int[] blue, int[] red, int blueLevel = 1, int redLevel = 1)
    {
        for (var i = 0; i < blue.Length; i++) skirmish.Add(blue[i], TeamType.Blue, i / 6 * 2, i % 6, blueLevel);
        for (var i = 0; i < red.Length; i++) skirmish.Add(red[i], TeamType.Red, 13 - i / 6 * 2, i % 6, redLevel);
        Board.StartBattle();
    }

    private static void FightOut(Skirmish skirmish, Action? check = null)
    {
        while (Board.IsStartBattle() && skirmish.World.Clock.Time < 120)
        {
            skirmish.Step();
            check?.Invoke();
        }
    }

    private static void CheckCells()
    {
        foreach (var cell in Board.GetNodeBattleInfos()!)
        {
            Assert.Equal(cell.occupied == null, cell.node.IsWalkable);
            if (cell.occupied is { } unit) Assert.True(unit.IsValid(), $"A dead {unit.GetCharacterId()} holds {cell.node}.");
        }

        var fighting = Board.GetAlivePlayers().FindAll(unit => unit.GetCurrentState() is AttackTargetState);
        Assert.All(fighting, unit => Assert.True(Vector3.Distance(unit.GetPosition(), unit.LastOccupiedNode!.pos) < 0.75f));
    }

    /// <summary>Over the head it would lie on whoever stands one row behind, and mark him; higher on the chest it would hide the eyes.</summary>
    [Fact]
    public void TheMarkForMergingLiesOnItsOwnHero()
    {
        var skirmish = new Skirmish();
        var hero = skirmish.Add(1, TeamType.Blue, 1, 1);
        hero.PlayUpgradableVisualEffect();
        skirmish.Step();
        var marks = hero.Object.GetComponentsInChildren<VisualEffect>().Where(effect => effect.ResourcePath.Contains(hero.upgradableEffectName))
            .SelectMany(effect => effect.Object.GetComponentsInChildren<ParticleSystem>()).ToList();
        Assert.NotEmpty(marks);
        Assert.All(marks, mark => Assert.InRange(mark.Object.Position.Y - hero.Object.Position.Y, -0.3f, 0.07f));
    }

    /// <summary>While a figure is still above its cell, they would lie on its chest and feet.</summary>
    [Fact]
    public void GradeAndItemComeDownWithTheirFigure()
    {
        var skirmish = new Skirmish();
        var brow = skirmish.Add(1, TeamType.Blue, 1, 1).browPos;
        var above = brow.Position.Y;
        skirmish.Run(Gesture.Drop.Seconds + 0.1f);
        Assert.Equal(0.5f, above - brow.Position.Y, 0.01f);
    }

    /// <summary>In front of it, an item hides an eye of whoever turns round to a foe at his back.</summary>
    [Theory]
    [InlineData(TeamType.Blue)]
    [InlineData(TeamType.Red)]
    public void InAFightTheItemHangsBehindTheHead(TeamType team)
    {
        var skirmish = new Skirmish();
        var unit = skirmish.Add(4, team, 3, 3);
        var bar = skirmish.World.Scenes.FindComponent<UIPlayerHPBar>()!;
        Board.SetForceBattleState(BattleState.Battle);
        foreach (var way in new[] { 1, -1, 1 })
        {
            unit.ChangeAnim(new Vector3(way, 0, 0), "run");
            AssertBehind(way);
            unit.ChangeAnim(Vector3.UnitY, "run");
            AssertBehind(way);
        }

        void AssertBehind(int way)
        {
            bar.LateStep();
            Assert.Equal(-way, MathF.Sign(bar.itemGrid.Object.Rect!.AnchoredPosition.X));
        }
    }

    /// <summary>Keeping clear of the faces in the rows behind must press no bar down over the own eyes.</summary>
    [Fact]
    public void NoBarCoversTheEyesOfItsOwnFigure()
    {
        const float BarBelow = 0.11f;
        var skirmish = new Skirmish(step: Gesture.Drop.Seconds);
        foreach (var row in ClientDataStore.Instance.GetCharacterDataAll())
        {
            var unit = skirmish.Add(row.Id, TeamType.Red, 3, 3);
            skirmish.Run(Gesture.Drop.Seconds);
            Assert.True(unit.hpBarPos.LocalPosition.Y - BarBelow * row.HpBarRate > unit.browPos.LocalPosition.Y, $"{row.Id}: {row.SpineName}");
            skirmish.Clear();
        }
    }
}
