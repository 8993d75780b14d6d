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

    /// <summary>The stats that screens show as a hero's base and that grow by level, in their order. Read only.</summary>
    public static List<CharacterStatusType> GetBaseStatusType() => BaseStatusTypes;
}
