using Karvex.Data.Client;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    private static readonly List<CharacterStatusType> BaseStatusTypes =
    [
        CharacterStatusType.MaxHp, CharacterStatusType.MaxMp,
        CharacterStatusType.PhysicalAttackPower, CharacterStatusType.MagicalAttackPower,
        CharacterStatusType.AttackSpeed, CharacterStatusType.AttackDistance,
        CharacterStatusType.PhysicalDefencePower, CharacterStatusType.MagicalDefencePower,
        CharacterStatusType.CriticalRate, CharacterStatusType.CriticalDamageRate,
    ];

    /// <summary>Returns the base stats of heroes in display order. Callers must not change the list.</summary>
    public static List<CharacterStatusType> GetBaseStatusType() => BaseStatusTypes;
}
