namespace Karvex.Battle;

/// <summary>What a run starts with.</summary>
/// <param name="startBattleGold">Of the scene.</param>
/// <param name="increaseStartBattleGold">Of the player's mastery.</param>
public sealed record InitBattleData(int startBattleGold, int increaseStartBattleGold);
