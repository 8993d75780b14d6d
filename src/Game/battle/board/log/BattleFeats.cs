namespace Karvex.Battle;

/// <summary>What missions and quests count in a run. Stored beside the run, and back with it.</summary>
public sealed class BattleFeats
{
    public bool hasLostRound;
    public bool hasWornItem;
    public bool hasCalledGuardian;
    public int toppledFoes;
}
