namespace Karvex.Battle;

/// <summary>A pair of heroes that can be merged automatically.</summary>
/// <param name="start">The hero that disappears.</param>
/// <param name="end">The hero that gains a grade.</param>
public sealed record AutoUpgradeCharacterInfo(BattleCharacterData start, BattleCharacterData end);
