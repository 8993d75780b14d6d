using Engine;

namespace Karvex.Battle;

/// <summary>Marks ground that gives a status effect to everybody on it.</summary>
[Needs(typeof(BoxCollider))]
public sealed class BattleStatusEffectField : Component
{
    public int statusEffectId;
}
