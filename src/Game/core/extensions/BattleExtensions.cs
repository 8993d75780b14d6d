namespace Karvex.Misc;

public static class DamageFloatTypeExt
{
    /// <summary>Whether the text that floats up from the unit is a word, such as "Miss", and not a number.</summary>
    public static bool IsShowPlainText(this DamageFloatType type) =>
        type is DamageFloatType.Block or DamageFloatType.Miss or DamageFloatType.Dodge;
}
