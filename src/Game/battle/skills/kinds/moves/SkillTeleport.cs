using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>
/// Teleports the caster to the free cell that was found when the cast conditions were last checked. Cast automatically after each cooldown.
/// </summary>
public sealed class SkillTeleport(ClientSkillData row) : SkillAutoTimer(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.IsValid()) return;
        if (TeleportNodeInfo != null) Owner.Teleport(TeleportNodeInfo.pos);
        ApplyOwnStatusEffects();
    }
}
