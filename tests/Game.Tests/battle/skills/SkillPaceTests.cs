using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>Checks that skills hit and heal equally often at every frame rate and at every game speed.</summary>
public class SkillPaceTests
{
    /// <summary>Seconds without a hit or heal after which a skill counts as finished. Repeated effects act at least once per second.</summary>
    /// <remarks>Hits after a longer pause aren't counted, such as those of a second skill.</remarks>
    private const float Quiet = 1.4f;

    /// <summary>
    /// The tested time scales, for frames of 1/60 s. They simulate 60, 30 and 144 frames per second at the slowest game speed, 60 frames per second
    /// at the other speeds, and 30 at the fastest one.
    /// </summary>
    private static readonly float[] Paces = [1.25f, 2.5f, 1.25f * 60 / 144, 1.5f, 1.7f, 2, 4];

    private readonly Skirmish battle = new();

    [Fact]
    public void Every_skill_hits_equally_often_at_every_frame_rate_and_game_speed()
    {
        var acts = SkillTableTests.AllIds.ToDictionary(static id => id, id => Paces.Select(pace => Cast(id, pace)).ToArray());
        Assert.Contains(acts, static skill => skill.Value[0] > 1);
        acts.Where(static skill => skill.Value.Distinct().Count() > 1).Select(static skill => $"{skill.Key}: {string.Join(", ", skill.Value)}").MustBeNone();
    }

    /// <summary>Casts the skill once among units that stand close together and can't die. Returns how often the skill has hit or healed.</summary>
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
        owner.ChangeMpFull(); // Without full mana, IsReady doesn't look for targets.
        skill.IsReady();
        battle.World.Clock.TimeScale = pace;
        owner.CastSkill(skillId);
        skill.IsPreviousUse = true; // Prevents a second cast.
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
