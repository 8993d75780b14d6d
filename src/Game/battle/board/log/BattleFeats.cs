namespace Karvex.Battle;

/// <summary>The facts about a run that missions and quests check, and the seed of its item drops. Saved and restored together with the run.</summary>
public sealed class BattleFeats
{
    public bool hasLostRound;
    public bool hasWornItem;
    public bool hasCalledGuardian;
    public int toppledFoes;

    /// <summary>
    /// The seed that decides which items enemies carry, so that restarting the program doesn't change them. 0 until the first enemies
    /// appear.
    /// </summary>
    public int lootSeed;
}
