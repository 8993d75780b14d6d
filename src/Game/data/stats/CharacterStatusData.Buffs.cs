using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The buff values that come from status effects.</summary>
public partial class CharacterStatusData
{
    /// <summary>The lower limit for the buffs of most stats. If the buff is a percentage, debuffs can take away at most 90%.</summary>
    private const float LowestBuff = -0.9f;

    private const float LowestMoveSpeedBuff = -10f;

    private static readonly CharacterStatusType?[] StatOfEffect = Array.ConvertAll(
        Enum.GetValues<StatusEffectType>(),
        effect => effect != StatusEffectType.None && Enum.TryParse<CharacterStatusType>(effect.ToString(), out var stat)
            ? stat
            : (CharacterStatusType?)null);

    /// <summary>Adds up the active effects of a type, and stores the sum as the buff of the stat with the same name.</summary>
    /// <param name="statusEffects">Must include any effect that has just ended, because an empty list leaves the old buff unchanged.</param>
    public void SetStatusEffectAddValue(StatusEffectType effectType, IReadOnlyList<IStatusEffect> statusEffects)
    {
        if (statusEffects.Count == 0 || StatOfEffect[(int)effectType] is not { } stat) return;
        var sum = 0f;
        for (var i = 0; i < statusEffects.Count; i++)
            if (!statusEffects[i].IsExpired && statusEffects[i].EffectType == effectType)
                sum += statusEffects[i].GetEffectValue();
        SetAddStatusDictValue(stat, effectType switch
        {
            StatusEffectType.AttackDistance => sum,
            StatusEffectType.MoveSpeed => Math.Max(sum, LowestMoveSpeedBuff),
            _ => Math.Max(sum, LowestBuff),
        });
    }
}
