namespace Karvex.Battle;

/// <summary>Facts about a run that missions and quests check, and the seed of its item drops. Saved and restored together with the run.</summary>
public sealed class BattleFeats
{
    public bool hasLostRound;
    public bool hasWornItem;
    public bool hasCalledGuardian;
    public int toppledFoes;

    /// <summary>
    /// The random seed that decides which items enemies carry. Saved with the run, so that restarting the program doesn't change these
    /// items. 0 until the first enemies appear.
    /// </summary>
    public int lootSeed;
}
