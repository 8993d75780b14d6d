using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Buff values that status effects feed.</summary>
public partial class CharacterStatusData
{
    /// <summary>A debuff takes at most this share of a stat.</summary>
    private const float LowestBuff = -0.9f;

    private const float LowestMoveSpeedBuff = -10f;

    private static readonly CharacterStatusType?[] StatOfEffect = Array.ConvertAll(
        Enum.GetValues<StatusEffectType>(),
        effect => effect != StatusEffectType.None && Enum.TryParse<CharacterStatusType>(effect.ToString(), out var stat)
            ? stat
            : (CharacterStatusType?)null);

    /// <summary>
    /// Sums the live effects of a kind into the stat of the same name. An empty list changes nothing,
    /// so the effect that ends must still be in it.
    /// </summary>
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
