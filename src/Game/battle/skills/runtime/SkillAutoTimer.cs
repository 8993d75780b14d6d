using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>A skill that is cast automatically whenever it isn't cooling down.</summary>
public abstract class SkillAutoTimer(ClientSkillData row) : Skill(row)
{
    public override void Update()
    {
        base.Update();
        if (CoolDownTimer.IsCoolingDown || IsAnimating()) return;
        ChangeSkillState();
        if (Owner.IsValid()) Owner.UpdateSkillIsPreviousUse(this);
    }

    public override void Cast()
    {
        base.Cast();
        CoolDownTimer.StartCoolDown();
    }

    /// <summary>
    /// Whether the skill's animation is playing. Without this check, the animation would restart in every frame and never reach the hit.
    /// </summary>
    private bool IsAnimating() => Owner.GetCurrentState() is SkillCastState && Owner.CastingSkill == this;
}
