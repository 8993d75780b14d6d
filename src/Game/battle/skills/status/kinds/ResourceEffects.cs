using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle.StatusEffects;

/// <summary>Gives the player battle gold with a certain probability. The rate in the table row is this probability in percent.</summary>
public sealed class StatusEffectBattleGold(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (EffectData.Rate < World.Current.GameRandom.Percent()) return;
        BattleMapManager.Instance.ChangeBattleGold((int)GetEffectValue());
        target.PlayVisualEffectOwner(EffectData.VisualEffect2);
    }
}

public sealed class StatusEffectChangeMp(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ChangeMp((int)EffectData.EffectValue);
}

/// <summary>
/// Fills the unit's MP if the caster applies this effect for the first time since its stats were rebuilt. Otherwise, adds the effect's value.
/// </summary>
public sealed class StatusEffectChangeMpFirstFull(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (!Caster.Exists()) return;
        if (Caster.ChangeMpFullCount <= 0) target.ChangeMpFull();
        else target.ChangeMp((int)EffectData.EffectValue);
        Caster.IncreaseChangeMpFullCount();
    }
}

/// <summary>Takes MP from the unit. The caster gains the amount that the unit has actually lost.</summary>
public sealed class StatusEffectStealMp(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (!target.IsValid()) return;
        var change = target.ChangeMp(-(int)EffectData.EffectValue);
        if (change < 0 && Caster.IsValid()) Caster.ChangeMp((int)-change);
    }
}
