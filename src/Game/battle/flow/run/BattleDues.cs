namespace Karvex.Battle;

/// <summary>
/// What the run owes its player, from the moment it is earned until it is given. It is stored with the run, so that neither a movement
/// of the view nor the end of the program costs anything.
/// </summary>
public sealed class BattleDues
{
    /// <summary>The last blow of the present round has fallen. Its gold and the next round come after the banner.</summary>
    public RoundResult roundResult;

    /// <summary>The won round whose reward waits in the waiting room; 0 for none.</summary>
    public int rewardRound;

    /// <summary>The item that the foes of the last fight have left behind; 0 for none.</summary>
    public int droppedItemId;

    /// <summary>Bought in the shop between rounds; each falls on a hero a moment later.</summary>
    public int stars;

    /// <summary>The scarecrow of the squad's artifacts joins with the first arrival in the waiting room.</summary>
    public bool scarecrow;
}

public enum RoundResult
{
    None = 0,
    Won = 1,
    Lost = 2,
}
