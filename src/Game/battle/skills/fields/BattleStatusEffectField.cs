using Engine;

namespace Karvex.Battle;

/// <summary>Marks an area of the ground that gives a status effect to every unit in it.</summary>
[Needs(typeof(BoxCollider))]
public sealed class BattleStatusEffectField : Component
{
    public int statusEffectId;
}
