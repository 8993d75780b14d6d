namespace Karvex.Misc;

public sealed partial class SpineAnimController
{
    private const float RunTimeScale = 1;

    private List<string> attackNameList = [];
    private int currentAttackNameIndex;

    /// <summary>The speed of attack animations, which is the unit's attack speed.</summary>
    public float AttackTimeScale { get; set; } = 1;

    public float SkillTimeScale { get; set; } = 1;

    public void SetAttackNameList(List<string> names) => attackNameList = names;

    /// <summary>Called at the end of each attack, so that the next attack plays the next animation in the list.</summary>
    public void IncreaseAttackAnimIndex()
    {
        currentAttackNameIndex++;
        if (lastAnimName.Contains("attack")) StartAnim(lastAnimName);
    }

    private void ChangeAnimName(string animName)
    {
        if (IsInvalid) return;
        lastAnimName = animName;
        var info = AnimationInfo!;
        info.SetLoop(!animName.Contains("_once"));
        info.SetTimeScale(animName switch
        {
            "run" or "skill_run" or "skill_run_once" => RunTimeScale,
            "attack" or "attack2" => AttackTimeScale,
            "skill" or "skill2" => SkillTimeScale,
            _ => 1,
        });
        if (animName is "attack" or "attack2" or "skill" or "skill2") StartAnim(animName);
        else info.SetAnimationName(animName);
        // Check again, because a callback may have destroyed the figure.
        if (IsInvalid) return;
        info.SetBonesToSetupPose();
        info.SetSlotsToSetupPose();
    }

    /// <summary>
    /// Plays an animation from the beginning. "attack" stands for the next attack animation in the list.
    /// </summary>
    private void StartAnim(string animName)
    {
        if (IsInvalid) return;
        if (animName.Contains("attack") && attackNameList.Count > 0)
        {
            if (currentAttackNameIndex >= attackNameList.Count) currentAttackNameIndex = 0;
            animName = attackNameList[currentAttackNameIndex];
        }

        AnimationInfo!.ClearTracks();
        AnimationInfo.SetAnimation(0, animName, true);
    }
}
