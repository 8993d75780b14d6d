namespace Karvex.Misc;

public static class DamageFloatTypeExt
{
    /// <summary>The floater shows a word in place of a number.</summary>
    public static bool IsShowPlainText(this DamageFloatType type) =>
        type is DamageFloatType.Block or DamageFloatType.Miss or DamageFloatType.Dodge;
}
