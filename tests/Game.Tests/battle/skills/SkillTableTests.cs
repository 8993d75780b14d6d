/*
 * Casts each skill listed in Skill.csv in a small battle and compares what appears with what its
 * table row promises. Expect turns the row into a set of strings, and Look describes the current
 * battle in strings of the same form. Cast removes the second from the first after each step,
 * until nothing is missing or 400 steps have passed. AllIds and OwnerOf also serve other skill
 * tests.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

/// <summary>
/// Expect and Look must write the same strings, such as "effect 184" or "6 units". A change in the
/// wording of one needs the same change in the other.
/// </summary>
public class SkillTableTests
{
    /// <summary>
    /// Reads the ids straight from the file: the header and empty lines are skipped, and a line
    /// that begins with "801|" gives 801.
    /// </summary>
    internal static List<int> AllIds { get; } = [.. File.ReadLines(Path.Combine(ContentFolders.Find()[0], "Assets/DesignData/CSV/Skill.csv"))
        .Skip(1).Where(static line => line.Length > 0).Select(static line => int.Parse(line.Split('|')[0]))];

    /// <summary>
    /// Casts each skill of the game tables at two levels in a running battle, and checks that all projectiles, status effects and units named in its
    /// table row appear.
    /// </summary>
    [Fact]
    public void Every_skill_creates_all_objects_and_effects_listed_in_its_table_row()
    {
        // With no ids there would be no faults either, and the test would pass without casting
        // anything.
        Assert.NotEmpty(AllIds);
        var faults = AllIds.SelectMany(id => Cast(id, 0)).Concat(AllIds.SelectMany(id => Cast(id, 5))).ToList();
        faults.MustBeNone();
    }

    [Fact]
    public void Every_skill_type_has_a_class_that_implements_it() =>
        Assert.All(Enum.GetValues<SkillType>(), static kind => Assert.True(SkillFactory.Knows(kind), $"{kind}"));

    /// <summary>Returns the id of the hero or monster that has the skill, or that of any hero for other skills, such as those of pets.</summary>
    internal static int OwnerOf(int skillId) =>
        ClientDataStore.Instance.GetCharacterDataAll().FirstOrDefault(hero => hero.GetOpenSkillIds().Contains(skillId))?.Id ?? 4;

    private static IEnumerable<string> Cast(int skillId, int level)
    {
        var battle = new Skirmish();
        var owner = battle.Add(OwnerOf(skillId), TeamType.Blue, 5, 3);
        battle.Add(1, TeamType.Blue, 4, 2);
        foreach (var z in new[] { 2, 3, 4 }) battle.Add(1, TeamType.Red, 7, z);
        foreach (var unit in Skirmish.Board.GetAlivePlayers())
        {
            // Nobody should die, because a death would falsify the number of units that Look
            // reports. The missing tenth of the HP leaves room for heals.
            unit.Status.MaxHp *= 100;
            unit.Status.Hp = unit.Status.MaxHp * 0.9f;
        }

        Skirmish.Board.StartBattle();
        for (var i = 0; i < 300 && owner.GetAttackTarget() == null; i++) battle.Step();
        owner.ClearSkill();
        owner.SetOpenSkill([skillId], level);
        owner.ChangeMpFull();
        var skill = owner.GetSkills().Single();
        skill.IsReady(); // Also finds the targets.
        owner.CastSkill(skillId);
        // The row is taken from the skill after its level was set, so the expectations are those
        // of that level.
        var missing = Expect(skill.SkillData).ToHashSet();
        for (var i = 0; i < 400 && missing.Count > 0; i++)
        {
            battle.Step();
            // What was seen once stays struck out, so the objects and effects needn't exist at the
            // same time.
            missing.ExceptWith(Look(battle));
        }

        return missing.Select(what => $"{skillId} at level {level}, {skill.SkillData.ESkillType}: no {what}");
    }

    private static IEnumerable<string> Look(Skirmish battle)
    {
        // Include hidden projectiles, because those fired at close range return to the pool at once.
        foreach (var projectile in battle.World.Scenes.FindComponents<Projectile>(includeHidden: true))
            yield return Path.GetFileNameWithoutExtension(projectile.ResourcePath);
        var units = Skirmish.Board.GetAlivePlayers();
        yield return $"{units.Count} units";
        foreach (var type in Enum.GetValues<StatusEffectType>())
            foreach (var unit in units)
                if (unit.GetAliveStatusEffect(type) is { } effect) yield return $"effect {effect.EffectData.Id}";
    }

    private static IEnumerable<string> Expect(ClientSkillData row)
    {
        if (row.ProjectileName.Length > 0) yield return row.ProjectileName;
        if (row.SecondProjectileName.Length > 0) yield return row.SecondProjectileName;
        List<int> effects =
            [.. row.StatusEffectList, .. row.SelfStatusEffectList, .. row.ProjectileStatusEffectList, .. row.SecondProjectileStatusEffectList];
        foreach (var id in effects) yield return $"effect {id}";
        // A second skill must show its own objects and effects too, and so must the one that
        // follows it. The chain ends at an id without a row.
        if (ClientDataStore.Instance.GetSkillData(row.SecondSkillId) is { } second)
            foreach (var expected in Expect(second)) yield return expected;
        // Five units are there from the start: the owner, one ally and three enemies. With a
        // SummonCount of 2, seven must be alive in the same step.
        if (row.ESkillType is SkillType.SummonCharacter) yield return $"{5 + row.SummonCount} units";
        if (row.ESkillType is SkillType.DuplicateCharacter) yield return "6 units";
    }
}
