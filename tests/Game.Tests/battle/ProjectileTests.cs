/*
 * Fires projectiles in a small arena and checks whom they hit, how often, and when they go back to
 * the pool. The constructor starts a battle with a hero, an ally and an enemy. Single tests build
 * a shot with Fire, adjust it through a callback, let the arena run and read the counters from
 * CountHits. The test over the game tables uses Hits and Launch instead, which build the shot from
 * a skill row. KindOf borrows a pooled projectile to look at its class or to set a flag on it.
 */
using System.Numerics;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.Projectiles;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class ProjectileTests
{
    private readonly BattleArena arena = new();
    private readonly BattlePlayer hero;
    private readonly BattlePlayer friend;
    private readonly BattlePlayer foe;

    public ProjectileTests()
    {
        BattleArena.Board.StartBattle();
        // The hero and the foe stand in the same row, four cells apart, so a shot along the row
        // passes the cells between them. The tests choose the cells of further units relative to
        // these.
        hero = arena.AddDummy(TeamType.Blue, 3, 3, 12);
        friend = arena.AddDummy(TeamType.Blue, 4, 5, 2);
        foe = arena.AddDummy(TeamType.Red, 7, 3, 2);
    }

    /// <summary>Fires each projectile as skills and normal attacks do, and checks that it hits its target.</summary>
    [Fact]
    public void Every_projectile_in_the_game_tables_hits_its_target()
    {
        var store = ClientDataStore.Instance;
        var shots = new List<(string Name, ClientSkillData Row)>();
        foreach (var row in Enumerable.Range(1, 99999).Select(store.GetSkillData).OfType<ClientSkillData>())
        {
            // One row can add two shots, because its second projectile is tested separately with
            // the same row.
            if (row.ProjectileName.Length > 0) shots.Add((row.ProjectileName, row));
            if (row.SecondProjectileName.Length > 0) shots.Add((row.SecondProjectileName, row));
        }

        // Normal attacks are listed without a skill row, so they share this one, which aims at
        // enemies.
        var plain = new ClientSkillData { ProjectileTargetType = "Enemy", Power = 1 };
        foreach (var unit in Enumerable.Range(1, 99999).Select(store.GetCharacterData).OfType<ClientCharacterData>())
            if (unit.NormalProjectile.Length > 0) shots.Add((unit.NormalProjectile, plain));
        // Without this check, tables that failed to load would leave nothing to fire and the test
        // would pass.
        Assert.True(shots.Select(shot => shot.Name).Distinct().Count() > 12);
        shots.Where(shot => !Hits(shot.Name, shot.Row)).Select(shot => $"{shot.Name} of skill {shot.Row.Id}").Distinct().MustBeNone();
    }

    [Fact]
    public void A_homing_projectile_hits_only_its_target()
    {
        // This unit stands between the hero and the foe. The homing arrow must pass it, giving 0
        // and 1. The second arrow has no target to follow and stops at this unit, so the counts
        // become 1 and 1.
        var between = arena.AddDummy(TeamType.Red, 5, 3);
        var hits = CountHits(between, foe);
        Fire("Projectile_Arrow", (ref property) => property.followTarget = foe);
        arena.Run(1);
        Assert.Equal([0, 1], hits);
        Fire("Projectile_Arrow");
        arena.Run(1);
        Assert.Equal([1, 1], hits);
    }

    /// <summary>The boomerang hits on the way out and on the way back, until its thrower catches it.</summary>
    [Fact]
    public void A_boomerang_hits_twice_and_returns_to_its_thrower()
    {
        var hits = CountHits(foe);
        var boomerang = Fire("Projectile_Returner");
        arena.Run(1);
        // After the first run the boomerang must still be in flight. Only the second run brings it
        // back to the pool, with two hits in total.
        Assert.False(boomerang.IsReturnedPool);
        arena.Run(1);
        Assert.True(boomerang.IsReturnedPool);
        Assert.Equal([2], hits);
    }

    [Fact]
    public void A_circling_boomerang_flies_a_full_circle_every_time_it_is_thrown()
    {
        var hits = CountHits(foe);
        var (start, goal) = (hero.GetFirePos(), foe.GetPosition());
        // The counter isn't reset between throws, so it must read 1 and then 2. State left over
        // from the first throw would show up in the second.
        for (var i = 1; i <= 2; i++)
        {
            // The centre lies halfway between start and goal and the radius is half their
            // distance, so the circle passes through both. A distance of 4 gives a radius of 2.
            Fire("Projectile_Circler", (ref property) => (property.damageTarget, property.centerPoint, property.radius, property.direction) =
                (foe, (start + goal) / 2, Vector3.Distance(start, goal) / 2, 1));
            arena.Run(4);
            Assert.Equal([i], hits);
        }
    }

    [Fact]
    public void Lightning_jumps_between_nearby_enemies()
    {
        var second = arena.AddDummy(TeamType.Red, 8, 4);
        var far = arena.AddDummy(TeamType.Red, 13, 0);
        var hits = CountHits(foe, second, far);
        // A chain count of 3 allows three jumps after the first hit, which makes four hits, shared
        // equally by the two close enemies. The far one gets none.
        var lightning = Fire("Projectile_Lightning", (ref property) => (property.maxChainCount, property.projectileReflectDamageReduceRate) = (3, 0.5f));
        arena.Run(2);
        Assert.Equal([2, 2, 0], hits);
        Assert.True(lightning.IsReturnedPool);
    }

    [Fact]
    public void A_projectile_bounces_between_enemies_as_often_as_its_limit_allows()
    {
        var second = arena.AddDummy(TeamType.Red, 8, 5);
        var hits = CountHits(foe, second);
        // A reflect count of 2 gives three hits: the first one and two bounces. The foe takes two
        // of them and its neighbour one.
        var spear = Fire("Projectile_Spear", (ref property) =>
            (property.projectileReflectCount, property.projectileReflectRadius, property.projectileReflectDamageReduceRate) = (2, 4, 0.5f));
        arena.Run(1.5f);
        Assert.Equal([2, 1], hits);
        Assert.True(spear.IsReturnedPool);
    }

    [Fact]
    public void Burning_ground_deals_damage_only_for_its_duration()
    {
        var hits = CountHits(foe);
        // A duration of 2 gives 4 ticks. A duration of 0 doesn't mean that nothing burns: the
        // ground then ticks 8 times. The run of 5 outlasts both cases.
        foreach (var (duration, ticks) in new[] { (2f, 4), (0, 8) })
        {
            hits[0] = 0;
            var ground = Fire("Projectile_Fire_Ground", (ref property) => (property.firePos, property.duration) = (foe.GetPosition(), duration));
            arena.Run(5);
            Assert.Equal([ticks], hits);
            Assert.True(ground.IsReturnedPool);
        }
    }

    [Fact]
    public void Burning_ground_also_sets_fire_to_enemies_that_enter_it_later()
    {
        // The fire starts 4 units away from the foe, so the foe has no effect until it is moved
        // there. The shot is marked as a second projectile, and the effect is looked up in the
        // row's list for second projectiles.
        var (row, place) = (ClientDataStore.Instance.GetSkillData(20301)!, foe.GetPosition() + new Vector3(4, 0, 0));
        Fire("Projectile_Fire_Ground", (ref property) => (property.firePos, property.skillData, property.isSecondProjectile) = (place, row, true));
        arena.Run(1);
        Assert.False(Has(foe, row.SecondProjectileStatusEffectList[0]));
        foe.Object.Position = place;
        arena.Run(1);
        Assert.True(Has(foe, row.SecondProjectileStatusEffectList[0]));
    }

    [Fact]
    public void Units_are_affected_by_an_aura_only_while_they_stand_in_it()
    {
        var row = ClientDataStore.Instance.GetSkillData(60001)!;
        var property = ProjectileFactory.Instance.CreateProjectileProperty(row, hero);
        property.firePos = friend.GetPosition();
        var aura = ProjectileFactory.Instance.Create(property);
        arena.Run(0.1f);
        Assert.True(Has(friend, row.ProjectileStatusEffectList[0]));
        friend.Object.Position += new Vector3(5, 0, 0);
        arena.Run(0.1f);
        Assert.False(Has(friend, row.ProjectileStatusEffectList[0]));
        friend.Object.Position = aura.Object.Position;
        arena.Run(0.1f);
        // The friend is inside the aura when it is destroyed. The arena doesn't run again before
        // the check, so destroying the aura must remove the effect at once.
        aura.Destroy();
        Assert.False(Has(friend, row.ProjectileStatusEffectList[0]));
    }

    /// <summary>The status effects go to the caster's current target first, even if the skill states 0 targets.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void An_explosion_hits_all_enemies_in_range_but_applies_status_effects_to_only_some_of_them(int count, bool isNextReached)
    {
        BattlePlayer[] foes = [foe, arena.AddDummy(TeamType.Red, 8, 4), arena.AddDummy(TeamType.Red, 8, 2)];
        var hits = CountHits(foes);
        hero.ChangeState(AttackTargetState.Instance);
        hero.ForceAttackTarget(foes[2]);
        // KindOf has already put the object back into the pool. The flag reaches the explosion
        // below because the pool hands the same object out again.
        KindOf("Projectile_Blast").isMultiDamageTarget = true;
        var row = new ClientSkillData { Id = 1, ProjectileTargetType = "Enemy", TargetCount = count, ProjectileStatusEffectIds = "107" };
        Fire("Projectile_Blast", (ref property) => (property.firePos, property.skillData) = (foe.GetPosition(), row));
        // The arena hasn't run since the shot, so the explosion must deal its damage while it is
        // being created.
        Assert.Equal([1, 1, 1], hits);
        // The hero targets foes[2], which gets the effect in each case. A count of 0 acts like 1,
        // and a count of 2 adds foes[0]. The middle enemy is only damaged.
        Assert.Equal([isNextReached, false, true], foes.Select(unit => Has(unit, 107)));
    }

    /// <summary>
    /// Action can't declare a ref parameter, and the lambdas must edit the caller's own property
    /// rather than a copy.
    /// </summary>
    private delegate void Change(ref ProjectileProperty property);

    /// <summary>
    /// Builds a weak shot from the hero towards the foe. The callback runs after the defaults are
    /// set, so whatever it assigns wins.
    /// </summary>
    private Projectile Fire(string name, Change? change = null)
    {
        var property = new ProjectileProperty
        {
            prefabName = name, owner = hero, teamType = hero.TeamType, projectileTargetType = ProjectileTargetType.Enemy, power = 0.1f,
            firePos = hero.GetFirePos(), moveDir = CodeHelper.GetDirection(hero.GetFirePos(), foe.GetEffectPos()),
        };
        change?.Invoke(ref property);
        return ProjectileFactory.Instance.Create(property);
    }

    /// <summary>
    /// Returns a live array: the handlers keep counting after the method returns, so callers read
    /// it after each run. Healing isn't counted. The high HP keeps units alive through repeated
    /// hits.
    /// </summary>
    private static int[] CountHits(params BattlePlayer[] units)
    {
        var hits = new int[units.Length];
        for (var i = 0; i < units.Length; i++)
        {
            // All handlers would share the loop variable itself. By the time they run, it would
            // equal the array length and the index would be out of range.
            var at = i;
            units[i].SetStatusValue(CharacterStatusType.MaxHp, 1e6f);
            units[i].SetStatusValue(CharacterStatusType.HP, 1e5f);
            units[i].onChangeHp += (change, _) => hits[at] += change < 0 ? 1 : 0;
        }

        return hits;
    }

    private bool Hits(string name, ClientSkillData row)
    {
        var isForAllies = row.EProjectileTargetType == ProjectileTargetType.Ally;
        var target = isForAllies ? friend : foe;
        target.SetStatusValue(CharacterStatusType.MaxHp, 1e6f);
        // HP is a tenth of the maximum, which leaves room for healing to register as well as
        // damage.
        target.SetStatusValue(CharacterStatusType.HP, 1e5f);
        // Remove the effects of earlier projectiles, such as poison, because their damage would count as a hit.
        target.RemoveAllStatusEffect();
        var isHit = false;
        target.onChangeHp += Note;
        Launch(name, row, target);
        arena.Run(0.9f);
        target.onChangeHp -= Note;
        // A projectile for allies may only apply a status effect and never change HP, so having
        // one of its effects also counts as a hit.
        isHit |= isForAllies && row.ProjectileStatusEffectList.Exists(id => Has(target, id));
        // Projectiles that are still active would otherwise act on the target during the next
        // shot.
        BattleObjectPool.Instance.ReturnAllObject();
        return isHit;

        void Note(int change, float rate) => isHit |= isForAllies ? change > 0 : change < 0;
    }

    /// <summary>Fires a projectile. Straight projectiles and lightning start at the weapon, all others at the target.</summary>
    private void Launch(string name, ClientSkillData row, BattlePlayer target)
    {
        var property = ProjectileFactory.Instance.CreateProjectileProperty(row, hero);
        // KindOf gives the projectile back before the factory asks for one, so this lookup doesn't
        // keep an object out of the pool.
        var isShot = KindOf(name) is ProjectileStraight or ProjectileChainLightening;
        property.prefabName = name;
        property.firePos = isShot ? hero.GetFirePos() : target.GetPosition();
        property.moveDir = CodeHelper.GetDirection(hero.GetFirePos(), target.GetEffectPos());
        (property.damageTarget, property.centerPoint, property.radius, property.direction) = (target, property.firePos, 0.1f, 1);
        ProjectileFactory.Instance.Create(property);
    }

    /// <summary>
    /// The result is already back in the pool, so use it only to read its class or to set a flag
    /// before the next borrow. An unknown name throws, because the pool yields null.
    /// </summary>
    private static Projectile KindOf(string name)
    {
        var one = BattleObjectPool.Instance.GetPoolObject($"Assets/Prefabs/Battle/Projectile/{name}.prefab",
            active: false)!.GetComponent<Projectile>()!;
        one.ReturnObject();
        return one;
    }

    /// <summary>
    /// Compares by effect type and not by id, so an active effect from another row of the same type
    /// counts too.
    /// </summary>
    private static bool Has(BattlePlayer unit, int statusEffectId) =>
        unit.HasAliveStatusEffect(ClientDataStore.Instance.GetStatusEffectData(statusEffectId)!.GetEffectType());
}
