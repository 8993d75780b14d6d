using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The stats of a fighting unit: base values, buffs, HP, MP and shields. Table rows with stat columns derive from this class.</summary>
public partial class CharacterStatusData
{
    private StatValues baseValues;
    private StatValues buffValues;

    /// <summary>
    /// Raised after each hit, after healing that restores HP, and when a status effect changes the maximum HP. Arguments: the amount to show
    /// (negative for damage), the HP as a fraction of the maximum, and the type of the floating number.
    /// </summary>
    public Action<int, float, DamageFloatType>? onChangeHp;

    /// <summary>Raised when the MP may have changed. Argument: the MP as a fraction of the maximum.</summary>
    public Action<float>? onChangeMp;

    public Action? onDead;

    /// <summary>Raised when the HP has reached 0, before <see cref="onDead"/>. A handler can still save the unit.</summary>
    public Action? onHpBelowZero;

    /// <summary>Raised when the shields may have changed. Arguments: HP plus shields, and only the shields, as fractions of the maximum HP.</summary>
    public Action<float, float>? onChangedHpShield;

    public int Level { get; set; }
    public float Size { get; set; }
    public string ProjectileName { get; set; } = "";
    public int OwnerId { get; set; }
    public IBattleUnit? Owner { get; set; }

    /// <summary>Whether the unit uses MP. If not, <see cref="ChangeMp"/> has no effect.</summary>
    public bool IsUseMana { get; set; } = true;

    public float GetStatusValue(CharacterStatusType statusType) => baseValues[(int)statusType];

    public float GetStatusDictValue(CharacterStatusType statusType) => baseValues[(int)statusType];

    public void SetStatusDictValue(CharacterStatusType statusType, float value) => baseValues[(int)statusType] = value;

    public void ChangeStatusDictValue(CharacterStatusType statusType, float value) =>
        baseValues[(int)statusType] += value;

    public float GetAddStatusDictValue(CharacterStatusType statusType) => buffValues[(int)statusType];

    public void SetAddStatusDictValue(CharacterStatusType statusType, float value) =>
        buffValues[(int)statusType] = value;

    public void ChangeStatusAddDictValue(CharacterStatusType statusType, float value) =>
        buffValues[(int)statusType] += value;
}
