
namespace Karvex.Battle;

/// <summary>The normal attack, blow by blow.</summary>
public sealed partial class BattlePlayer
{
    public void PlayAttackAnim() => throw new NotImplementedException();

    public void StartHitFreeze() => throw new NotImplementedException();

    public void AttackAnimHitFreeze() => throw new NotImplementedException();

    public void ChangeAttackState() => throw new NotImplementedException();

    public bool TrySkillCast() => throw new NotImplementedException();
}
