namespace Karvex.Battle;

/// <summary>Records what has happened in a run, mostly for missions and quests. Saved together with the run.</summary>
public sealed class BattleFeats
{
    public bool hasLostRound;
    public bool hasWornItem;
    public bool hasCalledGuardian;
    public int toppledFoes;

    /// <summary>The random seed for the items that enemies drop, saved so that a restart doesn't change them. 0 until it is first needed.</summary>
    public int lootSeed;
}
