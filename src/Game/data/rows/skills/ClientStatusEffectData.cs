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

    /// <summary>The name of a projectile template or a skeleton (animated figure), depending on the effect type.</summary>
    public string EffectStringValue { get; set; } = "";

    /// <summary>The duration in seconds, or the number of ticks for effects that define their own interval between ticks.</summary>
    public float Duration { get; set; }

    /// <summary>The number of times that a skill can stack the effect on a unit; 0 for no limit.</summary>
    public int OverlapCount { get; set; }

    public string VisualEffect { get; set; } = "";

    /// <summary>Unused column.</summary>
    public float IncreaseRateValue { get; set; }

    /// <summary>Unused column.</summary>
    public int CanResisted { get; set; }

    /// <summary>1 if the effect stays until it is removed, regardless of its duration.</summary>
    public int IsInfinite { get; set; }

    /// <summary>Unused column.</summary>
    public int PercentValue { get; set; }

    /// <summary>Seconds between two ticks. Some effects ignore this value and tick once per second.</summary>
    public float Period { get; set; }

    public string SynergyType { get; set { field = value; ESynergyType = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ESynergyType { get; private set; }

    /// <summary>1 if the effect lasts until it is removed, and needs no timer.</summary>
    public int Eternally { get; set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    /// <summary>The chance in percent that the effect triggers. Only AddDamage, BattleGold and ExtraCriticalDamage use this value.</summary>
    public int Rate { get; set; }

    /// <summary>The id of another status effect, which an AddDamage effect applies to the target when it triggers.</summary>
    public int AddStatusEffectId { get; set; }

    public int IsInfiniteOverlap { get; set; }

    /// <summary>1 if the unit keeps the effect's stat change for the rest of the run.</summary>
    public int IsRoundMaintain { get; set; }

    /// <summary>The visual effect for ticks and triggers.</summary>
    public string VisualEffect2 { get; set; } = "";

    public string DamageDefenceType { get; set { field = value; EDamageDefenceType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageDefenceType { get; private set; }

    public string DamageAttackType { get; set { field = value; EDamageAttackType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageAttackType { get; private set; }

    public string DescKey { get; set; } = "";

    public StatusEffectType GetEffectType() => realEffectType;

    public bool IsDotDamageType() =>
        realEffectType is StatusEffectType.Poison or StatusEffectType.Burn or StatusEffectType.Bleeding;

    /// <summary>Returns a copy that can be changed without affecting the table row.</summary>
    public ClientStatusEffectData Copy() => (ClientStatusEffectData)MemberwiseClone();

    /// <summary>Applies the values of a level. Values of 0 are skipped. Only call this on a <see cref="Copy"/>.</summary>
    public void ChangeLevelData(ClientStatusEffectLevelData levelData)
    {
        if (levelData.EffectValue != 0f) EffectValue = levelData.EffectValue;
        if (levelData.Duration != 0f) Duration = levelData.Duration;
    }
}
