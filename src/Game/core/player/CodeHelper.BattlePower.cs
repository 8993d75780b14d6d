using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>Calculates a hero's base stats and battle power, which is a single number for its strength.</summary>
public static partial class CodeHelper
{
    /// <summary>Returns a hero's battle power. Some stats only count above the base value of the hero's class.</summary>
    public static int GetBattlePower(CharacterStatusData statusData, ClientCharacterData characterData)
    {
        CharacterStatusData usual =
            ClientDataStore.Instance.GetCharacterBaseStatus(CharacterGrowthTargetType.Ally, characterData.ECharacterClassType) ?? new();
        // Don't reorder these additions, because the sum is a float and would be rounded differently.
        var sum = 5f * statusData.PhysicalAttackPower + 5f * statusData.MagicalAttackPower;
        sum += 0.6f * statusData.MaxHp;
        sum += 5000f * (statusData.AttackSpeed - usual.AttackSpeed);
        sum += 5f * statusData.MagicalDefencePower;
        sum += 5f * statusData.PhysicalDefencePower;
        sum += 6000f * (statusData.CriticalRate - usual.CriticalRate);
        sum += 3000f * (statusData.CriticalDamageRate - usual.CriticalDamageRate);
        sum += 6000f * statusData.PhysicalArmorPenetration;
        sum += 6000f * statusData.MagicalArmorPenetration;
        sum += 6000f * statusData.CriticalRateReduce;
        sum += 3200f * statusData.CriticalDamageReduce;
        sum += 6000f * statusData.NormalDamageReduce;
        sum += 8000f * statusData.DamageAbsorb;
        return float.IsPositiveInfinity(sum) ? int.MinValue : (int)MathF.Floor(sum);
    }

    /// <summary>Returns a unit's stats at this level and grade, without gear and other bonuses. Returns empty stats for an unknown unit.</summary>
    public static CharacterStatusData GetBaseCharacterStatus(
        int characterId, int characterLevel, int characterGrade, CharacterGrowthTargetType targetType)
    {
        var data = ClientDataStore.Instance;
        if (data.GetCharacterData(characterId) is not { } character) return new();
        var status = data.GetCharacterBaseStatus(targetType, character.ECharacterClassType)?.Copy() ?? new();
        status.MergeStatus(character);
        if (data.GetCharacterGrowthRate(targetType, character.ECharacterClassType) is { } growth)
            status.ChangeGrowthRate(characterLevel, growth, data.GetCharacterPromotion(characterGrade));
        return status;
    }
}
