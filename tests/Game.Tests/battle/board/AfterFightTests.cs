using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.Projectiles;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

/// <summary>Checks the units after the last hit of a fight, before the result banner appears.</summary>
public class AfterFightTests
{
    private readonly Skirmish battle = new();

    /// <summary>
    /// Each skill is interrupted at three different moments. In the battleground, winners keep their status effects, even one that makes them spin.
    /// </summary>
    [Theory]
    [InlineData(SceneType.Stage)]
    [InlineData(SceneType.BattleGround)]
    public void The_winning_units_cheer_even_if_the_fight_ends_while_they_cast_a_skill(SceneType mode)
    {
        var faults = new List<string>();
        foreach (var skill in SkillTableTests.AllIds)
            foreach (var moment in new[] { 0.3f, 0.7f, 1.3f })
                faults.AddRange(Win(mode, skill, moment).Select(fault => $"{skill} after {moment} s: {fault}"));
        faults.MustBeNone();
    }

    private List<string> Win(SceneType mode, int skill, float moment)
    {
        var board = Skirmish.Board;
        board.SetSceneType(mode);
        board.OnClearStage = () => board.EndFight(TeamType.Blue);
        var hero = battle.Add(SkillTableTests.OwnerOf(skill), TeamType.Blue, 5, 3);
        battle.Add(1, TeamType.Blue, 4, 2);
        battle.Add(1, TeamType.Red, 7, 3, level: 50);
        board.StartBattle();
        while (hero.GetAttackTarget() == null) battle.Step();
        hero.ClearSkill();
        hero.SetOpenSkill([skill], 0);
        hero.ChangeMpFull(); // Without full mana, IsReady doesn't look for targets.
        hero.GetSkills()[0].IsReady();
        hero.CastSkill(skill);
        battle.Run(moment);
        board.RemoveAllPlayers(TeamType.Red);
        battle.Run(1.5f); // An enemy in the air only dies when it lands.
        var faults = board.GetAlivePlayers().SelectMany(Look).Distinct().ToList();
        battle.Clear();
        return faults;
    }

    private static IEnumerable<string> Look(BattlePlayer winner)
    {
        if (winner.GetCurrentState() is not IdleState) yield return $"{winner.GetCurrentState()}";
        if (winner.GetAnimController().AnimationInfo!.front is not { Object.IsShown: true, AnimationName: "cheer" }) yield return "does not cheer";
        foreach (var left in winner.Object.GetComponentsInChildren<Projectile>()) yield return left.ResourcePath;
    }
}
