using Engine;

namespace Karvex.Battle.AI;

/// <summary>A message to a unit. The sender and the receiver are battle ids.</summary>
public readonly record struct Telegram(
    int sender, int receiver, BattleMessageType battleMessageType, double dispatchTime = 0, LiveObject? arg = null);
