namespace Karvex.Battle;

/// <summary>A merge that the automatic promotion proposes.</summary>
/// <param name="start">Is used up.</param>
/// <param name="end">Gains the grade.</param>
public sealed record AutoUpgradeCharacterInfo(BattleCharacterData start, BattleCharacterData end);
