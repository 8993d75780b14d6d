using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>How often skills strike and heal does not depend on how many frames are drawn, nor on the speed that the player has chosen.</summary>
public class SkillPaceTests
{
    /// <summary>Seconds: the slowest effects act once a second.</summary>
    private const float Quiet = 1.4f;

    /// <summary>Game time against that of 60 frames a second: 60, 30 and 144 frames at the slowest speed, 60 at the others, 30 at the fastest.</summary>
    private static readonly float[] Paces = [1.25f, 2.5f, 1.25f * 60 / 144, 1.5f, 1.7f, 2, 4];

    private readonly Skirmish battle = new();

    [Fact]
    public void Every_skill_acts_as_often_at_every_pace()
    {
        var acts = SkillTableTests.AllIds.ToDictionary(static id => id, id => Paces.Select(pace => Cast(id, pace)).ToArray());
        Assert.Contains(acts, static skill => skill.Value[0] > 1);
        acts.Where(static skill => skill.Value.Distinct().Count() > 1).Select(static skill => $"{skill.Key}: {string.Join(", ", skill.Value)}").MustBeNone();
    }

    /// <summary>Gives the number of its blows and heals. All stand close together, and nobody falls.</summary>
    private int Cast(int skillId, float pace)
    {
        var owner = battle.Add(SkillTableTests.OwnerOf(skillId), TeamType.Blue, 5, 3);
        var friend = battle.Add(1, TeamType.Blue, 4, 2);
        foreach (var z in new[] { 2, 3, 4 }) battle.Add(1, TeamType.Red, 7, z);
        var acts = 0;
        foreach (var unit in Skirmish.Board.GetAlivePlayers())
        {
            unit.Status.MaxHp *= 1000;
            unit.Status.Hp = unit.Status.MaxHp * (unit == friend ? 0.4f : 0.5f);
        }

        friend.onChangeHp += (change, _) => acts += change > 0 ? 1 : 0;
        owner.onTargetHpChanged += (_, _) => acts += owner.HittingSkillId != 0 ? 1 : 0;
        battle.World.Clock.TimeScale = Paces[0];
        Skirmish.Board.StartBattle();
        while (owner.GetAttackTarget() == null) battle.Step();
        owner.ClearSkill();
        owner.SetOpenSkill([skillId], 0);
        var skill = owner.GetSkills().Single();
        skill.IsReady(); // finds the targets
        battle.World.Clock.TimeScale = pace;
        owner.CastSkill(skillId);
        skill.IsPreviousUse = true; // once is enough
        WaitForQuiet(() => acts);
        battle.Clear();
        return acts;
    }

    private void WaitForQuiet(Func<int> count)
    {
        var clock = battle.World.Clock;
        for (var (last, since) = (count(), clock.Time); clock.Time < since + Quiet;)
        {
            battle.Step();
            if (count() != last) (last, since) = (count(), clock.Time);
        }
    }
}
