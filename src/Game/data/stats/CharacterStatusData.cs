using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>
/// The stats of one fighting unit: a base value and a buff value per stat kind, HP, MP and shields.
/// Table rows with stat columns derive from it and fill the base values through the named properties.
/// </summary>
public partial class CharacterStatusData
{
    private StatValues baseValues;
    private StatValues buffValues;

    /// <summary>Amount shown, HP rate, kind of the floating number.</summary>
    public Action<int, float, DamageFloatType>? onChangeHp;

    /// <summary>MP rate.</summary>
    public Action<float>? onChangeMp;

    public Action? onDead;

    /// <summary>Raised before <see cref="onDead"/>; a handler may still save the unit.</summary>
    public Action? onHpBelowZero;

    /// <summary>HP with shields and shields alone, both as a share of the maximum HP.</summary>
    public Action<float, float>? onChangedHpShield;

    public int Level { get; set; }
    public float Size { get; set; }
    public string ProjectileName { get; set; } = "";
    public int OwnerId { get; set; }
    public IBattleUnit? Owner { get; set; }

    /// <summary>Without mana the MP never change through <see cref="ChangeMp"/>.</summary>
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
