using Engine;

namespace Karvex.Battle.AI;

/// <summary>A message between units, who are named by their battle ids.</summary>
public readonly record struct Telegram(
    int sender, int receiver, BattleMessageType battleMessageType, double dispatchTime = 0, LiveObject? arg = null);
