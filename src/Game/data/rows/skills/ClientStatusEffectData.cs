using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientStatusEffectData
{
    private StatusEffectType realEffectType;

    public int Id { get; set; }
    public string EffectType { get; set { field = value; realEffectType = Cell.Enum<StatusEffectType>(value); } } = "";
    public float EffectValue { get; set; }
    public float EffectValue2 { get; set; }
    public float EffectValue3 { get; set; }
    public float EffectValue4 { get; set; }

    /// <summary>Projectile template or skeleton, by effect kind.</summary>
    public string EffectStringValue { get; set; } = "";

    /// <summary>Seconds.</summary>
    public float Duration { get; set; }

    /// <summary>Stacks allowed.</summary>
    public int OverlapCount { get; set; }

    public string VisualEffect { get; set; } = "";

    /// <summary>Not read.</summary>
    public float IncreaseRateValue { get; set; }

    /// <summary>Not read.</summary>
    public int CanResisted { get; set; }

    /// <summary>1 never ends by time.</summary>
    public int IsInfinite { get; set; }

    /// <summary>Not read.</summary>
    public int PercentValue { get; set; }

    /// <summary>Seconds between ticks.</summary>
    public float Period { get; set; }

    public string SynergyType { get; set { field = value; ESynergyType = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ESynergyType { get; private set; }

    /// <summary>1 needs no timer.</summary>
    public int Eternally { get; set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    /// <summary>Chance of a proc in percent.</summary>
    public int Rate { get; set; }

    /// <summary>Effect that a proc applies.</summary>
    public int AddStatusEffectId { get; set; }

    public int IsInfiniteOverlap { get; set; }

    /// <summary>1 lasts the whole round.</summary>
    public int IsRoundMaintain { get; set; }

    /// <summary>Shown on ticks and triggers.</summary>
    public string VisualEffect2 { get; set; } = "";

    public string DamageDefenceType { get; set { field = value; EDamageDefenceType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageDefenceType { get; private set; }

    public string DamageAttackType { get; set { field = value; EDamageAttackType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageAttackType { get; private set; }

    public string DescKey { get; set; } = "";

    public StatusEffectType GetEffectType() => realEffectType;

    public bool IsDotDamageType() =>
        realEffectType is StatusEffectType.Poison or StatusEffectType.Burn or StatusEffectType.Bleeding;

    /// <summary>Makes a unit's own copy of the row.</summary>
    public ClientStatusEffectData Copy() => (ClientStatusEffectData)MemberwiseClone();

    /// <summary>Takes over what the level gives; 0 keeps the row's own value. Only for a <see cref="Copy"/>.</summary>
    public void ChangeLevelData(ClientStatusEffectLevelData levelData)
    {
        if (levelData.EffectValue != 0f) EffectValue = levelData.EffectValue;
        if (levelData.Duration != 0f) Duration = levelData.Duration;
    }
}
