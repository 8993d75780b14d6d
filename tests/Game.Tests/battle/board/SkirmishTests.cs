/*
 * Runs whole fights and checks their results, their repeatability and the state of the board after
 * each step, then the placement of marks, icons and HP bars. Most fights go through `Meet`, which
 * lines up two teams and starts the battle, and `FightOut`, which steps the world until the round
 * ends or time runs out and can call a check after each step. `Tell` instead turns a fight of
 * fixed length into a string for comparison. Board, object pool and settings are reached through
 * shared static access, so each test creates a new `Skirmish` before it uses them.
 */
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

/// <summary>Checks whole fights between heroes, and the marks, icons and HP bars of units.</summary>
public class SkirmishTests
{
    private static BattleMapManager Board => Skirmish.Board;

    [Fact]
    public void The_stronger_team_wins_and_the_end_of_the_round_is_reported_once()
    {
        var skirmish = new Skirmish();
        var (cleared, failed) = (0, 0);
        Board.OnClearStage = () => cleared++;
        Board.OnFailStage = _ => failed++;
        // Level 40 against level 1 makes the winner certain enough for exact numbers to be
        // expected.
        Meet(skirmish, [1, 2, 3, 12], [9, 10, 11, 15], blueLevel: 40);

        FightOut(skirmish);

        Assert.Equal((BattleState.Clear, 1, 0), (Board.BattleState, cleared, failed));
        Assert.Equal(4, Board.KillMonsterCount);
        // Only living heroes are added up, so the sum reaches 4 only if each hero that killed an
        // enemy has survived.
        Assert.Equal(4, Board.GetAlivePlayersSameTeam(TeamType.Blue).Sum(hero => Board.GetKillCount(hero.Id)));
        Assert.All(Board.GetDamageInfo().Values, damage => Assert.True(damage > 0));
    }

    /// <summary>Dodges, critical hits and paths must be the same in both fights.</summary>
    [Fact]
    public void The_same_random_seed_produces_the_same_fight()
    {
        // Each call builds a new fight, so this also fails if the first fight leaves something
        // behind that influences the second. The comparison with another seed shows that the
        // string really depends on the seed.
        Assert.Equal(Tell(7), Tell(7));
        Assert.NotEqual(Tell(7), Tell(8));
    }

    /// <summary>Most heroes cast their skills in these fights, and some units are thrown into the air.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    [InlineData(9)]
    public void Switching_off_sounds_and_visual_effects_does_not_change_the_course_of_a_fight(int seed) =>
        Assert.Equal(Tell(seed), Tell(seed, isPlain: true));

    [Fact]
    public void Preloading_fills_the_object_pool_with_projectiles_before_the_first_skill()
    {
        _ = new Skirmish();
        CodeHelper.PreLoadAssets(new SceneObject("copies"));
        // The count is taken after preloading. If the arrow had to be created anew instead of
        // being taken from the pool, the number of free objects wouldn't fall by one.
        var free = BattleObjectPool.Instance.FreeCount;

        BattleObjectPool.Instance.GetPoolObject("Assets/Prefabs/Battle/Projectile/Projectile_Arrow.prefab", active: true);

        Assert.Equal(free - 1, BattleObjectPool.Instance.FreeCount);
    }

    [Fact]
    public void A_healing_field_is_placed_under_the_most_wounded_ally()
    {
        var skirmish = new Skirmish();
        var (healer, hero, foe) = (skirmish.Add(20, TeamType.Blue, 1, 1), skirmish.Add(1, TeamType.Blue, 4, 3), skirmish.Add(1, TeamType.Red, 12, 6));
        Board.StartBattle();
        // The hero is the only blue unit that has lost HP. It stands away from the healer, so a
        // field placed under the caster would be noticed.
        hero.DecreaseHp(foe, 10);

        healer.GetSkills()[0].Cast();

        var ground = Board.ProjectileParent!.GetComponentInChildren<ProjectileHealGround>()!;
        Assert.Equal(hero.GetPosition(), ground.Object.Position);
    }

    [Theory]
    [InlineData(TeamType.Blue, 1)]
    [InlineData(TeamType.Red, -1)]
    public void Summoned_units_never_appear_behind_their_summoner(TeamType team, int forwards)
    {
        const int Summoner = 21;
        var skirmish = new Skirmish();
        var caster = skirmish.Add(Summoner, team, 6, 3);
        skirmish.Add(1, team.ChangeOpposite(), 6 + 5 * forwards, 3);
        Board.StartBattle();

        caster.GetSkills().OfType<SkillSummonCharacter>().Single().Cast();

        var helpers = Board.GetAlivePlayersSameTeam(team).FindAll(unit => unit != caster);
        // The values are distances along x from the summoner: the first helper stands one cell
        // ahead and the second in the same column. Multiplying by `forwards` mirrors the
        // expectation for red, which faces the other way.
        Assert.Equal([forwards, 0], helpers.ConvertAll(unit => unit.GetPosition().X - caster.GetPosition().X));
    }

    /// <summary>Every hero takes part, because charges, teleports, throws and summons all change which cells are occupied.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(14)]
    [InlineData(22)]
    public void Dead_units_never_occupy_cells_of_the_board(int seed)
    {
        var skirmish = new Skirmish(seed);
        var heroes = Skirmish.Heroes;
        new Random(seed).Shuffle(heroes);
        Meet(skirmish, heroes[..12], heroes[12..], redLevel: 1);

        FightOut(skirmish, CheckCells);

        // `FightOut` also returns when its time limit is reached, so this is what detects a fight
        // that got stuck.
        Assert.NotEqual(BattleState.Battle, Board.BattleState);
    }

    /// <summary>Stuns, freezes, throws and fear can interrupt walks, charges and each other.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(28)]
    public void Units_under_crowd_control_stay_on_the_ground_in_their_own_cells(int seed)
    {
        var skirmish = new Skirmish(seed);
        // A separate generator chooses the teams and the effects. It takes the same seed as the
        // fight, so a failure can be repeated.
        var chance = new Random(seed);
        var heroes = Skirmish.Heroes;
        chance.Shuffle(heroes);
        Meet(skirmish, heroes[..10], heroes[10..20], blueLevel: 20, redLevel: 20);

        FightOut(skirmish, () =>
        {
            // An effect is applied in about one of 20 steps. It comes before the checks, so that
            // they also see the moment right after an interruption.
            if (chance.Next(20) == 0) Control(Board.GetAlivePlayers(), chance);
            CheckCells();
            Assert.All(Board.GetAlivePlayers(), CheckStance);
        });
    }

    /// <summary>The skeleton of a spinning unit changes its direction many times per second, which must not affect the attacks.</summary>
    [Fact]
    public void A_spinning_unit_attacks_equally_often_at_every_frame_rate()
    {
        var blows = Count(1 / 60f);
        // Without this check, two runs without any attack would count as equal.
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
    public void A_unit_that_stops_spinning_after_the_round_has_ended_stays_idle()
    {
        var skirmish = new Skirmish();
        var hero = AddSpinning(skirmish);
        skirmish.Run(1);
        Board.ReadyToBattle();
        // The order matters: the unit is already idle when its spinning effect is removed, and the
        // end of that effect must not send it back to looking for targets.
        hero.ChangeState(IdleState.Instance);
        hero.RemoveAllStatusEffect();
        Assert.IsType<IdleState>(hero.GetCurrentState());
    }

    /// <summary>Returns the positions and the HP of all surviving units after 12 seconds of fighting.</summary>
    /// <param name="isPlain">Whether sounds and visual effects are switched off.</param>
    private static string Tell(int seed, bool isPlain = false)
    {
        var skirmish = new Skirmish(seed);
        // Both settings are written on each call, because the store is shared and a plain fight
        // would otherwise silence the next one.
        var device = ClientLocalDataStore.Instance;
        (device.EffectVolume, device.SkillEffectVisible) = (isPlain ? 0 : 1, !isPlain);
        Meet(skirmish, Skirmish.Heroes[..12], Skirmish.Heroes[12..]);
        for (var i = 0; i < 4; i++)
        {
            // Full mana before each of the four runs of 3 seconds lets units cast skills several
            // times within the 12 seconds.
            foreach (var unit in Board.GetAlivePlayers()) unit.IncreaseFullMp();
            skirmish.Run(3);
        }

        // The numbers are not rounded and the units keep the board's order, so even a tiny
        // deviation changes the string.
        return string.Join(' ', Board.GetAlivePlayers().Select(static unit => $"{unit.Id}:{unit.GetPosition()}:{unit.GetHpRate()}"));
    }

    /// <summary>
    /// Starts a battle between two neighbouring copies of the same hero and makes the blue one
    /// spin. The assertion stops the test early if the skill no longer causes the effect on which
    /// the callers depend.
    /// </summary>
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

    /// <summary>
    /// Applies a random status effect to a random unit, with an enemy as its source. The list must
    /// not be empty. The upper bound of `Next` is exclusive, so the IDs run from 101 to 109.
    /// </summary>
    private static void Control(List<BattlePlayer> units, Random chance)
    {
        var target = units[chance.Next(units.Count)];
        target.ApplyStatusEffect(units.Find(unit => unit.TeamType != target.TeamType), 0, chance.Next(101, 110), 0);
    }

    /// <summary>
    /// A skeleton may be above the ground only while its unit is being thrown. In the listed states
    /// the unit must also hold its last cell; a unit without such a cell fails too, because null is
    /// not the unit.
    /// </summary>
    private static void CheckStance(BattlePlayer unit)
    {
        var state = unit.GetCurrentState();
        if (state is not KnockbackJumpState)
            Assert.Equal(0, unit.GetAnimController().AnimationInfo!.front!.GetComponent<SkeletonRenderer>()!.Height);
        if (state is AttackTargetState or SkillCastState or StunState or FreezingState or CakeState)
            Assert.Same(unit, unit.LastOccupiedNode?.occupied);
    }

    /// <summary>
    /// Fills columns of six, leaving one column free between them; blue starts at the left edge and
    /// red at the right. The division drops the remainder, so the unit with index 7 gets 7 / 6 * 2
    /// = 2 and 7 % 6 = 1: cell 2,1 for blue and 11,1 for red. The battle starts only when both
    /// teams are complete.
    /// </summary>
    private static void Meet(Skirmish skirmish, int[] blue, int[] red, int blueLevel = 1, int redLevel = 1)
    {
        for (var i = 0; i < blue.Length; i++) skirmish.Add(blue[i], TeamType.Blue, i / 6 * 2, i % 6, blueLevel);
        for (var i = 0; i < red.Length; i++) skirmish.Add(red[i], TeamType.Red, 13 - i / 6 * 2, i % 6, redLevel);
        Board.StartBattle();
    }

    /// <summary>
    /// Stops after 120 seconds of game time without reporting it, so callers have to check the
    /// outcome themselves. The check also runs after the step that ends the round.
    /// </summary>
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
            // Occupation and walkability are two views of the same fact. If they differed, paths
            // would lead through units or avoid empty cells.
            Assert.Equal(cell.occupied == null, cell.node.IsWalkable);
            if (cell.occupied is { } unit) Assert.True(unit.IsValid(), $"A dead {unit.GetCharacterId()} holds {cell.node}.");
        }

        var fighting = Board.GetAlivePlayers().FindAll(unit => unit.GetCurrentState() is AttackTargetState);
        // Neighbouring cells are one unit apart, so an attacker further than 0.75 from its cell
        // would be fighting from a place it doesn't hold.
        Assert.All(fighting, unit => Assert.True(Vector3.Distance(unit.GetPosition(), unit.LastOccupiedNode!.pos) < 0.75f));
    }

    /// <summary>
    /// Above the head, the mark would cover the hero in the row behind and seem to belong to that hero. Higher on the chest, it would hide the eyes.
    /// </summary>
    [Fact]
    public void The_mark_for_heroes_that_can_merge_is_drawn_on_the_hero_itself()
    {
        var skirmish = new Skirmish();
        var hero = skirmish.Add(1, TeamType.Blue, 1, 1);
        hero.PlayUpgradableVisualEffect();
        skirmish.Step();
        var marks = hero.Object.GetComponentsInChildren<VisualEffect>().Where(effect => effect.ResourcePath.Contains(hero.upgradableEffectName))
            .SelectMany(effect => effect.Object.GetComponentsInChildren<ParticleSystem>()).ToList();
        // `Assert.All` accepts an empty list, so a mark that wasn't found would otherwise go
        // unnoticed.
        Assert.NotEmpty(marks);
        Assert.All(marks, mark => Assert.InRange(mark.Object.Position.Y - hero.Object.Position.Y, -0.3f, 0.07f));
    }

    /// <summary>Icons that didn't move with the unit would cover its chest and feet while the unit is still above its cell.</summary>
    [Fact]
    public void Grade_and_item_icons_follow_a_unit_while_it_drops_onto_its_cell()
    {
        var skirmish = new Skirmish();
        var brow = skirmish.Add(1, TeamType.Blue, 1, 1).browPos;
        // The height is read right after the unit is added, while it still hangs above its cell.
        // The extra 0.1 seconds make sure that the drop of 0.5 has ended.
        var above = brow.Position.Y;
        skirmish.Run(Gesture.Drop.Seconds + 0.1f);
        Assert.Equal(0.5f, above - brow.Position.Y, 0.01f);
    }

    /// <summary>An icon in front of the head would hide an eye when the unit turns round to an enemy behind it.</summary>
    [Theory]
    [InlineData(TeamType.Blue)]
    [InlineData(TeamType.Red)]
    public void Item_icons_are_shown_behind_the_head_of_their_unit_during_a_fight(TeamType team)
    {
        var skirmish = new Skirmish();
        var unit = skirmish.Add(4, team, 3, 3);
        var bar = skirmish.World.Scenes.FindComponent<UIPlayerHPBar>()!;
        Board.SetForceBattleState(BattleState.Battle);
        foreach (var way in new[] { 1, -1, 1 })
        {
            unit.ChangeAnim(new Vector3(way, 0, 0), "run");
            AssertBehind(way);
            // This direction has no x component, so the unit must keep facing the way it did
            // before, and the icons must stay on the same side.
            unit.ChangeAnim(Vector3.UnitY, "run");
            AssertBehind(way);
        }

        void AssertBehind(int way)
        {
            // The world isn't stepped in this test, so the bar has to be updated by hand before
            // its position is read.
            bar.LateStep();
            Assert.Equal(-way, MathF.Sign(bar.itemGrid.Object.Rect!.AnchoredPosition.X));
        }
    }

    /// <summary>HP bars are placed low to keep the faces in the row behind visible, but they must not cover their own unit's eyes.</summary>
    [Fact]
    public void HP_bars_never_cover_the_eyes_of_their_own_unit()
    {
        // The distance that a bar reaches below its anchor, multiplied by each hero's `HpBarRate`.
        // At a rate of 1, the anchor must be more than 0.11 above the brow.
        const float BarBelow = 0.11f;
        // One step lasts as long as the whole drop, which keeps the loop over all characters
        // short. Clearing the fight after each one frees cell 3,3 for the next.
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
