namespace Karvex.Misc;

public static class DamageFloatTypeExt
{
    /// <summary>Whether the floater shows a word instead of a number.</summary>
    public static bool IsShowPlainText(this DamageFloatType type) =>
        type is DamageFloatType.Block or DamageFloatType.Miss or DamageFloatType.Dodge;
}
