using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Casts itself whenever it has cooled down.</summary>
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

    /// <summary>It cools down only from the hit of its animation, which would never come if each frame began it anew.</summary>
    private bool IsAnimating() => Owner.GetCurrentState() is SkillCastState && Owner.CastingSkill == this;
}
