namespace Karvex.Battle;

/// <summary>The values that a run starts with.</summary>
/// <param name="startBattleGold">The gold that the scene gives.</param>
/// <param name="increaseStartBattleGold">The gold that the player's mastery adds.</param>
public sealed record InitBattleData(int startBattleGold, int increaseStartBattleGold);
