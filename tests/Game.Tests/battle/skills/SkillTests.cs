/*
 * Tests the rules by which skills become ready, get cast, choose targets and use up their charges,
 * mostly with table rows written in the test. The constructor forces the battle state and adds one
 * unit, which owns the skills. Make and Own attach a skill to that unit and start it. Tests then
 * send it events, ask whether it is ready or move time forward with Tick. The order of automatic
 * casts is tested through a SkillController and a small loaded table.
 */
using Karvex.Battle;
using Karvex.Battle.Skills;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Data;

namespace Karvex.Tests.Battle;

public class SkillTests
{
    private readonly BattleStage stage = new();
    private readonly BattlePlayer owner;

    public SkillTests()
    {
        // No battle is started here, so the state is forced for the skills to act as in a running
        // one.
        BattleMapManager.Instance.SetForceBattleState(BattleState.Battle);
        owner = stage.AddUnit();
    }

    /// <summary>
    /// A KillEnemy value of "0" accepts any victim, while "1234" accepts only that one. The HP
    /// limit is inclusive: 0.3 casts the skill, but 0.31 doesn't. An event of another type has no
    /// effect, even if its number would fit.
    /// </summary>
    [Theory]
    [InlineData("KillEnemy", "0", SkillCastCondition.KillEnemy, 1234, true)]
    [InlineData("KillEnemy", "1234", SkillCastCondition.KillEnemy, 1234, true)]
    [InlineData("KillEnemy", "1234", SkillCastCondition.KillEnemy, 0, false)]
    [InlineData("BelowHpPercent", "0.3", SkillCastCondition.BelowHpPercent, 0.3f, true)]
    [InlineData("BelowHpPercent", "0.3", SkillCastCondition.BelowHpPercent, 0.31f, false)]
    [InlineData("BelowHpPercent", "0.3", SkillCastCondition.TargetHpBelowPercent, 0.1f, false)]
    [InlineData("TargetDamaged", "", SkillCastCondition.TargetDamaged, 0.9f, true)]
    public void A_battle_event_triggers_only_skills_whose_cast_condition_it_meets(
        string condition, string value, SkillCastCondition happened, float argument, bool isCast)
    {
        var skill = Make(new() { SkillCastCondition1 = condition, SkillCastConditionValue1 = value });
        skill.OnMessage(happened, argument);
        Assert.Equal(isCast, skill.IsUsedRound);
    }

    [Fact]
    public void A_higher_skill_level_changes_the_threshold_of_a_cast_condition_but_not_its_type()
    {
        var skill = Make(new() { SkillCastCondition1 = "BelowHpPercent", SkillCastConditionValue1 = "0.3", Power = 2, TargetCount = 3 });
        skill.SetSkillLevelData(new() { SkillCastCondition1 = "TargetHpBelowPercent", SkillCastConditionValue1 = "0.5" });
        // A rate of 0.5 meets the new limit but not the old one of 0.3, and the event still has
        // the old type.
        Assert.True(skill.CheckMessage(SkillCastCondition.BelowHpPercent, 0.5f));
        // The level data leaves both numbers at 0. That zero replaces the target count, but not
        // the power.
        Assert.Equal((2, 0), (skill.SkillData.Power, skill.SkillData.TargetCount));
    }

    /// <summary>
    /// KillEnemy and InAttackRangeCross block the skill only as the first condition, while
    /// InAttackRange also does so as the second. No other unit is on the stage that could meet a
    /// range condition.
    /// </summary>
    [Theory]
    [InlineData("None", "None", true)]
    [InlineData("KillEnemy", "None", false)]
    [InlineData("None", "KillEnemy", true)]
    [InlineData("None", "InAttackRangeCross", true)]
    [InlineData("InAttackRangeCross", "None", false)]
    [InlineData("None", "InAttackRange", false)]
    public void A_skill_is_ready_if_its_first_cast_condition_is_met_and_its_second_is_met_or_optional(string first, string second, bool isReady) =>
        Assert.Equal(isReady, Make(new() { SkillCastCondition1 = first, SkillCastCondition2 = second }).IsReady());

    [Fact]
    public void The_targets_of_a_skill_are_ordered_by_target_type_and_contain_no_duplicates()
    {
        var (first, second) = (stage.AddUnit(), stage.AddUnit());
        var skill = Make(new() { SkillTargetType = "Target@Owner@Target", TargetCount = 2 });
        skill.AddTargets([first, second]);
        // "Target" occurs twice in the type, but its units are listed once, at its first place and
        // so before the owner.
        Assert.Equal([first, second, owner], skill.GetSkillTargets());
        Assert.Equal([first, second], skill.GetMultiTargets());
    }

    [Fact]
    public void A_unit_casts_its_automatic_skills_in_turn()
    {
        var controller = new SkillController();
        TestTables.Load(("Skill.csv", """
            Id|IsAutoUseSkill|CoolDownTime
            5|1|0
            7|1|0
            9|0|0
            """));
        controller.CreateSkill(owner, [5, 5, 404], 0);
        Assert.Equal([5, 5], [Cast(), Cast()]);
        // CreateSkill adds to the skills that are already there and doesn't repeat them. Only 7 is
        // new here, so the casts alternate between 5 and 7.
        controller.CreateSkill(owner, [5, 7], 0);
        Assert.Equal([5, 7, 5, 7], [Cast(), Cast(), Cast(), Cast()]);

        // A skill that isn't automatic stays locked after its cast, but the cast unlocks all automatic skills. The first of them comes next.
        controller.CreateSkill(owner, [9], 0);
        controller.CastSkill(owner, 9);
        Assert.True(controller.GetSkill(9)!.IsPreviousUse);
        Assert.Equal([5, 7, 5], [Cast(), Cast(), Cast()]);
        // Id 404 has no row in the table, so no skill was created for it.
        Assert.Null(controller.CastSkill(owner, 404));

        int? Cast() => controller.TryCast(owner)?.GetSkillId();
    }

    [Fact]
    public void A_skill_can_be_cast_again_only_after_its_cooldown()
    {
        var skill = Make(new() { CastReadyType = "CoolTime", CoolDownTime = 0.5f });
        skill.StartCast();
        // Removes the lock that follows a cast, so that only the cooldown can still prevent the
        // next one.
        skill.IsPreviousUse = false;
        Assert.False(skill.IsReady());
        Tick(skill, 5);
        Assert.True(skill.IsReady());
    }

    [Fact]
    public void A_skill_with_an_automatic_timer_is_cast_repeatedly()
    {
        var skill = Make(new() { IsStartCoolTimer = 1, IsAutoCastCoolTime = 1, CoolDownTime = 0.3f, UsableCountStage = 9 });
        skill.CastStartSkill();
        Tick(skill, 7);
        // Each cast takes one use, so two casts happened in seven steps.
        Assert.Equal(7, skill.UsableCountStage);

        // This class repeats its cast without the timer columns and without CastStartSkill. Three
        // of its nine uses are gone after seven steps.
        var itself = Own(new SkillProjectileTargetPosition(new() { CoolDownTime = 0.3f, UsableCountStage = 9 }));
        Tick(itself, 7);
        Assert.Equal(6, itself.UsableCountStage);
    }

    [Theory]
    [InlineData(StageBattleMode.TwoXMode, 4)]
    [InlineData(StageBattleMode.NormalMode, 2)]
    public void A_pet_skill_has_twice_as_many_uses_in_the_2x_stage_mode(StageBattleMode mode, int uses)
    {
        // Must be set before the skill is created, because the number of uses is read right after
        // the constructor.
        ClientLocalDataStore.Instance.StageBattleMode = mode;
        Assert.Equal(uses, new Skill(new() { IsPetSkill = 1, UsableCountStage = 2 }).UsableCountStage);
    }

    private Skill Make(ClientSkillData row) => Own(new Skill(row));

    /// <summary>
    /// Accepts a skill of any class, while Make covers the plain one. The owner is set before
    /// Start, so the skill has one when it starts.
    /// </summary>
    private Skill Own(Skill skill)
    {
        skill.SetOwner(owner);
        skill.Start();
        return skill;
    }

    private void Tick(Skill skill, int steps)
    {
        // The skill is updated by hand, once per frame, so frames must not be split.
        stage.World.Clock.LongestStep = float.PositiveInfinity;
        for (var i = 0; i < steps; i++)
        {
            // The clock moves first, so that the update sees the new time.
            stage.World.Step(0);
            skill.Update();
        }
    }
}
