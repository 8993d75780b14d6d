namespace Karvex.Battle;

/// <summary>What missions and quests count in a run, and what its luck hangs on. Stored beside the run, and back with it.</summary>
public sealed class BattleFeats
{
    public bool hasLostRound;
    public bool hasWornItem;
    public bool hasCalledGuardian;
    public int toppledFoes;

    /// <summary>Decides what foes carry, so that a restart changes nothing about it. 0 until the first foes come.</summary>
    public int lootSeed;
}
