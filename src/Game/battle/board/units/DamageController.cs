namespace Karvex.Battle;

/// <summary>Reckons what a hit does.</summary>
public sealed class DamageController
{
    public DamageResult GetDamage(DamageProperty property) => throw new NotImplementedException();
}
