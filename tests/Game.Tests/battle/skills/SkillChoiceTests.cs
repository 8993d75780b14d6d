/*
 * Puts a hero on a small board, gives him a skill and checks which unit the skill picks or where
 * the hero ends up. Each test builds its own Skirmish. In the first two, the tested skill replaces
 * the hero's own through ClearSkill and SetOpenSkill, and IsReady then fills the targets that
 * GetSingleTarget returns. The tests of duplication and healing read the targets without calling
 * IsReady.
 */
using System.Numerics;
using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>Checks that a skill chooses the target that its text names, such as "the weakest enemy".</summary>
public class SkillChoiceTests
{
    /// <summary>
    /// The other units on the board, each with the fraction of HP that it has left. Allies stand behind the hero, enemies in front of him, and the
    /// last enemy is the farthest.
    /// </summary>
    private static readonly (TeamType Team, int X, int Z, float Health)[] Others =
    [
        (TeamType.Blue, 4, 2, 0.6f), (TeamType.Blue, 4, 4, 0.3f), (TeamType.Blue, 3, 3, 0.8f),
        (TeamType.Red, 6, 3, 0.5f), (TeamType.Red, 7, 2, 0.9f), (TeamType.Red, 7, 4, 0.2f), (TeamType.Red, 12, 3, 0.7f),
    ];

    [Theory]
    [InlineData(801, TeamType.Red, 0.2f)] // The weakest enemy.
    [InlineData(1601, TeamType.Red, 0.9f)] // The healthiest enemy.
    [InlineData(1901, TeamType.Blue, 0.3f)] // The most wounded ally.
    [InlineData(2001, TeamType.Blue, 0.3f)]
    [InlineData(2102, TeamType.Blue, 0.3f)]
    [InlineData(10201, TeamType.Blue, 0.3f)]
    public void A_skill_targets_the_unit_that_its_description_names(int skillId, TeamType team, float health)
    {
        var battle = new Skirmish();
        var owner = battle.Add(4, TeamType.Blue, 5, 3);
        foreach (var other in Others)
        {
            var unit = battle.Add(1, other.Team, other.X, other.Z);
            unit.Status.Hp = unit.Status.MaxHp * other.Health;
        }

        Skirmish.Board.StartBattle();
        owner.ClearSkill();
        owner.SetOpenSkill([skillId], 0);
        // IsReady looks for targets only when the mana is full, so this must come before it.
        owner.ChangeMpFull();
        var skill = owner.GetSkills().Single();
        skill.IsReady(); // Also finds the targets.
        var chosen = skill.GetSingleTarget()!;
        // Each unit in Others has a different fraction, so team and fraction identify the chosen
        // one. Rounding removes the float error of multiplying by the maximum and dividing again.
        // Skill 801 must return red and 0.2, although the enemy with 0.5 stands nearer.
        Assert.Equal((team, health), (chosen.TeamType, MathF.Round(chosen.GetHpRate(), 1)));
    }

    [Fact]
    public void A_unit_returns_to_its_position_after_a_thrust_skill()
    {
        const int Thrust = 2301;
        var battle = new Skirmish();
        var owner = battle.Add(SkillTableTests.OwnerOf(Thrust), TeamType.Blue, 3, 3);
        battle.Add(1, TeamType.Red, 9, 3).Status.MaxHp *= 1000;
        Skirmish.Board.StartBattle();
        for (var frame = 0; frame < 100 && owner.GetAttackTarget() == null; frame++) battle.Step();
        owner.ClearSkill();
        owner.SetOpenSkill([Thrust], 0);
        owner.ChangeMpFull();
        owner.GetSkills().Single().IsReady(); // Also finds the targets.
        // Distances count from where the hero stands when the cast begins, because he may have
        // walked while looking for a target.
        var (start, farthest, last) = (owner.GetPosition(), 0f, 0f);
        owner.CastSkill(Thrust);
        // Stops early once the hero has been at least 2 away and is back within 0.2, at the latest
        // after 4 seconds of game time. Both distances start at 0, so without the check of
        // farthest the loop would end before its first step.
        for (var end = battle.World.Clock.Time + 4; battle.World.Clock.Time < end && (farthest < 2 || last > 0.2f);)
        {
            battle.Step();
            last = Vector3.Distance(start, owner.GetPosition());
            farthest = Math.Max(farthest, last);
        }

        Assert.True(farthest > 2 && last < 0.2f, $"{farthest} cells away, {last} at the end");
    }

    [Fact]
    public void The_duplication_skill_copies_the_allied_hero_with_the_highest_grade()
    {
        const int Folding = 50006;
        var battle = new Skirmish();
        var owner = battle.Add(1, TeamType.Blue, 2, 1);
        // The highest allied grade is neither the first nor the last one added, and the enemy has
        // a higher one still, so neither the order nor the grade alone leads to hero 3.
        battle.Add(2, TeamType.Blue, 2, 2, battleGrade: 2);
        battle.Add(3, TeamType.Blue, 2, 3, battleGrade: 4);
        battle.Add(4, TeamType.Blue, 2, 4, battleGrade: 3);
        battle.Add(5, TeamType.Red, 12, 3, battleGrade: 5);
        owner.SetOpenSkill([Folding], 0);
        Assert.Equal(3, owner.GetSkills().Find(static skill => skill.GetSkillId() == Folding)!.GetSingleTarget()!.GetCharacterId());
    }

    [Fact]
    public void A_skill_that_heals_several_allies_chooses_the_most_wounded()
    {
        var battle = new Skirmish();
        var owner = battle.Add(19, TeamType.Blue, 5, 3);
        foreach (var (i, health) in new[] { 0.9f, 0.4f, 0.7f, 0.2f, 0.8f }.Index())
        {
            var unit = battle.Add(1, TeamType.Blue, 3 + i % 2, 1 + i);
            unit.Status.Hp = unit.Status.MaxHp * health;
        }

        battle.Add(1, TeamType.Red, 12, 3);
        Skirmish.Board.StartBattle();
        // The order counts too: the most wounded comes first, and the allies with 0.8 and 0.9 are
        // left out.
        Assert.Equal([0.2f, 0.4f, 0.7f], owner.GetSkills()[0].GetMultiTargets().Select(static unit => MathF.Round(unit.GetHpRate(), 1)));
    }
}
