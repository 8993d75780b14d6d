using Engine;

namespace Karvex.Battle;

/// <summary>An area of the board that applies a status effect to the units in it.</summary>
[Needs(typeof(BoxCollider))]
public sealed class BattleStatusEffectField : Component
{
    public int statusEffectId;
}
